import { get, send } from '../../../host-bridge/backend-request'
import { lenient, lenientList, lenientText } from '../../../host-bridge/lenient'
import { url } from '../../../host-bridge/url'
import { array, decoration, integer, nested, number, record, string } from '../../../records'
import type { PocketMovementItem } from '../records'
import { loadFirstAccountCode } from '../requests'

class MovementTextStyle extends record('MovementTextStyle', {
  opacity: number.optional(),
  fontSize: string.from('font_size').optional(),
  fontWeight: string.from('font_weight').optional(),
}) {}

class MovementDetailStyles extends record('MovementDetailStyles', {
  image: lenient(nested(MovementTextStyle).optional()),
  title: lenient(nested(MovementTextStyle).optional()),
  date: lenient(nested(MovementTextStyle).optional()),
}) {}

class MovementDetailTag extends record('MovementDetailTag', {
  name: string,
  textColor: decoration.from('text_color'),
  statusColor: decoration.from('status_color'),
  backgroundColor: decoration.from('background_color'),
  opacity: number.optional(),
}) {}

class MovementDetailButton extends record('MovementDetailButton', {
  id: string,
  img: decoration,
  text: string,
  index: integer,
  type: string,
  position: string,
  value: string.optional(),
}) {}

export class MovementInfoText extends record('MovementInfoText', {
  text: lenientText('text'),
  fontSize: lenientText('font_size'),
  fontWeight: lenientText('font_weight'),
  textColor: lenientText('text_color'),
}) {}

class MovementInfoSeparator extends record('MovementInfoSeparator', {
  color: string.optional(),
  size: number.optional(),
}) {}

class SectionStyleModel extends record('SectionStyleModel', {
  background: string.optional(),
  separator: nested(MovementInfoSeparator).optional(),
}) {}

export class MovementDetailInfoRow extends record('MovementDetailInfoRow', {
  title: lenient(nested(MovementInfoText).default(new MovementInfoText())),
  subtitle: lenient(nested(MovementInfoText).optional()),
  cell: lenient(nested(SectionStyleModel).optional()),
}) {}

class MovementSupportInfo extends record('MovementSupportInfo', {
  type: string.optional(),
  subType: string.from('sub_type').optional(),
  origin: string.optional(),
  amount: number.optional(),
  transactionId: string.from('transaction_id').optional(),
}) {}

export class PocketMovementDetail extends record('PocketMovementDetail', {
  image: lenientText('image'),
  title: lenientText('title'),
  styles: lenient(nested(MovementDetailStyles).optional()),
  tagV2: lenient(nested(MovementDetailTag).from('tag_v2').optional()),
  buttons: lenient(lenientList(nested(MovementDetailButton)).default([])),
  info: array(nested(MovementDetailInfoRow)),
  date: lenientText('date'),
  supportInfo: lenient(nested(MovementSupportInfo).from('support_info').optional()),
}) {}

class MovementDetailRequest extends record('MovementDetailRequest', {
  accountCode: string.from('account_code'),
  detailId: string.from('detail_id'),
}) {}

export async function movementDetail({ id }: PocketMovementItem) {
  const body = new MovementDetailRequest({ accountCode: await loadFirstAccountCode(), detailId: String(id) })
  return send(
    get(
      'zeltoPay',
      ({ country }) => url`banking-accounts/movements/device/${country}/user/movements/pocket/detail/${id}`,
      PocketMovementDetail,
      { body },
    ),
  )
}
