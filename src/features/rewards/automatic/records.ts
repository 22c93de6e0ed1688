import { array, boolean, nested, number, record, string } from '../../../records'
import { ColorsConfigModel } from '../records'

class AutoRedeemTitleConfigModel extends record('AutoRedeemTitleConfigModel', {
  title: string,
  style: nested(ColorsConfigModel),
}) {}
export type RuleButtonModel = AutoRedeemTitleConfigModel

export class AutoRedeemButtonsModel extends record('AutoRedeemButtonsModel', {
  continue: nested(AutoRedeemTitleConfigModel).from('btn_continue').optional(),
  save: nested(AutoRedeemTitleConfigModel).from('btn_save').optional(),
  delete: nested(AutoRedeemTitleConfigModel).from('btn_delete').optional(),
  update: nested(AutoRedeemTitleConfigModel).from('btn_update').optional(),
}) {}

/** What the user is asked before a rule is changed or removed. */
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
  /** "amount", or another word for a period. */
  id: string.from('id_tab'),
  selected: boolean,
}) {}

class AutoRedeemOptionModel extends record('AutoRedeemOptionModel', {
  title: string.from('title_item'),
  id: string.from('id_item'),
  /** In force now. */
  selected: boolean,
}) {}

class AutoRedeemContentListModel extends record('AutoRedeemContentListModel', {
  title: string.from('title_config'),
  amounts: array(nested(AutoRedeemOptionModel)).from('item_amount'),
  periods: array(nested(AutoRedeemOptionModel)).from('item_period'),
}) {}

/** The rule that the user has chosen. */
export class RedeemItemRequest extends record('RedeemItemRequest', {
  redeemType: string.from('redeem_type'),
  idItem: string.from('id_item'),
}) {}

/** The rules to choose from, and the words with which they are set up. */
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

  /** Of several, the last tab's counts. */
  get activeRule(): RedeemItemRequest | undefined {
    const rules = this.tabs.flatMap(tab => {
      const option = this.optionsOf(tab).find(({ selected }) => selected)
      return option ? [new RedeemItemRequest({ redeemType: tab.id, idItem: option.id })] : []
    })
    return rules.at(-1)
  }
}

/** What the confirmation is opened with. Without a rule, the one in force is removed. */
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
  /** Told after a rule was removed. */
  status: string.optional(),
  /** Told after one was saved. */
  itemConfig: string.from('item_config').optional(),
}) {}

class AutoRedeemDescriptionModel extends record('AutoRedeemDescriptionModel', { text: string, value: string }) {}

/** The rule in force, and how far it is from the next redeem. */
export class AutoRedeemConfig extends record('AutoRedeemConfig', {
  title: string,
  ruleTitle: string.from('title_config'),
  historyTitle: string.from('title_redeem_list'),
  /** From 0 to 100. */
  progress: number.from('current_progress'),
  first: nested(AutoRedeemDescriptionModel).from('first_description'),
  second: nested(AutoRedeemDescriptionModel).from('second_description'),
  buttons: nested(AutoRedeemButtonsModel),
  modal: nested(AutoRedeemModalModel),
  loaderView: nested(AutoRedeemLoaderViewModel).from('loader_view'),
}) {}
