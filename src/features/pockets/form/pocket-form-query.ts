import { useQuery } from '@tanstack/react-query'
import { get, send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import { array, boolean, integer, nested, record, string } from '../../../records'
import { loadFirstAccountCode } from '../requests'

export class PocketNameSuggestion extends record('PocketNameSuggestion', {
  id: string,
  index: integer,
  text: string,
}) {}

export class PocketNameSuggestionGroup extends record('PocketNameSuggestionGroup', {
  saving: array(nested(PocketNameSuggestion)),
  other: array(nested(PocketNameSuggestion)),
}) {}

export class PocketNameSuggestions extends record('PocketNameSuggestions', {
  show: boolean,
  components: array(nested(PocketNameSuggestionGroup)),
}) {}

const nameSuggestions = (account: string) =>
  get(
    'zeltoPay',
    ({ country }) =>
      url`banking-accounts/accounts-basics/device/${country}/forms/users/${account}?form-version=V1&form-key=pocket-name-suggestions`,
    PocketNameSuggestions,
  )

/** Loads the data for the pocket form: name suggestions and the user's account code. */
export const usePocketFormQuery = () =>
  useQuery({
    queryKey: ['pocket form'],
    queryFn: async () => {
      const accountCode = await loadFirstAccountCode()
      const { components } = await send(nameSuggestions(accountCode))
      return { accountCode, suggestions: components[0] }
    },
  })
