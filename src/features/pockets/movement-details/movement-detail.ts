import { apart, apartText, listApart } from '../../../host-bridge/apart'
import { get, send } from '../../../host-bridge/backend-request'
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
  image: apart(nested(MovementTextStyle).optional()),
  title: apart(nested(MovementTextStyle).optional()),
  date: apart(nested(MovementTextStyle).optional()),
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
  /** "down" for those that stand below the rows; no others are shown. */
  position: text,
  value: text.optional(),
}) {}

export class MovementInfoText extends record('MovementInfoText', {
  text: apartText('text'),
  fontSize: apartText('font_size'),
  fontWeight: apartText('font_weight'),
  textColor: apartText('text_color'),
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
  title: apart(nested(MovementInfoText).or(new MovementInfoText())),
  subtitle: apart(nested(MovementInfoText).optional()),
  cell: apart(nested(SectionStyleModel).optional()),
}) {}

class MovementSupportInfo extends record('MovementSupportInfo', {
  type: text.optional(),
  subType: text.from('sub_type').optional(),
  origin: text.optional(),
  amount: real.optional(),
  transactionId: text.from('transaction_id').optional(),
}) {}

/** One movement as a voucher, with its looks. */
export class PocketMovementDetail extends record('PocketMovementDetail', {
  image: apartText('image'),
  title: apartText('title'),
  styles: apart(nested(MovementDetailStyles).optional()),
  tagV2: apart(nested(MovementDetailTag).from('tag_v2').optional()),
  buttons: apart(listApart(nested(MovementDetailButton)).or([])),
  info: list(nested(MovementDetailInfoRow)),
  date: apartText('date'),
  supportInfo: apart(nested(MovementSupportInfo).from('support_info').optional()),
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
