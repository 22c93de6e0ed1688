import { designIconByName } from '../../../design-system/icons/design-icon'
import type { IconName } from '../../../design-system/icons/icon-names'

/** Returns the image of a redeem option. The backend sends either the name of a design system icon or the URL of an image. */
export const optionImage = (nameOrUrl: string): { readonly icon?: IconName; readonly imageUrl?: string } =>
  designIconByName(nameOrUrl) ? { icon: nameOrUrl as IconName } : { imageUrl: nameOrUrl } // an icon with this name exists
