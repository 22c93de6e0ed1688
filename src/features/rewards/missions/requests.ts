import { send } from '../../../host-bridge/backend-request'
import { url } from '../../../host-bridge/url'
import type { NumericId } from '../../../records'
import { paginatedRequest } from '../../../screen-kit/use-paginated-query'
import { genericEdition } from '../edition'
import { rewardsRequest } from '../rewards-request'
import { MissionsBanner, MissionsCarouselResponse, MissionsPageResponse, MissionsTabsResponse } from './records'

export const missionsCarousel = () => rewardsRequest(genericEdition, 'missions/carousel', MissionsCarouselResponse)
export const missionsTabs = () => rewardsRequest(genericEdition, 'missions/tabs', MissionsTabsResponse)

export const mission = (id: NumericId) => rewardsRequest(genericEdition, url`missions/${id}`, MissionsBanner)
/** Accepts a mission, and returns the updated mission. */
export const acceptMission = (id: NumericId) =>
  rewardsRequest(genericEdition, url`missions/accepted/${id}`, MissionsBanner)

export const missions = (tab: string) =>
  paginatedRequest({
    key: ['missions', tab],
    firstPageNumber: 1,
    fetch: page =>
      send(rewardsRequest(genericEdition, url`missions/${tab}?pageSize=20&pageNumber=${page}`, MissionsPageResponse)),
  })
