import { union } from '../../records'
import { setActionSchema } from './action'
import { ClipboardCopyAction } from './clipboard-copy'
import { DeeplinkAction } from './deeplink'
import { FilterAction } from './filter'
import { FirebaseListeningAction } from './firebase-listening'
import { FirebaseRequestAction } from './firebase-request'
import { FormSubmitAction } from './form-submit'
import { HttpRequestAction } from './http-request'
import { LocalStorageAction } from './local-storage'
import { LocationStatusAction } from './location-status'
import { MathEvaluationAction } from './math-evaluation'
import { MobileApiCleanNavigationAction } from './mobile-api-clean-navigation'
import { MobileApiHttpRequestAction } from './mobile-api-http-request'
import { MobileApiNativeAction } from './mobile-api-native'
import { MobileApiNavigationAction } from './mobile-api-navigation'
import { ModalToggleAction } from './modal-toggle'
import { MultipleActionsAction } from './multiple-actions'
import { OpenMapAction } from './open-map'
import { OpenNativeFlowAction } from './open-native-flow'
import { OpenPdfAction } from './open-pdf'
import { OpenSettingsAction } from './open-settings'
import { OpenUrlAction } from './open-url'
import { QuillmoreNavigationAction } from './quillmore-navigation'
import { ShareImageAction } from './share-image'
import { ShareTextAction } from './share-text'
import { ToastAction } from './toast'
import { VisibilityAction } from './visibility'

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
