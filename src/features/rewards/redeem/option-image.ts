import { designIconByName } from '../../../design-system/icons/design-icon'
import type { IconName } from '../../../design-system/icons/icon-names'

/** The backend names an icon of the design system, or gives the address of a picture. */
export const optionImage = (name: string): { readonly icon?: IconName; readonly imageUrl?: string } =>
  designIconByName(name) ? { icon: name as IconName } : { imageUrl: name } // there is an icon of that name
