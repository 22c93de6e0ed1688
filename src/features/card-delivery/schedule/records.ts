import { array, boolean, integer, nested, record, string } from '../../../records'

/** A period in which the card can be delivered. Times have the format "09:00". */
export class DeliverySlot extends record('DeliverySlot', {
  id: string.optional(),
  startTime: string.from('start_time').optional(),
  endTime: string.from('end_time').optional(),
  eta: integer.optional(),
  etaLabel: string.from('eta_label').optional(),
  placeAt: string.from('place_at').optional(),
  date: string.optional(),
  isNow: boolean.default(false),
}) {}

export class DeliveryDay extends record('DeliveryDay', {
  /** "today", "tomorrow", or the name of the day. */
  title: string.optional(),
  /** In the format "2026-01-31". */
  date: string.optional(),
  slots: array(nested(DeliverySlot)).optional(),
}) {}

class DeliveryScheduleResource extends record('DeliveryScheduleResource', {
  /** The slot for an immediate delivery, if available. */
  now: nested(DeliverySlot).optional(),
  schedules: array(nested(DeliveryDay)).optional(),
}) {}

class DeliveryScheduleComponent extends record('DeliveryScheduleComponent', {
  resource: nested(DeliveryScheduleResource).optional(),
}) {}

export class UpdateSlotsParams extends record('UpdateSlotsParams', {
  component: nested(DeliveryScheduleComponent).optional(),
}) {}
