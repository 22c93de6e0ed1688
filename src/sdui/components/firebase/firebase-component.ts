import { componentRecord } from '../component'

export class FirebaseComponent extends componentRecord('FirebaseComponent', {}) {}
