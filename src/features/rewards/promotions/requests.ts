import { send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import type { NumericId } from '../../../records'
import { paginatedRequest } from '../../../screen-kit/use-paginated-query'
import { genericEdition } from '../edition'
import { rewardsRequest } from '../rewards-request'
import {
  PromotionDetail,
  PromotionsBannerResponse,
  PromotionsCarouselResponse,
  PromotionsPageResponse,
} from './records'

export const promotionsCarousel = () =>
  rewardsRequest(genericEdition, 'promotions/carousel', PromotionsCarouselResponse)
export const promotionsBanner = () =>
  rewardsRequest(genericEdition, 'promotions/banner', PromotionsBannerResponse, { version: 2 })
export const promotion = (id: NumericId) => rewardsRequest(genericEdition, url`promotions/${id}`, PromotionDetail)

export const promotions = paginatedRequest({
  key: ['promotions'],
  firstPageNumber: 1,
  fetch: page =>
    send(rewardsRequest(genericEdition, url`promotions?pageSize=20&pageNumber=${page}`, PromotionsPageResponse)),
})
