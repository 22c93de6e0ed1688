import type { Edition } from '../edition'
import { rewardsRequest } from '../rewards-request'
import { BenefitProgramsReply } from './records'

export const benefitPrograms = (edition: Edition) =>
  rewardsRequest(edition, 'benefitPrograms', BenefitProgramsReply, { version: 2 })
