import { get, send } from '../../../host-bridge/backend-request'
import { lenient, lenientList, lenientText } from '../../../host-bridge/lenient'
import { url } from '../../../host-bridge/url'
import { integer, list, nested, real, record, text } from '../../../records'
import type { PocketMovementItem } from '../records'
import { firstAccountCode } from '../requests'

class MovementTextStyle extends record('MovementTextStyle', {
  opacity: real.optional(),
  fontSize: text.from('font_size').optional(),
  fontWeight: text.from('font_weight').optional(),
}) {}

class MovementDetailStyles extends record('MovementDetailStyles', {
  image: lenient(nested(MovementTextStyle).optional()),
  title: lenient(nested(MovementTextStyle).optional()),
  date: lenient(nested(MovementTextStyle).optional()),
}) {}

class MovementDetailTag extends record('MovementDetailTag', {
  name: text,
  textColor: text.from('text_color'),
  statusColor: text.from('status_color'),
  backgroundColor: text.from('background_color'),
  opacity: real.optional(),
}) {}

class MovementDetailButton extends record('MovementDetailButton', {
  id: text,
  img: text,
  text,
  index: integer,
  type: text,
  /** Only buttons with "down" are shown, below the rows. */
  position: text,
  value: text.optional(),
}) {}

export class MovementInfoText extends record('MovementInfoText', {
  text: lenientText('text'),
  fontSize: lenientText('font_size'),
  fontWeight: lenientText('font_weight'),
  textColor: lenientText('text_color'),
}) {}

class MovementInfoSeparator extends record('MovementInfoSeparator', {
  color: text.optional(),
  size: real.optional(),
}) {}

class SectionStyleModel extends record('SectionStyleModel', {
  background: text.optional(),
  separator: nested(MovementInfoSeparator).optional(),
}) {}

export class MovementDetailInfoRow extends record('MovementDetailInfoRow', {
  title: lenient(nested(MovementInfoText).or(new MovementInfoText())),
  subtitle: lenient(nested(MovementInfoText).optional()),
  cell: lenient(nested(SectionStyleModel).optional()),
}) {}

class MovementSupportInfo extends record('MovementSupportInfo', {
  type: text.optional(),
  subType: text.from('sub_type').optional(),
  origin: text.optional(),
  amount: real.optional(),
  transactionId: text.from('transaction_id').optional(),
}) {}

export class PocketMovementDetail extends record('PocketMovementDetail', {
  image: lenientText('image'),
  title: lenientText('title'),
  styles: lenient(nested(MovementDetailStyles).optional()),
  tagV2: lenient(nested(MovementDetailTag).from('tag_v2').optional()),
  buttons: lenient(lenientList(nested(MovementDetailButton)).or([])),
  info: list(nested(MovementDetailInfoRow)),
  date: lenientText('date'),
  supportInfo: lenient(nested(MovementSupportInfo).from('support_info').optional()),
}) {}

class MovementDetailRequest extends record('MovementDetailRequest', {
  accountCode: text.from('account_code'),
  detailId: text.from('detail_id'),
}) {}

export async function movementDetail({ id }: PocketMovementItem) {
  const body = new MovementDetailRequest({ accountCode: await firstAccountCode(), detailId: String(id) })
  return send(
    get(
      'zeltoPay',
      ({ country }) => url`banking-accounts/movements/device/${country}/user/movements/pocket/detail/${id}`,
      PocketMovementDetail,
      { body },
    ),
  )
}
