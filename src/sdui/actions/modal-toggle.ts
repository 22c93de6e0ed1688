import { anything, flag, map, nested, record, text } from '../../records'

export class RemoteModalRequest extends record('RemoteModalRequest', {
  path: text,
  method: text,
  params: map(anything).optional(),
}) {}

export class ModalToggleData extends record('ModalToggleData', {
  show: flag,
  type: text.optional(),
  id: text.optional(),
  remote_attributes: nested(RemoteModalRequest).optional(),
}) {}

export class ModalToggleAction extends record('ModalToggleAction', { data: nested(ModalToggleData) }) {}
