import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { ComponentConfig } from '../../src/sdui/component-config'
import { SduiContent } from '../../src/sdui/page/sdui-content'
import { SduiPageController } from '../../src/sdui/page/sdui-page-controller'
import { bestTimes } from './best-times'

/** What a page of so many cells costs, from its JSON text until it is laid out, beside plain DOM calls for the same page. */
export async function drawPage(cells: number) {
  document.body.dataset.palette = 'light'
  const json = JSON.stringify(pageOf(cells))
  const first = drawn(json)
  const copy = describe(box.children[0] as Element) // just drawn
  first.end()
  let end = () => {}
  const way = (draw: () => { end: () => void }) => ({
    run: () => {
      end = draw().end
    },
    end: () => end(),
  })
  return bestTimes(20, { engine: way(() => drawn(json)), plain: way(() => rebuilt(json, copy)) })
}

const box = document.body.appendChild(document.createElement('div'))
const root = createRoot(box)

function drawn(json: string) {
  const page = new SduiPageController({ api: 'zeltoPay', path: '', headers: {} })
  flushSync(() =>
    root.render(
      <div style={{ blockSize: 740 }}>
        <SduiContent page={page} root={ComponentConfig.read(JSON.parse(json))} failed={null} />
      </div>,
    ),
  )
  return { end: () => flushSync(() => root.render(null)) }
}

/** An element as data, so that the plain way has nothing to do but to make it. */
interface Copy {
  readonly tag: string
  readonly attributes: readonly (readonly [string, string])[]
  readonly children: readonly (Copy | string)[]
}

const describe = (element: Element): Copy => ({
  tag: element.tagName,
  attributes: [...element.attributes].map(({ name, value }) => [name, value]),
  children: [...element.childNodes].map(node => (node instanceof Element ? describe(node) : (node.textContent ?? ''))),
})

function rebuilt(json: string, copy: Copy) {
  JSON.parse(json)
  const element = make(copy)
  box.append(element)
  return { end: () => element.remove() }
}

function make({ tag, attributes, children }: Copy): HTMLElement {
  const element = document.createElement(tag)
  for (const [name, value] of attributes) element.setAttribute(name, value)
  for (const child of children) {
    if (typeof child !== 'string') element.append(make(child))
    else if (children.length === 1) element.textContent = child
    else element.append(child)
  }
  if (tag === 'BUTTON') element.addEventListener('click', () => undefined)
  return element
}

const pageOf = (cells: number) => ({
  type: 'ContainerComponent',
  id: 'page',
  style: { name: 'whiteContainer' },
  attributes: { needs_vertical_container: true, background_color: 'primaryA' },
  content: Array.from(Array(cells).keys(), index => ({
    type: 'CellComponent',
    id: `movement-${index}`,
    attributes: {
      title_text: `Compra ${index} en Mercado del Sol`,
      title_text_style: 'caption1',
      title_text_color: 'grayContentA',
      subtitle_text: `${(index % 28) + 1} de marzo, 10:${String(index % 60).padStart(2, '0')}`,
      subtitle_text_color: 'grayContentC',
      left_icon: 'https://x.mx/a.svg',
      left_icon_size: 24,
      right_header_text: `-$${index * 7 + 12}.50`,
    },
    events: [{ type: 'click', action: { type: 'mobile-api-deeplink', data: { deeplink: `app://movement/${index}` } } }],
  })),
})
