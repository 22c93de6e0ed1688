import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'

/** What the user has earned by all friends. Without it, or while it is empty, the row is still loading. */
export const TotalRow = ({ label, total }: { label: string; total: string | undefined }) => (
  <ListItem
    skeleton={!total}
    divider={false}
    paddingInline="0px"
    trailing={
      <ListItemText font="var(--text20Regular)" color="var(--fixedBrand)">
        {total}
      </ListItemText>
    }
  >
    <ListItemText font="var(--text14Bold)">{label}</ListItemText>
  </ListItem>
)
