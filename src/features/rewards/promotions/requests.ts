import { send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import type { NumericId } from '../../../records'
import { paginatedRequest } from '../../../screen-kit/use-paginated-query'
import { generic } from '../edition'
import { rewardsRequest } from '../rewards-request'
import {
  PromotionDetail,
  PromotionsBannerResponse,
  PromotionsCarouselResponse,
  PromotionsPageResponse,
} from './records'

export const promotionsCarousel = () => rewardsRequest(generic, 'promotions/carousel', PromotionsCarouselResponse)
export const promotionsBanner = () =>
  rewardsRequest(generic, 'promotions/banner', PromotionsBannerResponse, { version: 2 })
export const promotion = (id: NumericId) => rewardsRequest(generic, url`promotions/${id}`, PromotionDetail)

export const promotions = paginatedRequest({
  key: ['promotions'],
  firstPageNumber: 1,
  fetch: page => send(rewardsRequest(generic, url`promotions?pageSize=20&pageNumber=${page}`, PromotionsPageResponse)),
})
