import { designIconByName } from '../../../design-system/icons/design-icon'
import type { IconName } from '../../../design-system/icons/icon-names'

/** The backend sends either the name of an icon of the design system or the URL of an image. */
export const optionImage = (nameOrUrl: string): { readonly icon?: IconName; readonly imageUrl?: string } =>
  designIconByName(nameOrUrl) ? { icon: nameOrUrl as IconName } : { imageUrl: nameOrUrl } // an icon has this name
