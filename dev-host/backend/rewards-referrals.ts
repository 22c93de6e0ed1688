/*
 * Serves the user's referral code and the friends who came with it. The friends are generated at
 * the first request and kept in `data.friends`, so pages and totals agree from then on. A changed
 * code is stored in the same data, where the next request for the friends reads it. The banner's
 * `{bonus}` is replaced in its serialized JSON, which reaches texts at each depth, and loses a
 * final ",00" or ".00".
 */
import { BackendError, feature, type RequestContext } from './feature'
import { daysFromNow, localizedDate } from './localized-date'
import { formatAmount, localAmount } from './money'
import { paginate } from './paginate'
import data from './rewards-referrals.json'
import { sampleAt } from './sample-at'

/**
 * `friendsOf` takes the plain JSON type, so that this type can use its result without referring to
 * itself.
 */
type ReferralsData = typeof data & { friends?: ReturnType<typeof friendsOf> }

/** Generates the friends that the user has referred. Every third friend hasn't bought anything yet, so the user has no bonus for them. */
const friendsOf = ({ names, surnames, bonus }: typeof data, count: number, country: string) =>
  Array.from(Array(count).keys(), number => ({
    user_id: `F-${number}`,
    name: `${sampleAt(names, number)} ${sampleAt(surnames, number)}`,
    bonus: number % 3 === 1 ? 0 : localAmount(bonus, country),
    created_at: localizedDate(daysFromNow(-5.3 * (number + 1)), {
      day: 'numeric',
      month: 'short',
      year: 'numeric',
    }),
  }))

/**
 * The total covers all friends, not just those of the page. Of seven friends, numbers 1 and 4 have
 * no bonus, so it is five bonuses.
 */
function referralsResponse({ data, query, country }: RequestContext<ReferralsData>) {
  const counts: Readonly<Record<string, number>> = data.friend_counts // other countries have no friends
  // An empty list is kept too, since `??=` only replaces null and undefined.
  data.friends ??= friendsOf(data, counts[country] ?? 0, country)
  const page = paginate(data.friends, query)
  return {
    zlp_user_id: '7001',
    code: data.code,
    total_points: formatAmount(
      data.friends.reduce((total, { bonus }) => total + bonus, 0),
      country,
    ),
    total_limit: formatAmount(localAmount(10_000, country), country),
    page_number: page.page,
    total_pages: page.total_pages,
    total_elements: page.total_elements,
    last: page.last,
    first: page.first,
    per_page: page.size,
    content: page.content.map(({ bonus, ...friend }) => ({
      ...friend,
      amount: formatAmount(bonus, country),
      limit: formatAmount(localAmount(data.bonus, country), country),
    })),
  }
}

/** The user's referral code, and the friends that have used it. The user can also enter the code of a friend. */
export const referrals = feature<ReferralsData>(data, {
  'get zeltoPay|rewardsMx rewards/api/v2/:country/refer/child': referralsResponse,
  'put zeltoPay|rewardsMx rewards/api/v2/:country/referrals': ({ data, body }) => {
    const code = String(body.code)
    // Checked before the code is stored, so a refused code leaves the old one in place. The
    // comparison is exact, including upper and lower case.
    if ([...data.taken_codes, ...data.codes_of_others].includes(code))
      throw new BackendError('El código ya existe', 'code_taken')
    data.code = code
    return {}
  },
  'put zeltoPay|rewardsMx rewards/api/v1/:country/refer/asociate/:code/:origin': ({
    data,
    params: { code, origin },
  }) => {
    // Only codes of others count here. A code that the user has set above is refused, because that
    // route accepts none of these.
    if (!data.codes_of_others.includes(code ?? '')) throw new BackendError('El código no existe', 'unknown_code')
    // Nothing is stored, so the same code can be entered again with the same answer.
    return { id: 'R-1', user_id: '7001', code, origin, parent_id: 'R-0', parent_user_id: '7002' }
  },
  'get zeltoPay|rewardsMx rewards/api/v1/:country/copies/copy-service/BANNER-REFERRALS': ({ data, country }) =>
    JSON.parse(
      JSON.stringify(data.banner).replaceAll(
        '{bonus}',
        formatAmount(localAmount(data.bonus, country), country).replace(/\D00$/, ''),
      ),
    ),
  'get zeltoPay|rewardsMx rewards/api/v1/:country/copies/referrals': ({ data }) => ({ cards_referrals: data.cards }),
  'get zeltoPay zelto-pay-home/:country/services/all/REFERRALS_OPTIONS_BULLETS': ({ data }) => data.options,
})
