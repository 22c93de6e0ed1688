import { send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import type { NumericId } from '../../../records'
import { paginatedRequest } from '../../../screen-kit/use-paginated-query'
import { otherMarkets } from '../market'
import { rewardsRequest } from '../rewards-request'
import {
  PromotionDetail,
  PromotionsBannerResponse,
  PromotionsCarouselResponse,
  PromotionsPageResponse,
} from './records'

export const promotionsCarousel = () => rewardsRequest(otherMarkets, 'promotions/carousel', PromotionsCarouselResponse)
export const promotionsBanner = () =>
  rewardsRequest(otherMarkets, 'promotions/banner', PromotionsBannerResponse, { version: 2 })
export const promotion = (id: NumericId) => rewardsRequest(otherMarkets, url`promotions/${id}`, PromotionDetail)

export const promotions = paginatedRequest({
  key: ['promotions'],
  firstPageNumber: 1,
  fetch: page =>
    send(rewardsRequest(otherMarkets, url`promotions?pageSize=20&pageNumber=${page}`, PromotionsPageResponse)),
})
