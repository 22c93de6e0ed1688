import { component, componentRecord } from '../../engine/component'

/** The part of a page that is captured when the user shares a screenshot. */
export class ScreenshotComponent extends componentRecord('ScreenshotComponent', { content: component }) {}
