import { expect, test } from 'vitest'
import { hostCopies, hostPageCopies, mexicanPageCopies, translationTables } from './define-copies'

test('the Mexican version of a page has its own translations', () => {
  const amount = hostCopies('Amount', 'pay_gift_cards_', { title: 'title', label: 'open_amount' })
  const result = hostCopies('Result', 'pay_gift_cards_', { title: 'done' }, { mexico: { title: 'sent', note: 'note' } })
  const page = mexicanPageCopies(hostPageCopies(translationTables('PayGiftCardsFeature'), amount, result))

  expect(page.tables).toEqual(translationTables('PayGiftCardsMXFeature'))
  expect(page.copies.map(({ name, ids }) => [name, ids])).toEqual([
    ['Amount', { title: 'pay_gift_cards_mx_title', label: 'pay_gift_cards_mx_open_amount' }],
    ['Result', { title: 'pay_gift_cards_mx_sent', note: 'pay_gift_cards_mx_note' }],
  ])
})
