export { FirebaseComponent as Component } from './firebase-component'
export { FirebaseWidget as Widget } from './firebase-widget'
