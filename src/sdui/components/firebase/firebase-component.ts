import { record, text } from '../../../records'

export class FirebaseComponent extends record('FirebaseComponent', { id: text }) {}
