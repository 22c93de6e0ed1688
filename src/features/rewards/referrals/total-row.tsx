import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'

/** Shows the total cashback that the user has earned by inviting friends. */
export const TotalRow = ({ label, total }: { label: string; total: string | undefined }) => (
  <ListItem
    skeleton={!total}
    divider={false}
    paddingInline="0px"
    value={
      <ListItemText font="var(--text20Regular)" color="var(--fixedBrand)">
        {total}
      </ListItemText>
    }
  >
    <ListItemText font="var(--text14Bold)">{label}</ListItemText>
  </ListItem>
)
