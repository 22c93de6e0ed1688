import { expect, onTestFinished, test } from 'vitest'
import { page } from 'vitest/browser'
import { openPage } from '../testing/open-page'

const createComponent = (type: string, attributes: object, style = '-') => ({
  type,
  id: type,
  style: { name: style },
  attributes,
})

const name = 'Comisión Federal de Electricidad'
const components = [
  createComponent('CellComponent', { title_text: name, right_header_text: '$1,250.00' }),
  createComponent('LabelComponent', { text: name, value: '$1,250.00' }),
  createComponent('NotificationComponent', { primary_text: name, notification_type: 'alert' }),
  createComponent('CardBalanceComponent', { card_title: name, content_text: '$1,250.00' }, 'lightCardBalance'),
  createComponent('PromotionComponent', { title: name, action_text: 'Pagar' }, 'slateBlueAccentPromotionStyle'),
  createComponent(
    'PrimaryQuickActionComponent',
    { text: name, image_url: '', direction_mode: '' },
    'lightPrimaryQuickAction',
  ),
  createComponent(
    'BannerComponent',
    {
      ...{ animated_transition: false, use_full_width: true, background_color: 'FFFFFF', text_color: '000000' },
      ...{ text: name, action_text: 'Pagar', action_text_color: '' },
    },
    'defaultBanner',
  ),
  createComponent('DoubleButtonComponent', {
    form_id: '',
    is_form_type: false,
    buttons: ['Recordármelo', 'Pagar'].map(text => ({ text, event: {} })),
  }),
  {
    ...createComponent('GridContainerComponent', {}),
    content: ['$412,500.00', '$1,250,000.00'].map(content_text => ({
      ...createComponent('CardBalanceComponent', { card_title: 'Saldo', content_text }, 'lightCardBalance'),
      id: content_text,
    })),
  },
  createComponent('ChipGroupComponent', {
    is_grid_view: true,
    is_filterable: false,
    chips: ['$412,500.00', '$1,250,000.00'].map(text => ({ text, value: text, selectable: true })),
  }),
]

test.each([
  ['a scrolling row', 'HorizontalScrollContainerComponent', 1],
  ['a row', 'ContainerComponent', 1],
  ['a row, with a large text size', 'ContainerComponent', 1.6],
])('words neither break nor are truncated if components are side by side in %s', async (_, type, textSize) => {
  document.documentElement.style.fontSize = `${textSize * 100}%`
  onTestFinished(() => {
    document.documentElement.style.fontSize = ''
  })
  await openPage(
    components.map(component => ({
      ...{ type, id: component.type, style: { name: 'whiteContainer' }, attributes: { orientation: 'horizontal' } },
      content: [component, { ...component, id: 'other' }],
    })),
  )
  await expect.element(page.getByRole('button', { name: 'Recordármelo' }).first()).toBeVisible()
  expect(unreadableWords(document.body)).toEqual([])
})

/** Returns the words that begin on one line and end on the next, or that overflow their card. */
function unreadableWords(element: Element) {
  const texts = document.createTreeWalker(element, NodeFilter.SHOW_TEXT)
  const unreadable: string[] = []
  while (texts.nextNode()) {
    const text = texts.currentNode as Text // SHOW_TEXT only returns text nodes
    for (const { 0: word, index } of text.data.matchAll(/\S+/g)) {
      const range = document.createRange()
      range.setStart(text, index)
      range.setEnd(text, index + word.length)
      const isBroken = new Set(Array.from(range.getClientRects(), ({ top }) => top)).size > 1
      if (isBroken || isClipped(text.parentElement, range.getBoundingClientRect().right)) unreadable.push(word)
    }
  }
  return unreadable
}

/** True if an ancestor clips the text at the end. An ancestor that scrolls doesn't clip it. */
function isClipped(element: Element | null, end: number): boolean {
  if (!element) return false
  const { overflowX } = getComputedStyle(element)
  if (overflowX === 'auto') return false
  return (
    (overflowX !== 'visible' && element.getBoundingClientRect().right < end - 1) ||
    isClipped(element.parentElement, end)
  )
}
