import { decoration, record, string } from '../records'

export class HostUser extends record('HostUser', {
  id: string,
  name: string,
  lastName: string,
  email: string,
  identification: string,
  identificationType: string,
  pictureUrl: decoration,
  phone: string,
  phoneCountryCode: string,
}) {}
