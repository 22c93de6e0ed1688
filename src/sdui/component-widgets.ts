import type { ComponentType } from 'react'
import type { ComponentConfig } from './component-config'
import { ButtonWidget } from './components/button/button-widget'
import { CellWidget } from './components/cell/cell-widget'
import { ContainerWidget } from './components/container/container-widget'
import { FirebaseWidget } from './components/firebase/firebase-widget'
import { FormContainerWidget } from './components/form-container/form-container-widget'
import { SduiScreenshotView } from './components/screenshot/screenshot-widget'
import { SearchViewWidget } from './components/search-view/search-view-widget'
import { SduiSpacerWidget } from './components/spacer/spacer-widget'
import { TextAmountInputWidget } from './components/text-amount-input/text-amount-input-widget'
import { SduiToolbarView } from './components/toolbar/toolbar-widget'
import type { WidgetProps } from './widget-props'

type Types = typeof ComponentConfig.variants

/** What draws each type of component. */
export const componentWidgets: {
  readonly [Type in keyof Types]?: ComponentType<WidgetProps<InstanceType<Types[Type]>>>
} = {
  ContainerComponent: ContainerWidget,
  ToolbarComponent: SduiToolbarView,
  CellComponent: CellWidget,
  FormContainerComponent: FormContainerWidget,
  SpacerComponent: SduiSpacerWidget,
  TextAmountInputComponent: TextAmountInputWidget,
  ButtonComponent: ButtonWidget,
  SearchViewComponent: SearchViewWidget,
  FirebaseComponent: FirebaseWidget,
  ScreenshotComponent: SduiScreenshotView,
}
