import { createStore } from 'zustand/vanilla'
import type { RequestApi } from '../../host-bridge/host-request'
import type { Page } from '../../screen-kit/navigation/page'
import { fieldKey, getFieldKeys } from './assign-scopes'
import type { ComponentConfig } from './component'
import type { FormFields } from './form-fields'
import { formStore, type Values } from './form-store'
import { TopicSubscriptions } from './topic-subscriptions'

export interface SduiRequestConfig {
  readonly api: RequestApi
  /** The path of the page. Actions append their own path. */
  readonly path: string
  readonly headers: Readonly<Record<string, string>>
  /** The query and body with which the page was requested. */
  readonly params?: Values
}

export interface SduiView {
  /** False while the page is loading and a snapshot of the last visit is shown. */
  readonly isLive?: boolean
  readonly modal?: SduiModal
  /** Only list rows whose title contains one of these texts are shown. */
  readonly filter?: readonly string[]
}

export interface SduiModal {
  readonly name: string
  readonly loading: boolean
  readonly content?: readonly ComponentConfig[]
}

/** The state of a server-driven page. It is kept when the page is refetched. */
export class SduiPageState {
  readonly view = createStore<SduiView>(() => ({}))
  /** The ids of the containers on the page. The form of the first one receives payment tokens from the host. */
  readonly containerIds = new Set<string>()
  readonly topics: TopicSubscriptions
  /** `share` takes and shares a screenshot. It is only set if the page has a `ScreenshotWidget`. */
  readonly screenshot: { share?: (title: string, delay: number) => Promise<void> } = {}
  /** Request headers with the user's location, if an action has requested it. */
  readonly locationHeaders: Record<string, string> = {}
  /** Form fields by form id. */
  readonly fields = new Map<string, FormFields>()
  /** Functions that run the "abandon" events when the page closes. */
  readonly exitHandlers = new Set<() => void>()
  root?: ComponentConfig
  /** True after the page has closed and its exit handlers have run. */
  closed = false

  constructor(
    readonly page: Page,
    public requestConfig: SduiRequestConfig,
    /** Refetches the page for pull-to-refresh. */
    readonly reload?: () => Promise<unknown>,
  ) {
    this.topics = new TopicSubscriptions(page)
    page.onClose(() => {
      for (const exit of this.exitHandlers) exit()
      this.closed = true
    })
  }

  /** Shows a new version of the page after a refetch. Resets the fields that it no longer contains. */
  show(root: ComponentConfig, fromSnapshot = false) {
    this.view.setState({ isLive: !fromSnapshot })
    if (this.root && this.root !== root && this.fields.size > 0) {
      const remaining = getFieldKeys(root)
      const removed = new Set(Array.from(getFieldKeys(this.root)).filter(key => !remaining.has(key)))
      for (const [formId, fields] of this.fields) {
        const ids = fields.remove(path => removed.has(fieldKey(formId, path)))
        formStore.get(this.page).resetFields(formId, ids)
      }
    }
    this.root = root
  }
}
