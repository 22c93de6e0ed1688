import { renderToStaticMarkup } from 'react-dom/server'
import { expect, test } from 'vitest'
import { TaggedRichText } from './tagged-rich-text'

test.each([
  ['Gana <b>cashback</b> hoy', 'Gana <b>cashback</b> hoy'],
  ['pago <b>pago seguro</b>', 'pago <b>pago seguro</b>'],
  ['<b>mi_alias</b> y otro_alias', '<b>mi_alias</b> y otro_alias'],
  ['<b>Dos<br>líneas</b>\ny otra', '<b>Dos<br/>líneas</b><br/>y otra'],
  ['<b>sin cerrar', '&lt;b&gt;sin cerrar'],
  [
    '<b onclick="x()">a</b><img src=x onerror=x()>',
    '&lt;b onclick=&quot;x()&quot;&gt;a&lt;/b&gt;&lt;img src=x onerror=x()&gt;',
  ],
  ['', ''],
])('renders "%s"', (text, markup) => {
  expect(renderToStaticMarkup(<TaggedRichText text={text} />)).toBe(markup)
})
