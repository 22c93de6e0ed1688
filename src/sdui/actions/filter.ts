import { nested, record, text } from '../../records'
import { CellComponent } from '../components/cell/cell-component'
import type { Handler, SduiPageController } from '../page/sdui-page-controller'

export class FilterData extends record('FilterData', { type: text, filter: text }) {}

export class FilterAction extends record('FilterAction', { data: nested(FilterData) }) {
  pressed(page: SduiPageController): Handler {
    return () => filterPage(page, this.data.filter)
  }
}

/** Leaves the page's first component, and the cells whose title has the text. */
export function filterPage(page: SduiPageController, filter: string) {
  const [first, ...others] = page.components
  if (!first) return undefined
  const text = filter.toLowerCase()
  page.view.setState({
    filtered: [first, ...others.filter(other => other instanceof CellComponent && titleOf(other).includes(text))],
  })
  return undefined
}

const titleOf = ({ attributes: { title_text, header_text, subtitle_text } }: CellComponent) =>
  (title_text ?? header_text ?? subtitle_text ?? '').toLowerCase()
