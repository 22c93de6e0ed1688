import type { ListItemSize } from '../../../design-system/list-item/list-item'
import type { SduiColor } from '../tokens/sdui-color'
import type { SduiTextStyle } from '../tokens/sdui-text-style'

export interface TextCellStyle {
  readonly size: ListItemSize
  readonly header: { readonly style: SduiTextStyle; readonly color: SduiColor }
  readonly upperCase?: boolean
  readonly centered?: boolean
  /** Style of the trailing text. */
  readonly right: { readonly style: SduiTextStyle; readonly color: SduiColor }
  readonly icon: SduiColor
}

const twoLines: TextCellStyle = {
  size: 'regular',
  header: { style: 'caption1', color: 'grayContentA' },
  right: { style: 'caption4', color: 'grayContentB' },
  icon: 'grayContentA',
}
const regular: TextCellStyle = { ...twoLines, header: { style: 'caption2', color: 'grayContentA' } }
const centered: TextCellStyle = { ...regular, centered: true }

export const textCellStyles: Readonly<Record<string, TextCellStyle>> = {
  twoLinesLeftIconTwoLabels: twoLines,
  twoLinesLeftIconOneLabel: twoLines,
  personalBanker: { ...twoLines, size: 'large', header: { style: 'body1', color: 'grayContentA' }, icon: 'brandB' },
  regularStyle: regular,
  centerTextStyle: centered,
  spacingCenterTextStyle: { ...centered, size: 'large' },
  tertiaryCaptionLargeLeftIconDark: {
    ...twoLines,
    size: 'large',
    header: { style: 'caption4', color: 'grayContentB' },
  },
  smallDarkGray: {
    ...twoLines,
    size: 'small',
    header: { style: 'caption3', color: 'grayContentB' },
    upperCase: true,
    icon: 'grayContentB',
  },
}
