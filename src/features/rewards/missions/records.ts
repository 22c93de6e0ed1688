import { enumeration, flag, idNumber, list, nested, oneOf, record, text } from '../../../records'
import { ColorsConfigModel } from '../records'

/** Colours are names of colour tokens here. */
export class ColoredTextModel extends record('ColoredTextModel', { text, textColor: text.from('text_color') }) {}

export class Tag extends record('Tag', {
  text,
  textColor: text.from('text_color'),
  backgroundColor: text.from('background_color'),
}) {}

class MissionCardButton extends record('MissionCardButton', {
  text,
  textColor: text.from('text_color'),
  backgroundColor: text.from('background_color'),
  borderColor: text.from('border_color').optional(),
}) {}

/** A mission in the carousel of the home. */
export class MissionCard extends record('MissionCard', {
  id: idNumber,
  backgroundColor: text.from('background_color'),
  title: nested(ColoredTextModel),
  /** Says only that there is none. */
  isEmptyState: flag.from('is_empty_state'),
  imageUrl: text.from('image_url').optional(),
  description: nested(ColoredTextModel).optional(),
  button: nested(MissionCardButton).optional(),
  borderColor: text.from('border_color').optional(),
  lockIconUrl: text.from('lock_icon_url').optional(),
  tag: nested(Tag).optional(),
}) {}

export class MissionsCarouselResponse extends record('MissionsCarouselResponse', {
  title: text.from('missions_carousel_title'),
  missions: list(nested(MissionCard)),
  seeMoreText: text.from('see_more_text').optional(),
}) {}

class MissionSectionTitle extends record('MissionSectionTitle', {
  firstLineText: text.from('first_line_text'),
  firstLineTextColor: text.from('first_line_text_color'),
  secondLineText: text.from('second_line_text').optional(),
  secondLineTextColor: text.from('second_line_text_color').optional(),
  iconUrl: text.from('icon_url').optional(),
}) {}

class MissionStep extends record('MissionStep', {
  text,
  textColor: text.from('text_color'),
  iconUrl: text.from('icon_url').optional(),
}) {}

/** Its texts may carry markup. */
export class MissionContentSection extends record('MissionContentSection', {
  title: nested(MissionSectionTitle).optional(),
  description: text.optional(),
  steps: list(nested(MissionStep)).optional(),
  footer: text.optional(),
}) {}

export const MissionButtonAction = enumeration('MissionButtonAction', {
  close: 'close',
  missionAccepted: 'missionAccepted',
  disabled: 'disabled',
})

class MissionDetailButton extends record('MissionDetailButton', {
  text,
  action: oneOf(MissionButtonAction.readOr('close')).or('close'),
}) {}

/** All about one mission. */
export class MissionsBanner extends record('MissionsBanner', {
  imageUrl: text.from('image_url'),
  content: list(nested(MissionContentSection)),
  tag: nested(Tag).optional(),
  button: nested(MissionDetailButton).optional(),
}) {}

class MissionsTab extends record('MissionsTab', { title: text.from('title_tab'), id: text.from('tab_id') }) {}

export class MissionsTabsResponse extends record('MissionsTabsResponse', {
  title: text,
  tabs: list(nested(MissionsTab)).from('content_tabs'),
}) {}

/** A mission in a tab of all missions. */
export class MissionListItem extends record('MissionListItem', {
  id: idNumber,
  title: text,
  logo: text,
  iconArrow: text.from('icon_arrow'),
  description: text,
  style: nested(ColorsConfigModel),
}) {}

export class MissionsPageResponse extends record('MissionsPageResponse', {
  content: list(nested(MissionListItem)),
  last: flag.or(false),
}) {}
