import { describe, expect, test } from 'vitest'
import { type AnyRecord, JsonUnionError } from '../records'
import { ComponentConfig } from './component-config'
import { ContainerModal } from './components/container/container-modal'

type Json = Record<string, unknown>
const style = { name: 'someStyle' }
const content = [{ type: 'FirebaseComponent', id: 'child' }]
const click = { action: { type: 'open-PDF', data: 'https://a.co/1.pdf' } }

/** Each component type with the keys that it can't do without, and with others that it may have. */
const samples: Record<keyof typeof ComponentConfig.variants, { needs: Json; may?: Json }> = {
  ContainerComponent: {
    needs: { style, attributes: {}, content },
    may: {
      attributes: {
        pull_to_refresh: true,
        right_padding: 8.5,
        background_shape: { type: 'curved', height: 90, color: 'brandA', common_attributes: { x1_proportion: 2 } },
      },
      events: [click],
      footer: content,
      toolbar: { type: 'ToolbarComponent', id: 't', style },
      modals: [{ id: 'm', content, events: [{ type: 'show' }] }],
      close_bar: { type: 'FirebaseComponent', id: 'x' },
    },
  },
  CollapsableContainerComponent: {
    needs: { style, attributes: {}, content, collapsable_content: content },
    may: { attributes: { collapsable_background_color: 'grayContentE' } },
  },
  PromotionComponent: { needs: { style, attributes: {} }, may: { attributes: { show_progress: true } } },
  BannerComponent: {
    needs: {
      style,
      attributes: {
        animated_transition: false,
        background_color: 'brandA',
        text_color: 'primaryA',
        action_text: 'Ver',
        action_text_color: 'primaryA',
        use_full_width: true,
      },
    },
    may: { attributes: { background_image_url: 'https://a.co/1.png' } },
  },
  NoveltyBannerComponent: {
    needs: { attributes: { background_color: 'brandA', tag_text: 'Nuevo', title: 'Bolsillos', subtitle: 'Ahorra' } },
  },
  ProgressCarouselComponent: { needs: { style, content }, may: { attributes: { transition_time: 2.5 } } },
  ToolbarComponent: {
    needs: { style },
    may: { attributes: { title: 'Tu cuenta', support_quillmore_on_back_pressed: true }, actions: content, content },
  },
  TextCellComponent: {
    needs: { style, attributes: {} },
    may: { attributes: { middle_text: 'Saldo', right_middle_text_style: 'caption1', start_icon_size_mode: 'big' } },
  },
  ImageComponent: { needs: { attributes: {} }, may: { style, attributes: { image_id: 'ZELPY-CARD', width: 120 } } },
  SpacingComponent: { needs: {}, may: { style, attributes: { height: 12 } } },
  ListHeadingComponent: {
    needs: { attributes: { title: 'Movimientos' } },
    may: { style, attributes: { button_text: 'Ver todos' } },
  },
  GridContainerComponent: {
    needs: { attributes: {}, content },
    may: { attributes: { columns: 3, aspect_ratio: 1.2 } },
  },
  HorizontalScrollContainerComponent: {
    needs: { style, attributes: {}, content },
    may: { attributes: { shadow_color: 'grayContentE' } },
  },
  ButtonCellComponent: {
    needs: { style, attributes: { header_text: 'Paga', button_text: 'Pagar' } },
    may: { attributes: { header_text_color: 'brandB', bottom_text: 'Hoy' } },
  },
  CardBalanceComponent: {
    needs: { style, attributes: { card_title: 'Tarjeta' } },
    may: { attributes: { tags: ['a', 'b'], is_blocked: true, image_size: 'image_with_text' } },
  },
  CellComponent: {
    needs: { attributes: {} },
    may: {
      attributes: {
        title_text: 'Compra',
        use_right_header_html_text: true,
        title_rich_text: [{ text: 'Compra', is_underline: true }],
        middle_text_attrs: { middle_title: '$10' },
        right_custom_widget: { type: 'icon_text_container', common_attributes: { title_text: 'Nuevo' } },
      },
      actions: content,
      events: [click],
    },
  },
  CellActionComponent: { needs: { attributes: {} }, may: { attributes: { right_icon_size: 20 } } },
  ImageContainerComponent: {
    needs: { style, attributes: { image_width: 64, image_height: 48, image_url: 'https://a.co/1.png' }, content },
  },
  VerticalProgressBarComponent: { needs: { attributes: {}, content }, may: { attributes: { percentage: 42.7 } } },
  ProgressWheelComponent: {
    needs: { attributes: { percentage: 42.7 }, content },
    may: { attributes: { wheel_left_type_attrs: { medium_text: 'de $100', last_text_align: 'right' } } },
  },
  ToolbarActionComponent: {
    needs: { style, attributes: { image_url: 'https://a.co/1.png' } },
    may: { attributes: { background_color: 'brandA' } },
  },
  PrimaryQuickActionComponent: {
    needs: { style, attributes: { text: 'Pagar', image_url: 'pay', direction_mode: 'vertical' } },
    may: { attributes: { image_type: 'avatar', show_indicator: true } },
  },
  FlexibleButtonComponent: {
    needs: { style, attributes: { icon: 'pay', text: 'Pagar' } },
    may: { attributes: { icon_position: 'START', button_size: 'xsmall', text_style: 'caption1' } },
  },
  PickerCellComponent: {
    needs: { attributes: { form_id: 'f' } },
    may: { attributes: { picker_list: [{ text: 'Uno', value: '1', event: click }], subtitle_picker_modal: 'Elige' } },
  },
  SwitchCellComponent: {
    needs: { attributes: { form_id: 'f' } },
    may: { attributes: { options: { true: 'si', false: 'no' }, toggled: true } },
  },
  RadioGroupComponent: {
    needs: { attributes: { form_id: 'f' } },
    may: { attributes: { options: [{ text: 'Uno', value: '1', checked: true, events: [] }], is_right_text: false } },
  },
  FormContainerComponent: {
    needs: { attributes: {}, content },
    may: { footer: content, toolbar: { type: 'ToolbarComponent', id: 't', style } },
  },
  LoadingComponent: {
    needs: { attributes: {} },
    may: { attributes: { description_attributes: { description: 'Ya' } } },
  },
  NotificationComponent: {
    needs: { attributes: { primary_text: 'Listo', notification_type: 'success' } },
    may: { attributes: { use_html_primary_text: true, end_image_size: 24 } },
  },
  SpacerComponent: { needs: { attributes: {} }, may: { attributes: { flex: 3 } } },
  TextAmountInputComponent: {
    needs: { attributes: { form_id: 'f' } },
    may: {
      attributes: {
        sub_type: 'amount',
        text_attributes: { input_text_type: 'number', text_input_validator: { regex: '^[0-9]+$' } },
        amount_attributes: { amount_input_validator: { max_amount: 500.5, multiple_error_message: 'De 10 en 10' } },
        email_attributes: { email_input_validator: { max_length: 50 } },
      },
    },
  },
  ButtonComponent: { needs: { attributes: {} }, may: { attributes: { disabled_background_color: 'grayContentE' } } },
  CheckboxComponent: { needs: { attributes: { form_id: 'f' } }, may: { attributes: { is_checked: true } } },
  ChipGroupComponent: {
    needs: { attributes: {} },
    may: {
      attributes: {
        chips: [
          { text: 'Tres', value: 3, gradient: 'gradientPay' },
          { text: 'Más', value: [null] },
        ],
      },
    },
  },
  SearchViewComponent: { needs: { attributes: { hint_label: 'Busca' } }, may: { options: content } },
  FirebaseComponent: { needs: {} },
  DoubleButtonComponent: {
    needs: { attributes: { form_id: 'f', buttons: [{ text: 'Sí', event: click }] } },
    may: { attributes: { buttons: [{ text: 'Sí', event: click, eventInfo: { type: 'show' } }] } },
  },
  ScreenshotComponent: { needs: { content: { type: 'FirebaseComponent', id: 'child' } } },
  LabelComponent: {
    needs: { attributes: { text: 'Total', value: '$10' } },
    may: {
      attributes: { orientation: 'vertical', value_bold_color: 'brandB', label_footer_cell: { left_icon: 'ok' } },
    },
  },
  PromotionBannerComponent: { needs: { attributes: {}, content }, may: { attributes: { title_style: 'caption1' } } },
  HorizontalCardInfoContainerComponent: {
    needs: { attributes: { image_component_attributes: {}, cell_component_attributes: {} } },
    may: { attributes: { cell_component_attributes: { use_middle_html_text: true }, corner_radius: 4 } },
  },
  DividerComponent: { needs: { attributes: {} }, may: { attributes: { is_vertical: true, thickness: 0.5 } } },
}
const attributesOf = (json: Json = {}) => (json.attributes ?? {}) as Json // as the table has them
const named = Object.entries(samples).map(([type, { needs, may = {} }]) => ({
  type,
  needs: { type, id: 'a', ...needs } as Json,
  rich: { type, id: 'a', ...needs, ...may, attributes: { ...attributesOf(needs), ...attributesOf(may) } } as Json,
}))

