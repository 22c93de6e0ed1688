import { union } from '../records'
import { BannerComponent } from './components/banner/banner-component'
import { ButtonComponent } from './components/button/button-component'
import { ButtonCellComponent } from './components/button-cell/button-cell-component'
import { CardBalanceComponent } from './components/card-balance/card-balance-component'
import { CellComponent } from './components/cell/cell-component'
import { CellActionComponent } from './components/cell-action/cell-action-component'
import { CheckboxComponent } from './components/checkbox/checkbox-component'
import { ChipGroupComponent } from './components/chip-group/chip-group-component'
import { CollapsableContainerComponent } from './components/collapsable-container/collapsable-container-component'
import { readComponentsBy } from './components/component'
import { ContainerComponent } from './components/container/container-component'
import { DividerComponent } from './components/divider/divider-component'
import { DoubleButtonComponent } from './components/double-button/double-button-component'
import { FirebaseComponent } from './components/firebase/firebase-component'
import { FlexibleButtonComponent } from './components/flexible-button/flexible-button-component'
import { FormContainerComponent } from './components/form-container/form-container-component'
import { GridContainerComponent } from './components/grid-container/grid-container-component'
import { HorizontalCardInfoContainerComponent } from './components/horizontal-card-info-container/horizontal-card-info-container-component'
import { HorizontalScrollContainerComponent } from './components/horizontal-scroll-container/horizontal-scroll-container-component'
import { ImageComponent } from './components/image/image-component'
import { ImageContainerComponent } from './components/image-container/image-container-component'
import { LabelComponent } from './components/label/label-component'
import { ListHeadingComponent } from './components/list-heading/list-heading-component'
import { LoadingComponent } from './components/loading/loading-component'
import { NotificationComponent } from './components/notification/notification-component'
import { NoveltyBannerComponent } from './components/novelty-banner/novelty-banner-component'
import { PickerCellComponent } from './components/picker-cell/picker-cell-component'
import { PrimaryQuickActionComponent } from './components/primary-quick-action/primary-quick-action-component'
import { ProgressCarouselComponent } from './components/progress-carousel/progress-carousel-component'
import { ProgressWheelComponent } from './components/progress-wheel/progress-wheel-component'
import { PromotionComponent } from './components/promotion/promotion-component'
import { PromotionBannerComponent } from './components/promotion-banner/promotion-banner-component'
import { RadioGroupComponent } from './components/radio-group/radio-group-component'
import { ScreenshotComponent } from './components/screenshot/screenshot-component'
import { SearchViewComponent } from './components/search-view/search-view-component'
import { SpacerComponent } from './components/spacer/spacer-component'
import { SpacingComponent } from './components/spacing/spacing-component'
import { SwitchCellComponent } from './components/switch-cell/switch-cell-component'
import { TextAmountInputComponent } from './components/text-amount-input/text-amount-input-component'
import { TextCellComponent } from './components/text-cell/text-cell-component'
import { ToolbarComponent } from './components/toolbar/toolbar-component'
import { ToolbarActionComponent } from './components/toolbar-action/toolbar-action-component'
import { VerticalProgressBarComponent } from './components/vertical-progress-bar/vertical-progress-bar-component'
import './actions/actions-event'

/** Everything that the backend can put on a screen: a page is one of these, with others inside. */
export const ComponentConfig = union('ComponentConfig', 'type', {
  ContainerComponent,
  CollapsableContainerComponent,
  PromotionComponent,
  BannerComponent,
  NoveltyBannerComponent,
  ProgressCarouselComponent,
  ToolbarComponent,
  TextCellComponent,
  ImageComponent,
  SpacingComponent,
  ListHeadingComponent,
  GridContainerComponent,
  HorizontalScrollContainerComponent,
  ButtonCellComponent,
  CardBalanceComponent,
  CellComponent,
  CellActionComponent,
  ImageContainerComponent,
  VerticalProgressBarComponent,
  ProgressWheelComponent,
  ToolbarActionComponent,
  PrimaryQuickActionComponent,
  FlexibleButtonComponent,
  PickerCellComponent,
  SwitchCellComponent,
  RadioGroupComponent,
  FormContainerComponent,
  LoadingComponent,
  NotificationComponent,
  SpacerComponent,
  TextAmountInputComponent,
  ButtonComponent,
  CheckboxComponent,
  ChipGroupComponent,
  SearchViewComponent,
  FirebaseComponent,
  DoubleButtonComponent,
  ScreenshotComponent,
  LabelComponent,
  PromotionBannerComponent,
  HorizontalCardInfoContainerComponent,
  DividerComponent,
})
readComponentsBy(ComponentConfig)

/** Written by hand, since components hold components. */
export type ComponentConfig =
  | ContainerComponent
  | CollapsableContainerComponent
  | PromotionComponent
  | BannerComponent
  | NoveltyBannerComponent
  | ProgressCarouselComponent
  | ToolbarComponent
  | TextCellComponent
  | ImageComponent
  | SpacingComponent
  | ListHeadingComponent
  | GridContainerComponent
  | HorizontalScrollContainerComponent
  | ButtonCellComponent
  | CardBalanceComponent
  | CellComponent
  | CellActionComponent
  | ImageContainerComponent
  | VerticalProgressBarComponent
  | ProgressWheelComponent
  | ToolbarActionComponent
  | PrimaryQuickActionComponent
  | FlexibleButtonComponent
  | PickerCellComponent
  | SwitchCellComponent
  | RadioGroupComponent
  | FormContainerComponent
  | LoadingComponent
  | NotificationComponent
  | SpacerComponent
  | TextAmountInputComponent
  | ButtonComponent
  | CheckboxComponent
  | ChipGroupComponent
  | SearchViewComponent
  | FirebaseComponent
  | DoubleButtonComponent
  | ScreenshotComponent
  | LabelComponent
  | PromotionBannerComponent
  | HorizontalCardInfoContainerComponent
  | DividerComponent
