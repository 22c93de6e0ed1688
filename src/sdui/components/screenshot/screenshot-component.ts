import { component, componentRecord } from '../component'

/** The part of a page that a share action captures. `content` is a single component, not a list. */
export class ScreenshotComponent extends componentRecord('ScreenshotComponent', { content: component }) {}
