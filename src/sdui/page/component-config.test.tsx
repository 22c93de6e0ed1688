import { describe, expect, test } from 'vitest'
import { type AnyRecord, JsonUnionError } from '../../records'
import { ContainerModal } from '../engine/container-modal'
import { ComponentConfig } from './component-config'

type Json = Record<string, unknown>
const style = { name: 'someStyle' }
const content = [{ type: 'FirebaseComponent', id: 'child' }]
const click = { action: { type: 'open-PDF', data: 'https://a.co/1.pdf' } }

/** Each component type with its required fields, and with examples of optional ones. */
const samples: Record<keyof typeof ComponentConfig.variants, { required: Json; optional?: Json }> = {
  ContainerComponent: {
    required: { style, attributes: {}, content },
    optional: {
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
    required: { style, attributes: {}, content, collapsable_content: content },
    optional: { attributes: { collapsable_background_color: 'grayContentE' } },
  },
  PromotionComponent: { required: { style, attributes: {} }, optional: { attributes: { show_progress: true } } },
  BannerComponent: {
    required: {
      style,
      attributes: { animated_transition: false, action_text: 'Ver', use_full_width: true },
    },
    optional: { attributes: { background_color: 'brandA', background_image_url: 'https://a.co/1.png' } },
  },
  NoveltyBannerComponent: {
    required: { attributes: { tag_text: 'Nuevo', title: 'Bolsillos', subtitle: 'Ahorra' } },
    optional: { attributes: { background_color: 'brandA' } },
  },
  ProgressCarouselComponent: { required: { style, content }, optional: { attributes: { transition_time: 2.5 } } },
  ToolbarComponent: {
    required: { style },
    optional: {
      attributes: { title: 'Tu cuenta', support_quillmore_on_back_pressed: true },
      actions: content,
      content,
    },
  },
  TextCellComponent: {
    required: { style, attributes: {} },
    optional: {
      attributes: { middle_text: 'Saldo', right_middle_text_style: 'caption1', start_icon_size_mode: 'big' },
    },
  },
  ImageComponent: {
    required: { attributes: {} },
    optional: { style, attributes: { image_id: 'ZELPY-CARD', width: 120 } },
  },
  SpacingComponent: { required: {}, optional: { style, attributes: { height: 12 } } },
  ListHeadingComponent: {
    required: { attributes: { title: 'Movimientos' } },
    optional: { style, attributes: { button_text: 'Ver todos' } },
  },
  GridContainerComponent: {
    required: { attributes: {}, content },
    optional: { attributes: { columns: 3, aspect_ratio: 1.2 } },
  },
  HorizontalScrollContainerComponent: {
    required: { style, attributes: {}, content },
    optional: { attributes: { shadow_color: 'grayContentE' } },
  },
  ButtonCellComponent: {
    required: { style, attributes: { header_text: 'Paga', button_text: 'Pagar' } },
    optional: { attributes: { header_text_color: 'brandB', bottom_text: 'Hoy' } },
  },
  CardBalanceComponent: {
    required: { style, attributes: { card_title: 'Tarjeta' } },
    optional: { attributes: { tags: ['a', 'b'], is_blocked: true, image_size: 'image_with_text' } },
  },
  CellComponent: {
    required: { attributes: {} },
    optional: {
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
  CellActionComponent: { required: { attributes: {} }, optional: { attributes: { right_icon_size: 20 } } },
  ImageContainerComponent: {
    required: { style, attributes: { image_width: 64, image_height: 48 }, content },
    optional: { attributes: { image_url: 'https://a.co/1.png' } },
  },
  VerticalProgressBarComponent: {
    required: { attributes: {}, content },
    optional: { attributes: { percentage: 42.7 } },
  },
  ProgressWheelComponent: {
    required: { attributes: { percentage: 42.7 }, content },
    optional: { attributes: { wheel_left_type_attrs: { medium_text: 'de $100', last_text_align: 'right' } } },
  },
  ToolbarActionComponent: {
    required: { style, attributes: {} },
    optional: { attributes: { image_url: 'https://a.co/1.png', background_color: 'brandA' } },
  },
  PrimaryQuickActionComponent: {
    required: { style, attributes: { text: 'Pagar', direction_mode: 'vertical' } },
    optional: { attributes: { image_url: 'pay', image_type: 'avatar', show_indicator: true } },
  },
  FlexibleButtonComponent: {
    required: { style, attributes: { text: 'Pagar' } },
    optional: { attributes: { icon: 'pay', icon_position: 'START', button_size: 'xsmall', text_style: 'caption1' } },
  },
  PickerCellComponent: {
    required: { attributes: { form_id: 'f' } },
    optional: {
      attributes: { picker_list: [{ text: 'Uno', value: '1', event: click }], subtitle_picker_modal: 'Elige' },
    },
  },
  SwitchCellComponent: {
    required: { attributes: { form_id: 'f' } },
    optional: { attributes: { options: { true: 'si', false: 'no' }, toggled: true } },
  },
  RadioGroupComponent: {
    required: { attributes: { form_id: 'f' } },
    optional: {
      attributes: { options: [{ text: 'Uno', value: '1', checked: true, events: [] }], is_right_text: false },
    },
  },
  FormContainerComponent: {
    required: { attributes: {}, content },
    optional: { footer: content, toolbar: { type: 'ToolbarComponent', id: 't', style } },
  },
  LoadingComponent: {
    required: { attributes: {} },
    optional: { attributes: { description_attributes: { description: 'Ya' } } },
  },
  NotificationComponent: {
    required: { attributes: { primary_text: 'Listo', notification_type: 'success' } },
    optional: { attributes: { use_html_primary_text: true, end_image_size: 24 } },
  },
  SpacerComponent: { required: { attributes: {} }, optional: { attributes: { flex: 3 } } },
  TextAmountInputComponent: {
    required: { attributes: { form_id: 'f' } },
    optional: {
      attributes: {
        sub_type: 'amount',
        text_attributes: { input_text_type: 'number', text_input_validator: { regex: '^[0-9]+$' } },
        amount_attributes: { amount_input_validator: { max_amount: 500.5, multiple_error_message: 'De 10 en 10' } },
        email_attributes: { email_input_validator: { max_length: 50 } },
      },
    },
  },
  ButtonComponent: {
    required: { attributes: {} },
    optional: { attributes: { disabled_background_color: 'grayContentE' } },
  },
  CheckboxComponent: { required: { attributes: { form_id: 'f' } }, optional: { attributes: { is_checked: true } } },
  ChipGroupComponent: {
    required: { attributes: {} },
    optional: {
      attributes: {
        chips: [
          { text: 'Tres', value: 3, gradient: 'gradientPay' },
          { text: 'Más', value: [null] },
        ],
      },
    },
  },
  SearchViewComponent: { required: { attributes: { hint_label: 'Busca' } }, optional: { options: content } },
  FirebaseComponent: { required: {} },
  DoubleButtonComponent: {
    required: { attributes: { form_id: 'f', buttons: [{ text: 'Sí', event: click }] } },
    optional: { attributes: { buttons: [{ text: 'Sí', event: click, eventInfo: { type: 'show' } }] } },
  },
  ScreenshotComponent: { required: { content: { type: 'FirebaseComponent', id: 'child' } } },
  LabelComponent: {
    required: { attributes: { text: 'Total', value: '$10' } },
    optional: {
      attributes: { orientation: 'vertical', value_bold_color: 'brandB', label_footer_cell: { left_icon: 'ok' } },
    },
  },
  PromotionBannerComponent: {
    required: { attributes: {}, content },
    optional: { attributes: { title_style: 'caption1' } },
  },
  HorizontalCardInfoContainerComponent: {
    required: { attributes: { cell_component_attributes: {} } },
    optional: {
      attributes: {
        image_component_attributes: { width: 64 },
        cell_component_attributes: { use_middle_html_text: true },
        corner_radius: 4,
      },
    },
  },
  DividerComponent: { required: { attributes: {} }, optional: { attributes: { is_vertical: true, thickness: 0.5 } } },
}
const attributesOf = (json: Json = {}) => (json.attributes ?? {}) as Json // objects in the table above
const named = Object.entries(samples).map(([type, { required, optional = {} }]) => ({
  type,
  minimal: { type, id: 'a', ...required } as Json,
  complete: {
    type,
    id: 'a',
    ...required,
    ...optional,
    attributes: { ...attributesOf(required), ...attributesOf(optional) },
  } as Json,
}))

describe.each(named)('$type', ({ type, minimal, complete }) => {
  test('is parsed with all required fields, and rejected without one of them', () => {
    const component = ComponentConfig.parse(minimal)
    for (const key of Object.keys(minimal).filter(key => key !== 'type'))
      expect(() => ComponentConfig.parse({ ...minimal, [key]: null }), key).toThrow(`${type}.${key}: expected`)
    for (const key of Object.keys(attributesOf(minimal)))
      expect(
        () => ComponentConfig.parse({ ...minimal, attributes: { ...attributesOf(minimal), [key]: undefined } }),
        key,
      ).toThrow(`${type}.attributes: ${type}Attributes.${key}: expected`)
    expect(component).toBeInstanceOf(ComponentConfig.variants[type as keyof typeof samples]) // the table contains all types
  })

  test('treats null like a missing field', () => {
    const nulls = (record: AnyRecord) => Object.fromEntries(Object.keys(record.toJSON()).map(key => [key, null]))
    const bare = ComponentConfig.parse(minimal)
    const withNulls = { ...nulls(bare), ...minimal }
    if ('attributes' in bare && bare.attributes)
      withNulls.attributes = { ...nulls(bare.attributes), ...attributesOf(minimal) }
    expect(ComponentConfig.parse(withNulls).toJSON()).toEqual(bare.toJSON())
  })

  test('is serialized without losing a field', () => {
    const component = ComponentConfig.parse(complete)
    const { attributes, ...others } = complete
    const written = JSON.parse(JSON.stringify(ComponentConfig.serialize(component)))
    expect(written).toMatchObject(others)
    expect(written.attributes ?? {}).toMatchObject(attributes as Json)
  })
})

const parse = (type: string, attributes: Json, others: Json = {}) =>
  ComponentConfig.parse({ type, id: 'a', style, content: [], ...others, attributes })

describe('component', () => {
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
    // Values that only a later version of the backend sends.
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
  ])('%s with the attributes %j has default values for others', (type, attributes, expected) => {
    expect(parse(type, attributes)).toMatchObject({ attributes: expected })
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
  ])('%s rejects the attributes %j with the reason', (type, attributes, message) => {
    expect(() => parse(type, attributes)).toThrow(`${type}Attributes.${message}`)
  })

  test.each([
    [{ id: 'a', type: 'buttoncomponent' }, 'buttoncomponent'],
    [{ id: 'a' }, 'null'],
    [{ id: 'a', type: 'ScreenshotComponent', content: [] }, 'null'],
  ])('%j with an unknown type makes the whole page invalid', (unknown, type) => {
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

  test('equals another one parsed from equal JSON, except LoadingComponent', () => {
    const page = (title_text: string) =>
      parse('ContainerComponent', {}, { content: [{ type: 'CellComponent', id: 'c', attributes: { title_text } }] })
    expect(page('a').equals(page('a'))).toBe(true)
    expect(page('a').equals(page('b'))).toBe(false)
    expect(parse('GridContainerComponent', {}).equals(parse('DividerComponent', {}))).toBe(false)
    const loading = parse('LoadingComponent', {})
    expect(loading.equals(parse('LoadingComponent', {}))).toBe(false)
    expect(loading.equals(loading.with({}))).toBe(true)
  })
})

test('missing events are undefined in a modal, and an empty list in a component', () => {
  expect(ContainerModal.parse({ content }).events).toBeUndefined()
  expect(ComponentConfig.parse({ type: 'SpacingComponent', id: 'a' })).toMatchObject({ events: [] })
  expect(parse('ContainerComponent', {})).toMatchObject({ footer: undefined, modals: undefined, events: [] })
})
