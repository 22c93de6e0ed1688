import { union } from '../../records'
import { ClipboardCopyAction } from '../actions/clipboard-copy'
import { DeeplinkAction } from '../actions/deeplink'
import { FilterAction } from '../actions/filter'
import { FirebaseListeningAction } from '../actions/firebase-listening'
import { FirebaseRequestAction } from '../actions/firebase-request'
import { FormSubmitAction } from '../actions/form-submit'
import { HttpRequestAction } from '../actions/http-request'
import { LocalStorageAction } from '../actions/local-storage'
import { LocationStatusAction } from '../actions/location-status'
import { MathEvaluationAction } from '../actions/math-evaluation'
import { MobileApiCleanNavigationAction } from '../actions/mobile-api-clean-navigation'
import { MobileApiHttpRequestAction } from '../actions/mobile-api-http-request'
import { MobileApiNativeAction } from '../actions/mobile-api-native'
import { MobileApiNavigationAction } from '../actions/mobile-api-navigation'
import { ModalToggleAction } from '../actions/modal-toggle'
import { MultipleActionsAction } from '../actions/multiple-actions'
import { OpenMapAction } from '../actions/open-map'
import { OpenNativeFlowAction } from '../actions/open-native-flow'
import { OpenPdfAction } from '../actions/open-pdf'
import { OpenSettingsAction } from '../actions/open-settings'
import { OpenUrlAction } from '../actions/open-url'
import { QuillmoreNavigationAction } from '../actions/quillmore-navigation'
import { ShareImageAction } from '../actions/share-image'
import { ShareTextAction } from '../actions/share-text'
import { ToastAction } from '../actions/toast'
import { VisibilityAction } from '../actions/visibility'
import { setActionSchema } from '../engine/action'

/**
 * All actions by their `type` in the JSON. Each action has one of these methods:
 *
 * - `send`: sends a request to the backend
 * - `open`: opens something in the host app
 * - `run`: does anything else
 *
 * In a form, `runInForm` is called instead, if the action has it.
 */
export const ActionsEvent = union('ActionsEvent', 'type', {
  'mobile-api-navigation': MobileApiNavigationAction,
  'mobile-api-clean-navigation': MobileApiCleanNavigationAction,
  'quillmore-navigation': QuillmoreNavigationAction,
  'mobile-api-http-request': MobileApiHttpRequestAction,
  'mobile-api-native': MobileApiNativeAction,
  'open-PDF': OpenPdfAction,
  'mobile-api-clipboard-copy': ClipboardCopyAction,
  'mobile-api-form-submit': FormSubmitAction,
  'mobile-api-visibility': VisibilityAction,
  'mobile-api-deeplink': DeeplinkAction,
  'mobile-api-multiple-actions': MultipleActionsAction,
  'quillmore-modal-toggle': ModalToggleAction,
  'quillmore-filter': FilterAction,
  'http-request': HttpRequestAction,
  'mobile-api-toast': ToastAction,
  'quillmore-firebase': FirebaseRequestAction,
  'quillmore-firebase-listening': FirebaseListeningAction,
  'mobile-api-open-native-flow': OpenNativeFlowAction,
  'mobile-api-share-image': ShareImageAction,
  'mobile-api-share-text': ShareTextAction,
  'local-storage': LocalStorageAction,
  'location-status': LocationStatusAction,
  'open-settings': OpenSettingsAction,
  'math-evaluation': MathEvaluationAction,
  'open-url': OpenUrlAction,
  'open-map': OpenMapAction,
})
setActionSchema(ActionsEvent)

/** Written by hand, because TypeScript can't infer the type of a recursive schema. */
export type ActionsEvent =
  | MobileApiNavigationAction
  | MobileApiCleanNavigationAction
  | QuillmoreNavigationAction
  | MobileApiHttpRequestAction
  | MobileApiNativeAction
  | OpenPdfAction
  | ClipboardCopyAction
  | FormSubmitAction
  | VisibilityAction
  | DeeplinkAction
  | MultipleActionsAction
  | ModalToggleAction
  | FilterAction
  | HttpRequestAction
  | ToastAction
  | FirebaseRequestAction
  | FirebaseListeningAction
  | OpenNativeFlowAction
  | ShareImageAction
  | ShareTextAction
  | LocalStorageAction
  | LocationStatusAction
  | OpenSettingsAction
  | MathEvaluationAction
  | OpenUrlAction
  | OpenMapAction
