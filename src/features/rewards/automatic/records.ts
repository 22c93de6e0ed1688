import { array, boolean, nested, number, record, string } from '../../../records'
import { ColorsConfigModel } from '../records'

class AutoRedeemTitleConfigModel extends record('AutoRedeemTitleConfigModel', {
  title: string,
  style: nested(ColorsConfigModel),
}) {}
export type BackendButtonModel = AutoRedeemTitleConfigModel

export class AutoRedeemButtonsModel extends record('AutoRedeemButtonsModel', {
  continue: nested(AutoRedeemTitleConfigModel).from('btn_continue').optional(),
  save: nested(AutoRedeemTitleConfigModel).from('btn_save').optional(),
  delete: nested(AutoRedeemTitleConfigModel).from('btn_delete').optional(),
  update: nested(AutoRedeemTitleConfigModel).from('btn_update').optional(),
}) {}

/** Texts that ask the user to confirm a change of the rule. */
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
  /** "amount" for rules that redeem cashback when it reaches an amount. All others redeem it at regular intervals. */
  id: string.from('id_tab'),
  selected: boolean,
}) {}

class AutoRedeemOptionModel extends record('AutoRedeemOptionModel', {
  title: string.from('title_item'),
  id: string.from('id_item'),
  /** True for the redemption rule that the user has currently selected. */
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

/** The rules that the user can select, and the texts of the page. */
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

  /** The user's current rule. If several tabs contain a selected option, the last one counts. */
  get activeRule(): RedeemItemRequest | undefined {
    const rules = this.tabs.flatMap(tab => {
      const option = this.optionsOf(tab).find(({ selected }) => selected)
      return option ? [new RedeemItemRequest({ redeemType: tab.id, idItem: option.id })] : []
    })
    return rules.at(-1)
  }
}

/** Input of the page that saves a rule. If `rule` is undefined, the page removes the current one. */
export class AutoRedeemConfirmationArgs extends record('AutoRedeemConfirmationArgs', {
  loaderView: nested(AutoRedeemLoaderViewModel),
  rule: nested(RedeemItemRequest).optional(),
}) {}

class AutoRedeemAlertModel extends record('AutoRedeemAlertModel', {
  text: string.from('alert_text'),
  iconUrl: string.from('alert_icon'),
}) {}

export class AutoRedeemResultModel extends record('AutoRedeemResultModel', {
  title: string,
  imageUrl: string.from('image_url'),
  description: string,
  alert: nested(AutoRedeemAlertModel),
  continue: nested(AutoRedeemTitleConfigModel).from('btn_continue'),
  /** Only present after a rule was removed. */
  status: string.optional(),
  /** Only present after a rule was saved. */
  itemConfig: string.from('item_config').optional(),
}) {}

class AutoRedeemDescriptionModel extends record('AutoRedeemDescriptionModel', { text: string, value: string }) {}

/** The user's rule for automatic redemptions, and the progress towards the next redemption. */
export class AutoRedeemConfig extends record('AutoRedeemConfig', {
  title: string,
  ruleTitle: string.from('title_config'),
  historyTitle: string.from('title_redeem_list'),
  /** Percentage, from 0 to 100. */
  progress: number.from('current_progress'),
  firstDetail: nested(AutoRedeemDescriptionModel).from('first_description'),
  secondDetail: nested(AutoRedeemDescriptionModel).from('second_description'),
  buttons: nested(AutoRedeemButtonsModel),
  modal: nested(AutoRedeemModalModel),
  loaderView: nested(AutoRedeemLoaderViewModel).from('loader_view'),
}) {}
