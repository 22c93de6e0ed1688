/*
 * Answers the promotion routes from a few samples, without changing them. The carousel and the
 * paged list start from plain ids, which `promotionOf` turns into entries. The detail route picks
 * its sample by the same id, so a promotion opened from either list belongs to the company shown
 * there. The banner is fixed, and its ids 4 and 5 work for the detail route too.
 */
import { feature } from './feature'
import { daysFromNow, localizedDate } from './localized-date'
import { paginate } from './paginate'
import data from './rewards-promotions.json'
import { sampleAt } from './sample-at'

type Promotions = typeof data

const see = { es: 'Ver promoción', pt: 'Ver promoção', en: 'View offer' }
const strongColor = 'foundationPrimaryB'

/**
 * The id picks the sample and also sets the days until the expiration. Ids start at 1 while
 * samples start at 0: with four samples, ids 1 to 5 take the samples 1, 2, 3, 0 and 1. Without a
 * tag, `tags` gets the empty value itself instead of a list.
 */
function promotionOf(data: Promotions, id: number) {
  const { company_name, logo, short_description, tag, button_deeplink } = sampleAt(data.samples, id)
  return {
    id,
    company_name,
    logo: `picture:${logo}`,
    short_description,
    button: { text: { es: 'Usar', pt: 'Usar', en: 'Use' }, deeplink: button_deeplink ?? '' },
    expiration: localizedDate(daysFromNow(id), { day: 'numeric', month: 'short' }),
    tags: tag && [{ text: tag, text_color: strongColor, background_color: 'corePastelsPastelC' }],
  }
}

export const promotions = feature<Promotions>(data, {
  'get zeltoPay rewards/api/v1/:country/promotions/carousel': ({ data }) => ({
    promotions_carousel_title: { es: 'Promociones', pt: 'Promoções', en: 'Promotions' },
    see_more_text: { es: 'Ver todas', pt: 'Ver todas', en: 'See all' },
    promotions: [1, 2, 3, 4, 5].map(id => promotionOf(data, id)),
  }),
  'get zeltoPay rewards/api/v2/:country/promotions/banner': () => ({
    promotions_detail_title: { es: 'Promociones', pt: 'Promoções', en: 'Promotions' },
    banner: [
      {
        id: 4,
        logo: 'picture:promotion-friends',
        background_color: 'corePastelsPastelA',
        short_description: {
          es: 'Esta semana, café para <b>dos</b>',
          pt: 'Nesta semana, café para <b>dois</b>',
          en: 'This week, coffee for <b>two</b>',
        },
        short_description_color: strongColor,
        button: { text: see, text_color: 'foundationPrimaryA', background_color: strongColor },
      },
      {
        id: 5,
        logo: 'picture:promotion-bills',
        background_color: 'corePastelsPastelC',
        short_description: {
          es: 'Tu mercado con <b>15%</b> menos',
          'es-MX': 'Tu despensa con <b>15%</b> menos',
          pt: 'Suas compras com <b>15%</b> a menos',
          en: '<b>15%</b> off your groceries',
        },
        short_description_color: strongColor,
        button: { text: see, text_color: 'foundationPrimaryA', background_color: strongColor },
      },
    ],
  }),
  'get zeltoPay rewards/api/v1/:country/promotions': ({ data, query }) => {
    // Pages the bare ids, 1 to `count`, so that entries are built just for the requested page. A
    // count of 3 gives 1, 2 and 3.
    const page = paginate(
      Array.from(Array(data.count).keys(), number => number + 1),
      query,
    )
    return { ...page, content: page.content.map(id => promotionOf(data, id)) }
  },
  'get zeltoPay rewards/api/v1/:country/promotions/:id': ({ data, params }) => {
    // `tag` is taken out to keep it from the response, and `logo` because it needs its prefix. Ids
    // beyond the samples wrap around as in the lists: with four samples, id 6 shows sample 2.
    const { tag, logo, ...sample } = sampleAt(data.samples, Number(params.id))
    return {
      ...sample,
      logo: `picture:${logo}`,
      html_text: {
        es: 'Paga con tu <b>ZeltoCard</b> y el descuento se aplica automáticamente.<br><br>Una vez por persona, hasta agotar existencias.',
        pt: 'Pague com seu <b>ZeltoCard</b> e o desconto é aplicado na hora.<br><br>Uma vez por pessoa, enquanto durar o estoque.',
        en: 'Pay with your <b>ZeltoCard</b> to get the discount automatically.<br><br>One per person, while supplies last.',
      },
      terms_conditions_text: { es: 'Términos y condiciones', pt: 'Termos e condições', en: 'Terms and conditions' },
      terms_conditions_url: 'https://www.example.com/terminos-promocion',
      button_text_modal: { es: 'Aprovechar', pt: 'Aproveitar', en: 'Use it' },
    }
  },
})
