import { type ComponentType, lazy } from 'react'
import type { ComponentConfig } from './component-config'
import { BannerWidget } from './components/banner/banner-widget'
import { ButtonWidget } from './components/button/button-widget'
import { SduiButtonCellView } from './components/button-cell/button-cell-widget'
import { CardBalanceWidget } from './components/card-balance/card-balance-widget'
import { CellWidget } from './components/cell/cell-widget'
import { SduiCellActionView } from './components/cell-action/cell-action-widget'
import { ChipGroupWidget } from './components/chip-group/chip-group-widget'
import { CollapsableContainerWidget } from './components/collapsable-container/collapsable-container-widget'
import { ContainerWidget } from './components/container/container-widget'
import { SduiDividerWidget } from './components/divider/divider-widget'
import { DoubleButtonWidget } from './components/double-button/double-button-widget'
import { FirebaseWidget } from './components/firebase/firebase-widget'
import { FlexibleButtonWidget } from './components/flexible-button/flexible-button-widget'
import { FormContainerWidget } from './components/form-container/form-container-widget'
import { SduiGridContainerWidget } from './components/grid-container/grid-container-widget'
import { HorizontalCardInfoWidget } from './components/horizontal-card-info-container/horizontal-card-info-widget'
import { HorizontalScrollWidget } from './components/horizontal-scroll-container/horizontal-scroll-container-widget'
import { ImageWidget } from './components/image/image-widget'
import { SduiImageContainerWidget } from './components/image-container/image-container-widget'
import { SduiLabelView } from './components/label/label-widget'
import { SduiListHeadingView } from './components/list-heading/list-heading-widget'
import { LoadingWidget } from './components/loading/loading-widget'
import { SduiNotificationWidget } from './components/notification/notification-widget'
import { NoveltyBannerWidget } from './components/novelty-banner/novelty-banner-widget'
import { SduiPrimaryQuickActionView } from './components/primary-quick-action/primary-quick-action-widget'
import { ProgressCarouselWidget } from './components/progress-carousel/progress-carousel-widget'
import { SduiProgressWheelView } from './components/progress-wheel/progress-wheel-widget'
import { SduiPromotionView } from './components/promotion/promotion-widget'
import { SduiPromotionBannerView } from './components/promotion-banner/promotion-banner-widget'
import { SduiScreenshotView } from './components/screenshot/screenshot-widget'
import { SduiSpacerWidget } from './components/spacer/spacer-widget'
import { SduiSpacingWidget } from './components/spacing/spacing-widget'
import { TextCellWidget } from './components/text-cell/text-cell-widget'
import { SduiToolbarView } from './components/toolbar/toolbar-widget'
import { SduiToolbarActionView } from './components/toolbar-action/toolbar-action-widget'
import { SduiVerticalProgressBarWidget } from './components/vertical-progress-bar/vertical-progress-bar-widget'
import type { WidgetProps } from './widget-props'

/** What only forms need. Kept once it is loaded: after any wait, however short, React may show a form 300 ms later. */
export const loadInputs = async () => {
  inputs ??= await import('./input-widgets')
  return inputs
}
let inputs: typeof import('./input-widgets') | undefined

const input = <Name extends keyof Awaited<ReturnType<typeof loadInputs>>>(name: Name) =>
  lazy(async () => ({ default: (await loadInputs())[name] }))

type Types = typeof ComponentConfig.variants

/** What draws each type of component. */
export const componentWidgets: {
  readonly [Type in keyof Types]: ComponentType<WidgetProps<InstanceType<Types[Type]>>>
} = {
  ContainerComponent: ContainerWidget,
  CollapsableContainerComponent: CollapsableContainerWidget,
  PromotionComponent: SduiPromotionView,
  BannerComponent: BannerWidget,
  NoveltyBannerComponent: NoveltyBannerWidget,
  ProgressCarouselComponent: ProgressCarouselWidget,
  ToolbarComponent: SduiToolbarView,
  TextCellComponent: TextCellWidget,
  ImageComponent: ImageWidget,
  SpacingComponent: SduiSpacingWidget,
  ListHeadingComponent: SduiListHeadingView,
  GridContainerComponent: SduiGridContainerWidget,
  HorizontalScrollContainerComponent: HorizontalScrollWidget,
  ButtonCellComponent: SduiButtonCellView,
  CardBalanceComponent: CardBalanceWidget,
  CellComponent: CellWidget,
  CellActionComponent: SduiCellActionView,
  ImageContainerComponent: SduiImageContainerWidget,
  VerticalProgressBarComponent: SduiVerticalProgressBarWidget,
  ProgressWheelComponent: SduiProgressWheelView,
  ToolbarActionComponent: SduiToolbarActionView,
  PrimaryQuickActionComponent: SduiPrimaryQuickActionView,
  FlexibleButtonComponent: FlexibleButtonWidget,
  PickerCellComponent: input('PickerCellWidget'),
  SwitchCellComponent: input('SwitchCellWidget'),
  RadioGroupComponent: input('RadioGroupWidget'),
  FormContainerComponent: FormContainerWidget,
  LoadingComponent: LoadingWidget,
  NotificationComponent: SduiNotificationWidget,
  SpacerComponent: SduiSpacerWidget,
  TextAmountInputComponent: input('TextAmountInputWidget'),
  ButtonComponent: ButtonWidget,
  CheckboxComponent: input('CheckboxWidget'),
  ChipGroupComponent: ChipGroupWidget,
  SearchViewComponent: input('SearchViewWidget'),
  FirebaseComponent: FirebaseWidget,
  DoubleButtonComponent: DoubleButtonWidget,
  ScreenshotComponent: SduiScreenshotView,
  LabelComponent: SduiLabelView,
  PromotionBannerComponent: SduiPromotionBannerView,
  HorizontalCardInfoContainerComponent: HorizontalCardInfoWidget,
  DividerComponent: SduiDividerWidget,
}
