import { record, text } from '../records'

export class HostUser extends record('HostUser', {
  id: text,
  name: text,
  lastName: text,
  email: text,
  identification: text,
  identificationType: text,
  pictureUrl: text,
  phone: text,
  phoneCountryCode: text,
}) {}
