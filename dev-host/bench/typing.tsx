import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { ComponentConfig } from '../../src/sdui/component-config'
import { inputs } from '../../src/sdui/input-widget'
import { SduiContent } from '../../src/sdui/page/sdui-content'
import { SduiPageController } from '../../src/sdui/page/sdui-page-controller'
import { bestTimes } from './best-times'
import { componentsDrawnBy } from './components-drawn-by'

/**
 * What a key costs in a server-driven form, until its field and the total that follows from it are laid out, beside one in a
 * page with nothing but an input. And how many of the form's components it draws again.
 */
export async function typeKey(fields: number) {
  const box = document.body.appendChild(document.createElement('div'))
  const plain = document.body.appendChild(document.createElement('input'))
  const page = new SduiPageController({ api: 'zeltoPay', path: '', headers: {} })
  const root = createRoot(box)
  await inputs.load()
  flushSync(() => root.render(<SduiContent page={page} root={ComponentConfig.read(formOf(fields))} failed={null} />))
  while (box.querySelectorAll('input').length < fields) await new Promise(resolve => setTimeout(resolve))

  const [field = plain] = box.querySelectorAll('input')
  const total = [...box.querySelectorAll('span')].findLast(({ textContent }) => textContent === 'nothing') ?? box
  const show = (input: HTMLInputElement) => {
    box.hidden = input !== field
    plain.hidden = input === field
    input.select()
  }
  // As the user's own hand does it.
  const type = (round: number) => document.execCommand('insertText', false, String((round % 9) + 1))
  const typeInForm = (round: number) => {
    const added = changeOf(total)
    type(round)
    return added
  }

  const times = await bestTimes(50, {
    form: { prepare: () => show(field), run: typeInForm },
    plain: { prepare: () => show(plain), run: type },
  })
  show(field)
  const drawn = await componentsDrawnBy(() => typeInForm(0))
  root.unmount()
  plain.remove()
  return { ...times, drawn }
}

const changeOf = (element: Element) =>
  new Promise<void>(resolve => {
    const observer = new MutationObserver(() => {
      observer.disconnect()
      resolve()
    })
    observer.observe(element, { childList: true, characterData: true, subtree: true })
  })

const formOf = (fields: number) => ({
  type: 'ContainerComponent',
  id: 'page',
  style: { name: 'whiteContainer' },
  attributes: { needs_vertical_container: true },
  content: [
    ...Array.from(Array(fields).keys(), index => ({
      type: 'TextAmountInputComponent',
      id: `amount${index}`,
      attributes: {
        form_id: 'form',
        sub_type: 'amount',
        amount_attributes: { default_input_text: `Monto ${index}`, amount_input_validator: { max_amount: 1000 } },
      },
      events: [
        {
          type: 'onchanged',
          action: {
            type: 'math-evaluation',
            data: { expressions: [{ target: 'total', input: `{amount${index}} + 3.5` }] },
          },
        },
      ],
    })),
    { type: 'LabelComponent', id: 'total', attributes: { form_id: 'form', text: 'Total', value: 'nothing' } },
    { type: 'ButtonComponent', id: 'send', attributes: { form_id: 'form', text: 'Enviar' } },
  ],
})
