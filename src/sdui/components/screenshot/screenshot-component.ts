import { component, componentRecord } from '../component'

/** What a share action takes a picture of: one component, not a list. */
export class ScreenshotComponent extends componentRecord('ScreenshotComponent', { content: component }) {}
