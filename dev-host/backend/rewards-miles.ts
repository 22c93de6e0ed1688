import { feature } from './feature'
import { localAmount } from './money'

interface Miles {
  /** The user's member number with each airline. */
  members: Record<string, string | undefined>
}

const member = (loyalty_id: string | undefined) => ({ valid_user: loyalty_id !== undefined, loyalty_id })

/** Converts cashback to miles. Member numbers with fewer than six characters are invalid. */
export const miles = feature<Miles>(
  { members: {} },
  {
    'get zeltoPay rewards/api/v1/:country/:airline-integration/user': ({ data, params }) =>
      member(data.members[params.airline ?? '']),
    'post zeltoPay rewards/api/v1/:country/:airline-integration/new-user': ({ data, params, query }) => {
      const id = query.get('loyaltyId') ?? ''
      if (id.length >= 6) data.members[params.airline ?? ''] = id
      return member(id.length >= 6 ? id : undefined)
    },
    'get zeltoPay rewards/api/v1/:country/:airline-integration/convert-miles': ({ query, country }) => ({
      miles: (Number(query.get('amount')) / localAmount(1, country)) * 1.5,
    }),
  },
)
