import { nested, record, string } from '../../records'
import { CellComponent } from '../components/cell/cell-component'
import { ChipGroupComponent } from '../components/chip-group/chip-group-component'
import { SearchViewComponent } from '../components/search-view/search-view-component'
import { descendants } from '../engine/component'
import type { SduiFormState } from '../engine/sdui-form-state'
import type { Handler, SduiPageController } from '../engine/sdui-page-controller'
import type { FieldAttributes } from '../engine/use-form-field'
import type { ComponentConfig } from '../page/component-config'

export class FilterData extends record('FilterData', { type: string, filter: string }) {}

export class FilterAction extends record('FilterAction', { data: nested(FilterData) }) {
  pressHandler({ view }: SduiPageController): Handler {
    return () => void view.setState({ filter: [this.data.filter] })
  }

  runInForm({ sdui }: SduiFormState) {
    return this.pressHandler(sdui)()
  }
}

/** Keeps the list rows whose title contains one of the `filter` texts, and components with inputs. */
export function filterComponents(components: readonly ComponentConfig[], filter: readonly string[]) {
  const texts = filter.map(normalizeText)
  return components.filter((component, index) => {
    if (index === 0 || texts.length === 0) return true
    if (!(component instanceof CellComponent)) return [...descendants(component)].some(isInputOrFilter)
    return texts.some(text => getTitle(component).includes(text))
  })
}

const getTitle = ({ attributes: { title_text, header_text, subtitle_text } }: CellComponent) =>
  normalizeText(title_text || header_text || subtitle_text || '')

/** Removes accents and converts to lower case, so that a search for "bogota" finds "Bogotá". */
export const normalizeText = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

const isInputOrFilter = (component: ComponentConfig) =>
  component instanceof ChipGroupComponent ||
  component instanceof SearchViewComponent ||
  Boolean(getAttributes(component).form_id)

/** Returns true if the page contains inputs other than list rows and chips. */
export const isForm = (components: readonly ComponentConfig[]) =>
  components
    .flatMap(component => [...descendants(component)])
    .some(
      component =>
        !(component instanceof CellComponent || component instanceof ChipGroupComponent) &&
        getAttributes(component).is_required !== undefined,
    )

const getAttributes = (component: ComponentConfig) =>
  (('attributes' in component && component.attributes) || {}) as FieldAttributes
