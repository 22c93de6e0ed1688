import { send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import type { NumericId } from '../../../records'
import { paginatedRequest } from '../../../screen-kit/use-paginated-query'
import { otherMarkets } from '../market'
import { rewardsRequest } from '../rewards-request'
import { MissionsBanner, MissionsCarouselResponse, MissionsPageResponse, MissionsTabsResponse } from './records'

export const missionsCarousel = () => rewardsRequest(otherMarkets, 'missions/carousel', MissionsCarouselResponse)
export const missionsTabs = () => rewardsRequest(otherMarkets, 'missions/tabs', MissionsTabsResponse)

export const mission = (id: NumericId) => rewardsRequest(otherMarkets, url`missions/${id}`, MissionsBanner)
/** Accepts a mission, and returns the updated mission. */
export const acceptMission = (id: NumericId) =>
  rewardsRequest(otherMarkets, url`missions/accepted/${id}`, MissionsBanner)

export const missions = (tab: string) =>
  paginatedRequest({
    key: ['missions', tab],
    firstPageNumber: 1,
    fetch: page =>
      send(rewardsRequest(otherMarkets, url`missions/${tab}?pageSize=20&pageNumber=${page}`, MissionsPageResponse)),
  })
