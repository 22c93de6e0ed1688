import { createStore } from 'zustand/vanilla'
import { onHostMessage } from '../../host-bridge/host-messages'
import type { RequestApi } from '../../host-bridge/host-request'
import type { Page } from '../../screen-kit/navigation/page'
import type { ComponentConfig } from '../component-config'
import type { FormFields } from '../forms/form-fields'
import { formStore, type Values } from '../forms/form-store'
import { handleFlowReply, type PendingFlow } from './handle-flow-reply'
import { fieldKey, fieldKeysOn } from './scopes'
import type { SduiPageController } from './sdui-page-controller'
import { TopicSubscriptions } from './topic-subscriptions'

/** How the actions of a page send requests to the backend. */
export interface SduiRequestConfig {
  readonly api: RequestApi
  /** Base path, to which actions append their own. */
  readonly path: string
  readonly headers: Readonly<Record<string, string>>
  /** The query and body with which the page was requested. */
  readonly params?: Values
}

export interface SduiView {
  /** False while the page is only a snapshot of the last visit, until its current version has loaded. */
  readonly isLive?: boolean
  readonly modal?: SduiModal
  /** The texts by which the user has last filtered the cells of the page. */
  readonly filter?: readonly string[]
}

export interface SduiModal {
  /** Unique on the page. */
  readonly name: string
  readonly loading: boolean
  readonly content?: readonly ComponentConfig[]
}

/** State of a server-driven page, shared by the controllers of all its scopes. Refetching the page keeps the state. */
export class SduiPageState {
  readonly view = createStore<SduiView>(() => ({}))
  /** Flows of the host without a reply yet, by the id of the component that has opened them. */
  readonly pendingFlows = new Map<string, PendingFlow>()
  /** Ids of the containers that handle replies of the host. */
  readonly containerIds = new Set<string>()
  readonly topics: TopicSubscriptions
  /** `share` is set while the page contains a component that can be shared as an image. */
  readonly capture: { share?: (title: string, delay: number) => Promise<void> } = {}
  /** Request headers with the user's location, empty until an action has asked the host for it. */
  readonly locationHeaders: Record<string, string> = {}
  /** Form fields by form id. */
  readonly fields = new Map<string, FormFields>()
  /** Controllers by scope, without the one of the page itself. */
  readonly controllers = new Map<string, SduiPageController>()
  /** Run the "abandon" events of the visible components when the page closes. */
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
    page.onClose(
      onHostMessage(message => {
        for (const container of [...this.containerIds]) handleFlowReply(this.pendingFlows, container, message)
      }),
    )
  }

  /** Shows a new version of the page. What the user has entered is kept, except in fields that the new version doesn't contain. */
  show(root: ComponentConfig, fromSnapshot = false) {
    this.view.setState({ isLive: !fromSnapshot })
    if (this.root && this.root !== root && this.fields.size > 0) {
      const remaining = fieldKeysOn(root)
      const removed = new Set(Array.from(fieldKeysOn(this.root)).filter(key => !remaining.has(key)))
      for (const [formId, fields] of this.fields) {
        const ids = fields.remove(path => removed.has(fieldKey(formId, path)))
        formStore.get(this.page).resetFields(formId, ids)
      }
    }
    this.root = root
  }
}
