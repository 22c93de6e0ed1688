import { nested, record, text } from '../../records'
import type { ComponentConfig } from '../component-config'
import { CellComponent } from '../components/cell/cell-component'
import type { Handler, SduiPageController } from '../page/sdui-page-controller'

export class FilterData extends record('FilterData', { type: text, filter: text }) {}

export class FilterAction extends record('FilterAction', { data: nested(FilterData) }) {
  pressed({ view }: SduiPageController): Handler {
    return () => void view.setState({ filter: this.data.filter })
  }
}

/** Leaves the first component, and the cells whose title has the text. */
export function filtered(components: readonly ComponentConfig[], filter: string) {
  const text = filter.toLowerCase()
  return components.filter(
    (component, place) => place === 0 || (component instanceof CellComponent && titleOf(component).includes(text)),
  )
}

const titleOf = ({ attributes: { title_text, header_text, subtitle_text } }: CellComponent) =>
  (title_text ?? header_text ?? subtitle_text ?? '').toLowerCase()
