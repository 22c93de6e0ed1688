import { array, boolean, decoration, nested, number, record, string } from '../../../records'
import { colorsConfig } from '../records'

class AutoRedeemTitleConfigModel extends record('AutoRedeemTitleConfigModel', {
  title: string,
  style: colorsConfig,
}) {}
export type BackendButtonModel = AutoRedeemTitleConfigModel

export class AutoRedeemButtonsModel extends record('AutoRedeemButtonsModel', {
  continue: nested(AutoRedeemTitleConfigModel).from('btn_continue').optional(),
  save: nested(AutoRedeemTitleConfigModel).from('btn_save').optional(),
  delete: nested(AutoRedeemTitleConfigModel).from('btn_delete').optional(),
  update: nested(AutoRedeemTitleConfigModel).from('btn_update').optional(),
}) {}

/** Texts of the confirmation dialog. */
export class AutoRedeemModalModel extends record('AutoRedeemModalModel', {
  title: string,
  subtitle: string.optional(),
  disclaimer: string.optional(),
  primaryButton: string.from('primary_button'),
  secondaryButton: string.from('secondary_button'),
}) {}

export class AutoRedeemLoaderViewModel extends record('AutoRedeemLoaderViewModel', {
  title: string.from('loader_view_title'),
  subtitle: string.from('loader_view_subtitle'),
}) {}

class AutoRedeemTabModel extends record('AutoRedeemTabModel', {
  title: string.from('title_tab'),
  /** With "amount", cashback is redeemed when it reaches an amount, and otherwise at regular intervals. */
  id: string.from('id_tab'),
  selected: boolean,
}) {}

class AutoRedeemOptionModel extends record('AutoRedeemOptionModel', {
  title: string.from('title_item'),
  id: string.from('id_item'),
  selected: boolean,
}) {}

class AutoRedeemContentListModel extends record('AutoRedeemContentListModel', {
  title: string.from('title_config'),
  amounts: array(nested(AutoRedeemOptionModel)).from('item_amount'),
  periods: array(nested(AutoRedeemOptionModel)).from('item_period'),
}) {}

export class RedeemItemRequest extends record('RedeemItemRequest', {
  redeemType: string.from('redeem_type'),
  idItem: string.from('id_item'),
}) {}

export class AutoRedeemSetupModel extends record('AutoRedeemSetupModel', {
  title: string,
  subtitle: string,
  description: string.optional(),
  tabs: array(nested(AutoRedeemTabModel)).from('content_tabs_types'),
  options: nested(AutoRedeemContentListModel).from('content_list_items'),
  buttons: nested(AutoRedeemButtonsModel),
  modalDelete: nested(AutoRedeemModalModel).from('modal_delete').optional(),
  modalUpdate: nested(AutoRedeemModalModel).from('modal_update').optional(),
  loaderView: nested(AutoRedeemLoaderViewModel).from('loader_view'),
}) {
  optionsOf({ id }: { readonly id: string }) {
    return id === 'amount' ? this.options.amounts : this.options.periods
  }

  get activeRule(): RedeemItemRequest | undefined {
    const rules = this.tabs.flatMap(tab => {
      const option = this.optionsOf(tab).find(({ selected }) => selected)
      return option ? [new RedeemItemRequest({ redeemType: tab.id, idItem: option.id })] : []
    })
    return rules.at(-1)
  }
}

export class AutoRedeemConfirmationArgs extends record('AutoRedeemConfirmationArgs', {
  loaderView: nested(AutoRedeemLoaderViewModel),
  /** If undefined, the current rule is removed. */
  rule: nested(RedeemItemRequest).optional(),
}) {}

class AutoRedeemAlertModel extends record('AutoRedeemAlertModel', {
  text: string.from('alert_text'),
  iconUrl: decoration.from('alert_icon'),
}) {}

export class AutoRedeemResultModel extends record('AutoRedeemResultModel', {
  title: string,
  imageUrl: decoration.from('image_url'),
  description: string,
  alert: nested(AutoRedeemAlertModel),
  continue: nested(AutoRedeemTitleConfigModel).from('btn_continue'),
  /** Shown after the user has removed the rule. */
  status: string.optional(),
  /** Shown after the user has saved a rule. */
  itemConfig: string.from('item_config').optional(),
}) {}

class AutoRedeemDescriptionModel extends record('AutoRedeemDescriptionModel', { text: string, value: string }) {}

export class AutoRedeemConfig extends record('AutoRedeemConfig', {
  title: string,
  ruleTitle: string.from('title_config'),
  historyTitle: string.from('title_redeem_list'),
  /** Progress towards the next redemption, from 0 to 100 percent. */
  progress: number.from('current_progress'),
  firstDetail: nested(AutoRedeemDescriptionModel).from('first_description'),
  secondDetail: nested(AutoRedeemDescriptionModel).from('second_description'),
  buttons: nested(AutoRedeemButtonsModel),
  modal: nested(AutoRedeemModalModel),
  loaderView: nested(AutoRedeemLoaderViewModel).from('loader_view'),
}) {}
