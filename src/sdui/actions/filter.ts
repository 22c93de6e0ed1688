import { nested, record, string } from '../../records'
import type { ComponentConfig } from '../component-config'
import { CellComponent } from '../components/cell/cell-component'
import { ChipGroupComponent } from '../components/chip-group/chip-group-component'
import { descendants } from '../components/component'
import { SearchViewComponent } from '../components/search-view/search-view-component'
import type { SduiFormState } from '../forms/sdui-form-state'
import type { FieldAttributes } from '../forms/use-form-field'
import type { Handler, SduiPageController } from '../page/sdui-page-controller'

export class FilterData extends record('FilterData', { type: string, filter: string }) {}

export class FilterAction extends record('FilterAction', { data: nested(FilterData) }) {
  pressed({ view }: SduiPageController): Handler {
    return () => void view.setState({ filter: [this.data.filter] })
  }

  runInForm({ sdui }: SduiFormState) {
    return this.pressed(sdui)()
  }
}

/** Leaves the first component, the cells whose title has one of the texts, and what belongs to a form or is chosen from. */
export function filtered(components: readonly ComponentConfig[], filter: readonly string[]) {
  const texts = filter.map(plain)
  return components.filter((component, place) => {
    if (place === 0 || texts.length === 0) return true
    if (!(component instanceof CellComponent)) return [...descendants(component)].some(isControl)
    return texts.some(text => titleOf(component).includes(text))
  })
}

const titleOf = ({ attributes: { title_text, header_text, subtitle_text } }: CellComponent) =>
  plain(title_text || header_text || subtitle_text || '')

/** What is compared in a search. Who types in a hurry leaves out capitals and accents. */
export const plain = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

const isControl = (component: ComponentConfig) =>
  component instanceof ChipGroupComponent ||
  component instanceof SearchViewComponent ||
  Boolean(attributesOf(component).form_id)

/** Cells and chips are there to be filtered by. Among other inputs, chips are one of a form's questions. */
export const isForm = (components: readonly ComponentConfig[]) =>
  components
    .flatMap(component => [...descendants(component)])
    .some(
      component =>
        !(component instanceof CellComponent || component instanceof ChipGroupComponent) &&
        attributesOf(component).is_required !== undefined,
    )

/** What the fields of forms have. Some components are allowed to come without attributes. */
const attributesOf = (component: ComponentConfig) =>
  (('attributes' in component && component.attributes) || {}) as FieldAttributes
