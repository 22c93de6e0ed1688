// Backend responses for the pages in the benchmarks.

export const rows = count =>
  page(
    Array.from({ length: count }, (_, index) => ({
      type: 'CellComponent',
      id: `movement-${index}`,
      attributes: {
        title_text: `Compra ${index + 1} en Mercado del Sol`,
        title_text_style: 'caption1',
        subtitle_text: `${(index % 28) + 1} de marzo, 10:${String(index % 60).padStart(2, '0')}`,
        subtitle_text_color: 'grayContentC',
        left_icon: `/picture-${index % 40}.svg`,
        left_icon_size: 24,
        right_header_text: `-$${index * 7 + 12}.50`,
      },
      events: [
        { type: 'click', action: { type: 'mobile-api-deeplink', data: { deeplink: `app://movement/${index}` } } },
      ],
    })),
  )

/** A form with text fields, and a total that is computed from all of them. */
export const fields = count =>
  page([
    ...Array.from({ length: count }, (_, index) => ({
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
    { type: 'LabelComponent', id: 'total', attributes: { form_id: 'form', text: 'Total', value: '' } },
  ])

const page = content =>
  JSON.stringify({
    type: 'ContainerComponent',
    id: 'page',
    style: { name: 'whiteContainer' },
    attributes: { needs_vertical_container: true },
    content,
  })

/** Fills in the placeholders of the pay home template, which the development host does otherwise. */
export function home(template) {
  const cell = JSON.stringify(JSON.parse(rows(1)).content[0])
  const filled = template.replace(/\{\s*"movements":\s*\d+\s*\}/g, cell).replace(/"?\{=[\d.]+\}"?/g, '12')
  return JSON.stringify(
    JSON.parse(filled, (_, value) => {
      if (typeof value === 'string') return value.replace(/^picture:(.*)/, '/$1.svg')
      return value?.es ?? value
    }),
  )
}
