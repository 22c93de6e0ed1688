/*
 * Offers campaigns to choose from and exclusive offers to activate, and remembers both in the
 * feature's data. The list leaves out the chosen campaign, and an activated offer is switched off
 * in place.
 */
import { BackendError, feature, type RequestContext } from './feature'
import data from './rewards-benefits.json'

type BenefitsData = typeof data & { chosen?: unknown }

/**
 * Returns the stored offer itself, which the activation route relies on to disable it. An unknown
 * campaign counts as disabled.
 */
function exclusiveOffer({ data, params }: RequestContext<BenefitsData>) {
  const offers: Readonly<Record<string, { enabled: boolean }>> = data.exclusive
  return offers[params.campaign ?? ''] ?? { enabled: false }
}

/** The benefits that a user can choose, and exclusive offers. Both disappear after the user has chosen or activated them. */
export const benefits = feature<BenefitsData>(data, {
  'get zeltoPay|rewardsMx rewards/api/v2/:country/benefits': ({ data }) => ({
    campaigns: data.campaigns.filter(({ campaign_id }) => campaign_id !== data.chosen),
  }),
  'post zeltoPay|rewardsMx rewards/api/v2/:country/benefits/user': ({ data, body }) => {
    // Only the first id counts, and a later choice replaces it.
    data.chosen = (body.selected_campaign_ids as unknown[])[0]
  },
  'get zeltoPay|rewardsMx rewards/api/v1/:country/benefit/:campaign': exclusiveOffer,
  'post zeltoPay|rewardsMx rewards/api/v1/:country/benefit/:campaign': context => {
    const offer = exclusiveOffer(context)
    if (!offer.enabled) throw new BackendError('Este beneficio ya no está disponible', 'benefit_gone')
    offer.enabled = false
  },
})
