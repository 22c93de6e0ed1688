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

/** Names to choose from, and the account that they are for, on which a new pocket will hang as well. */
export const useNameIdeas = () =>
  useQuery({
    queryKey: ['name ideas'],
    queryFn: async () => {
      const account = await firstAccountCode()
      const { components } = await send(nameSuggestions(account))
      return { account, ideas: components[0] }
    },
  })
