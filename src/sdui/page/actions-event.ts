import { union } from '../../records'
import { setActionSchema } from '../engine/action'
import * as types from './action-types'

/** The schema of all actions. */
export const ActionsEvent = union('ActionsEvent', 'type', types)
setActionSchema(ActionsEvent)
