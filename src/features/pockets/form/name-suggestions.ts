import { useQuery } from '@tanstack/react-query'
import { get, send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import { flag, integer, list, nested, record, text } from '../../../records'
import { firstAccountCode } from '../requests'

export class PocketNameSuggestion extends record('PocketNameSuggestion', { id: text, index: integer, text }) {}

export class PocketNameSuggestionGroup extends record('PocketNameSuggestionGroup', {
  saving: list(nested(PocketNameSuggestion)),
  other: list(nested(PocketNameSuggestion)),
}) {}

export class PocketNameSuggestions extends record('PocketNameSuggestions', {
  show: flag,
  components: list(nested(PocketNameSuggestionGroup)),
}) {}

const nameSuggestions = (account: string) =>
  get(
    'zeltoPay',
    ({ country }) =>
      url`banking-accounts/accounts-basics/device/${country}/forms/users/${account}?form-version=V1&form-key=pocket-name-suggestions`,
    PocketNameSuggestions,
  )

/** Also returns the account for which the names are suggested, because a new pocket belongs to it. */
export const useNameSuggestions = () =>
  useQuery({
    queryKey: ['name suggestions'],
    queryFn: async () => {
      const account = await firstAccountCode()
      const { components } = await send(nameSuggestions(account))
      return { account, suggestions: components[0] }
    },
  })
