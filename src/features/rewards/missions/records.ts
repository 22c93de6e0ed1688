import { array, boolean, decoration, enumeration, nested, numericId, picklist, record, string } from '../../../records'
import { colorsConfig } from '../records'

export class ColoredTextModel extends record('ColoredTextModel', {
  text: string,
  textColor: decoration.from('text_color'),
}) {}

export class Tag extends record('Tag', {
  text: string,
  textColor: decoration.from('text_color'),
  backgroundColor: decoration.from('background_color'),
}) {}

class MissionCardButton extends record('MissionCardButton', {
  text: string,
  textColor: decoration.from('text_color'),
  backgroundColor: decoration.from('background_color'),
  borderColor: string.from('border_color').optional(),
}) {}

/** A mission in the carousel of the home page. */
export class MissionCard extends record('MissionCard', {
  id: numericId,
  backgroundColor: decoration.from('background_color'),
  title: nested(ColoredTextModel),
  /** True if the card only says that there are no missions. */
  isEmptyState: boolean.from('is_empty_state'),
  imageUrl: string.from('image_url').optional(),
  description: nested(ColoredTextModel).optional(),
  button: nested(MissionCardButton).optional(),
  borderColor: string.from('border_color').optional(),
  lockIconUrl: string.from('lock_icon_url').optional(),
  tag: nested(Tag).optional(),
}) {}

export class MissionsCarouselResponse extends record('MissionsCarouselResponse', {
  title: string.from('missions_carousel_title'),
  missions: array(nested(MissionCard)),
  seeMoreText: string.from('see_more_text').optional(),
}) {}

class MissionSectionTitle extends record('MissionSectionTitle', {
  firstLineText: string.from('first_line_text'),
  firstLineTextColor: decoration.from('first_line_text_color'),
  secondLineText: string.from('second_line_text').optional(),
  secondLineTextColor: string.from('second_line_text_color').optional(),
  iconUrl: string.from('icon_url').optional(),
}) {}

class MissionStep extends record('MissionStep', {
  text: string,
  textColor: decoration.from('text_color'),
  iconUrl: string.from('icon_url').optional(),
}) {}

/** A section of the details page. The texts may contain HTML tags such as `<b>`. */
export class MissionContentSection extends record('MissionContentSection', {
  title: nested(MissionSectionTitle).optional(),
  description: string.optional(),
  steps: array(nested(MissionStep)).optional(),
  footer: string.optional(),
}) {}

export const MissionButtonAction = enumeration('MissionButtonAction', {
  close: 'close',
  missionAccepted: 'missionAccepted',
  disabled: 'disabled',
})

class MissionDetailButton extends record('MissionDetailButton', {
  text: string,
  action: picklist(MissionButtonAction.fallback('close')).default('close'),
}) {}

/** The details of a mission. */
export class MissionsBanner extends record('MissionsBanner', {
  imageUrl: decoration.from('image_url'),
  content: array(nested(MissionContentSection)),
  tag: nested(Tag).optional(),
  button: nested(MissionDetailButton).optional(),
}) {}

class MissionsTab extends record('MissionsTab', { title: string.from('title_tab'), id: string.from('tab_id') }) {}

export class MissionsTabsResponse extends record('MissionsTabsResponse', {
  title: string,
  tabs: array(nested(MissionsTab)).from('content_tabs'),
}) {}

export class MissionListItem extends record('MissionListItem', {
  id: numericId,
  title: string,
  logo: decoration,
  iconArrow: decoration.from('icon_arrow'),
  description: string,
  style: colorsConfig,
}) {}

export class MissionsPageResponse extends record('MissionsPageResponse', {
  content: array(nested(MissionListItem)),
  last: boolean.default(false),
}) {}