describe.each(named)('$type', ({ type, needs, rich }) => {
  test('is read with what it needs, and with nothing less', () => {
    const component = ComponentConfig.parse(needs)
    for (const key of Object.keys(needs).filter(key => key !== 'type'))
      expect(() => ComponentConfig.parse({ ...needs, [key]: null }), key).toThrow(`${type}.${key}: expected`)
    for (const key of Object.keys(attributesOf(needs)))
      expect(
        () => ComponentConfig.parse({ ...needs, attributes: { ...attributesOf(needs), [key]: undefined } }),
        key,
      ).toThrow(`${type}.attributes: ${type}Attributes.${key}: expected`)
    expect(component).toBeInstanceOf(ComponentConfig.variants[type as keyof typeof samples]) // from the table
  })

  test('reads null as absent, everywhere', () => {
    const nulls = (record: AnyRecord) => Object.fromEntries(Object.keys(record.toJSON()).map(key => [key, null]))
    const bare = ComponentConfig.parse(needs)
    const withNulls = { ...nulls(bare), ...needs }
    if ('attributes' in bare && bare.attributes)
      withNulls.attributes = { ...nulls(bare.attributes), ...attributesOf(needs) }
    expect(ComponentConfig.parse(withNulls).toJSON()).toEqual(bare.toJSON())
  })

  test('keeps all that it was given', () => {
    const component = ComponentConfig.parse(rich)
    const { attributes, ...others } = rich
    const written = JSON.parse(JSON.stringify(ComponentConfig.serialize(component)))
    expect(written).toMatchObject(others)
    expect(written.attributes ?? {}).toMatchObject(attributes as Json)
  })
})

