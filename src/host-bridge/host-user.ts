import { record, string } from '../records'

export class HostUser extends record('HostUser', {
  id: string,
  name: string,
  lastName: string,
  email: string,
  identification: string,
  identificationType: string,
  pictureUrl: string,
  phone: string,
  phoneCountryCode: string,
}) {}
