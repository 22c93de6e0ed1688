import { componentRecord } from '../../engine/component'

export class FirebaseComponent extends componentRecord('FirebaseComponent', {}) {}
