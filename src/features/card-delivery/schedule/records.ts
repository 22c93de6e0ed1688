import { flag, integer, list, nested, record, text } from '../../../records'

/** From when to when the card may come, in hours and minutes: "09:00". */
export class DeliverySlot extends record('DeliverySlot', {
  id: text.optional(),
  startTime: text.from('start_time').optional(),
  endTime: text.from('end_time').optional(),
  eta: integer.optional(),
  etaLabel: text.from('eta_label').optional(),
  placeAt: text.from('place_at').optional(),
  date: text.optional(),
  isNow: flag.or(false),
}) {}

export class DeliveryDay extends record('DeliveryDay', {
  /** "today", "tomorrow", or any other text. */
  title: text.optional(),
  /** "2026-01-31" */
  date: text.optional(),
  slots: list(nested(DeliverySlot)).optional(),
}) {}

class DeliveryScheduleResource extends record('DeliveryScheduleResource', {
  /** The earliest delivery. */
  now: nested(DeliverySlot).optional(),
  schedules: list(nested(DeliveryDay)).optional(),
}) {}

class DeliveryScheduleComponent extends record('DeliveryScheduleComponent', {
  resource: nested(DeliveryScheduleResource).optional(),
}) {}

export class UpdateSlotsParams extends record('UpdateSlotsParams', {
  component: nested(DeliveryScheduleComponent).optional(),
}) {}
