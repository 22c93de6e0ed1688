import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { formatIsoDay, parseIsoDay } from '../../../design-system/dates/iso-date'
import { useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { GoalPocketsModuleCopies } from '../copies'
import { events } from '../events'
import { type Goal, isGoalAmount, noGoal } from '../form/goal'
import { GoalForm } from '../form/goal-form'
import { defaultImage } from '../pocket-images'
import { type Pocket, PocketAdditionalData } from '../records'
import { usePocket } from '../selected-pocket'
import styles from './edit-goal-screen.module.css'
import { useSavePocket } from './save-pocket'

export default function EditGoalScreen({ input }: { input: Pocket }) {
  const copy = useCopy(GoalPocketsModuleCopies)
  const { pocket } = usePocket(input)
  const [changes, setChanges] = useState<Partial<Goal>>({})
  const saved = goalOf(pocket)
  const goal = { ...saved, ...changes }
  useTrackView(events.goalViewed)
  const isChanged = goal.amount !== saved.amount || goal.date !== saved.date

  const save = useSavePocket(pocket, copy.errorGenericSubtitle, async ({ amount, date }: Goal, current) => {
    const { name = '', imageId = defaultImage } = current.additionalData ?? {}
    return { amount, additionalData: new PocketAdditionalData({ name, imageId, dateEnd: date || undefined }) }
  })

  return (
    <Screen
      title={copy.editTitle}
      subtitle={copy.editSubTitle}
      submitting={save.isRunning}
      footer={
        <>
          <DsButton
            disabled={!isChanged || goal.date === '' || !isGoalAmount(goal.amount)}
            onPress={() => save.run(goal)}
          >
            {copy.editButton}
          </DsButton>
          <DsButton variant="label" onPress={() => save.run(noGoal)}>
            {copy.deleteButton}
          </DsButton>
        </>
      }
    >
      <h2 className={styles.title}>{copy.headLineAmount}</h2>
      <GoalForm
        key={saved.amount} // resets the text field if a refetch returns another goal
        dateRequired
        goal={goal}
        onChange={change => setChanges({ ...changes, ...change })}
      />
    </Screen>
  )
}

function goalOf({ amount, additionalData }: Pocket): Goal {
  const end = parseIsoDay(additionalData?.dateEnd)
  return { amount, date: end ? formatIsoDay(end) : '' }
}
