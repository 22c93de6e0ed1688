import { expect, test } from 'vitest'
import type { HostCopies } from '../../src/copies/define-copies'
import { translate } from './texts'

const copies = import.meta.glob<Record<string, object>>('../../src/features/**/*copies*.ts', { eager: true })
const ids = Object.values(copies)
  .flatMap(Object.values)
  .filter((copies): copies is HostCopies => 'ids' in copies)
  .flatMap(copies => Object.values(copies.ids))

const languages = ['es', 'pt', 'en']

test.each(languages)('the host has a translation for every id of the module in "%s"', async language => {
  const { translations, missing } = await translate(ids, language)
  expect(missing).toEqual([])
  expect(Object.entries(translations).filter(([, text]) => !text)).toEqual([])
})

const multiple = ['__MULTIPLE__']
const range = ['__MINAMOUNT__', '__MAXAMOUNT__']
/** Matches texts with exactly one bold part. */
const bold = /^(?!.*<b>.*<b>).*<b>.+<\/b>/

test.each<[id: string, placeholders: (string | RegExp)[]]>([
  ['pay_accountbasics_pockets_retry_error_subtitle', ['__PHRASE__']],
  ['pay_accountbasics_pockets_persist_error_subtitle', ['__PHRASE__']],
  ['pay_accountbasics_pockets_savings_settings_delete_pocket_confirmation_subtitle', ['__POCKETNAME__']],
  ['pay_accountbasics_pockets_savings_settings_delete_pocket_error_title', ['__POCKETNAME__']],
  ['pay_accountbasics_pockets_savings_settings_delete_pocket_modal_title', ['<b>__POCKET__</b>']],
  ['pay_accountbasics_pockets_goal_setting_confirmation_subtitle', ['Bolsillo']],
  ['pay_accountbasics_pockets_withdraw_savings_error_avaliable', ['__BALANCE__']],
  ['pay_accountbasics_pockets_personalization_legal', [bold]],
  ['pay_bill_payments_range_amount', ['__MINVALUE', '__MAXVALUE']],
  ['pay_bill_payments_save_bill_expires_in', ['__LIMITDAYS']],
  ...['bill_payments', 'gift_cards', 'phone_recharges'].flatMap((product): [string, string[]][] => [
    [`pay_${product}_open_amount_description`, multiple],
    [`pay_${product}_multiple_amount_error`, multiple],
    [`pay_${product}_amount_range_error`, range],
  ]),
  ['pay_creditlinelimit_info', [bold, '<br>']],
  ['pay_rewards_redeem_amount_range_error_message', ['__MINVALUE', '__MAXVALUE']],
])('the translations of %s contain the placeholders %s', async (id, placeholders) => {
  expect(ids).toContain(id)
  for (const language of languages) {
    const text = (await translate([id], language)).translations[id]
    for (const placeholder of placeholders) expect(text).toMatch(placeholder)
  }
})
