import { record, text } from '../../../records'
import { component } from '../component'

/** What a share action takes a picture of: one component, not a list. */
export class ScreenshotComponent extends record('ScreenshotComponent', { id: text, content: component }) {}
