import { send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import type { IdNumber } from '../../../records'
import { contentPages } from '../../../screen-kit/use-pages'
import { generic } from '../edition'
import { rewardsRequest } from '../rewards-request'
import {
  PromotionDetail,
  PromotionsBannerResponse,
  PromotionsCarouselResponse,
  PromotionsPageResponse,
} from './records'

/** Promotions are for the countries outside Mexico. */
export const promotionsCarousel = () => rewardsRequest(generic, 'promotions/carousel', PromotionsCarouselResponse)
export const promotionsBanner = () =>
  rewardsRequest(generic, 'promotions/banner', PromotionsBannerResponse, { version: 2 })
export const promotion = (id: IdNumber) => rewardsRequest(generic, url`promotions/${id}`, PromotionDetail)

export const promotions = contentPages({
  key: ['promotions'],
  firstPage: 1,
  fetch: page => send(rewardsRequest(generic, url`promotions?pageSize=20&pageNumber=${page}`, PromotionsPageResponse)),
})
