import { designIconByName } from '../../../design-system/icons/design-icon'
import type { IconName } from '../../../design-system/icons/icon-names'

/** Accepts the name of an icon or the URL of an image. */
export const optionImage = (nameOrUrl: string): { readonly icon?: IconName; readonly imageUrl?: string } =>
  designIconByName(nameOrUrl) ? { icon: nameOrUrl as IconName } : { imageUrl: nameOrUrl } // an icon with this name exists