const read = (type: string, attributes: Json, others: Json = {}) =>
  ComponentConfig.parse({ type, id: 'a', style, content: [], ...others, attributes })

describe('a component', () => {
  test.each([
    [
      'CellComponent',
      {},
      { has_divider: true, is_required: true, is_visible: true, border_radius: 2, title_rich_text: [] },
    ],
    [
      'CellComponent',
      {},
      { title_text_style: 'caption2', subtitle_text_style: 'caption4', header_text_style: undefined },
    ],
    ['ContainerComponent', {}, { form_id: '', has_shadow: true, orientation: 'vertical', left_margin: undefined }],
    ['ButtonComponent', {}, { text: '', type: 'primary', icon_position: 'start', horizontal_margin: 24 }],
    ['FlexibleButtonComponent', { icon: 'a', text: 'b' }, { icon_position: 'end', is_button_enabled: undefined }],
    // Words that a later version of the backend may say.
    ['TextAmountInputComponent', { form_id: 'f', sub_type: 'phone' }, { sub_type: 'text' }],
    ['FlexibleButtonComponent', { icon: 'a', text: 'b', icon_position: 'start' }, { icon_position: 'end' }],
    ['CardBalanceComponent', { card_title: '', image_size: 'imageHuge' }, { image_size: 'imageWithText' }],
    ['TextAmountInputComponent', { form_id: 'f' }, { sub_type: 'text', is_required: true, top_margin: 0 }],
    ['CheckboxComponent', { form_id: 'f' }, { is_required: false, is_visible: true, text_style: 'caption4' }],
    ['SearchViewComponent', { hint_label: '' }, { left_margin: 16, empty_status_image_size: 88 }],
    ['CardBalanceComponent', { card_title: '' }, { is_blocked: undefined, tags: undefined }],
    [
      'TextAmountInputComponent',
      { form_id: 'f', amount_attributes: { amount_input_validator: {} } },
      { amount_attributes: { amount_input_validator: { max_amount: 10, min_amount: 1, multiple_amount: 0 } } },
    ],
  ])('%s with the attributes %j has the usual others', (type, given, expected) => {
    expect(read(type, given)).toMatchObject({ attributes: expected })
  })

  test.each([
    ['ImageContainerComponent', { image_width: 120.5 }, 'image_width: expected an integer, received a number'],
    ['ButtonComponent', { text: 3 }, 'text: expected a string, received a number'],
    ['ButtonComponent', { is_form_type: 'true' }, 'is_form_type: expected a boolean, received a string'],
    ['ChipGroupComponent', { chips: [{ text: 'a', value: null }] }, 'chips: [0]: ChipItem.value: expected a value'],
    ['CardBalanceComponent', { card_title: '', tags: ['a', 1] }, 'tags: [1]: expected a string, received a number'],
    [
      'SwitchCellComponent',
      { form_id: 'f', options: { true: 'si' } },
      'options: SwitchCellValue.false: expected a string',
    ],
    [
      'ContainerComponent',
      { background_shape: { height: 1, color: '' } },
      'background_shape: ContainerBackgroundShape.type: A value must be provided. Supported values: curved',
    ],
  ])('%s refuses %j', (type, attributes, message) => {
    expect(() => read(type, attributes)).toThrow(`${type}Attributes.${message}`)
  })

  test.each([
    [{ id: 'a', type: 'buttoncomponent' }, 'buttoncomponent'],
    [{ id: 'a' }, 'null'],
    [{ id: 'a', type: 'ScreenshotComponent', content: [] }, 'null'],
  ])('of no known type fails the page that holds it: %j', (unknown, type) => {
    const deep = { type: 'ScreenshotComponent', id: 's', content: unknown }
    const page = { type: 'ContainerComponent', id: 'p', style, attributes: {}, content: [...content, deep] }
    expect(() => ComponentConfig.parse(page)).toThrow(
      expect.objectContaining({
        constructor: JsonUnionError,
        key: 'type',
        className: 'ComponentConfig',
        message: `Invalid union type "${type}"!`,
      }),
    )
  })

  test('equals another read from equal JSON, but for a loading one', () => {
    const page = (title_text: string) =>
      read('ContainerComponent', {}, { content: [{ type: 'CellComponent', id: 'c', attributes: { title_text } }] })
    expect(page('a').equals(page('a'))).toBe(true)
    expect(page('a').equals(page('b'))).toBe(false)
    expect(read('GridContainerComponent', {}).equals(read('DividerComponent', {}))).toBe(false)
    const loading = read('LoadingComponent', {})
    expect(loading.equals(read('LoadingComponent', {}))).toBe(false)
    expect(loading.equals(loading.with({}))).toBe(true)
  })
})

test('A list that may be absent stays absent in a modal, and is empty in a component', () => {
  expect(ContainerModal.parse({ content }).events).toBeUndefined()
  expect(ComponentConfig.parse({ type: 'SpacingComponent', id: 'a' })).toMatchObject({ events: [] })
  expect(read('ContainerComponent', {})).toMatchObject({ footer: undefined, modals: undefined, events: [] })
})
