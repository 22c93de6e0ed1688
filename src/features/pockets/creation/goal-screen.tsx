import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { track } from '../../../host-bridge/tracking'
import { formatDecimal } from '../../../records'
import { usePage, useTrackView } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { GoalPocketsModuleCopies } from '../copies'
import { events } from '../events'
import { isGoalAmount, noGoal } from '../form/goal'
import { GoalForm } from '../form/goal-form'
import { openCreationPage } from './creation-flow'

export default function GoalScreen() {
  const copy = useCopy(GoalPocketsModuleCopies)
  const { page } = usePage()
  const [goal, setGoal] = useState(noGoal)
  useTrackView(events.goalViewed)

  const withGoal = () => {
    track(events.goalAction, {
      ACTION: 'CONTINUE_WITH_GOAL',
      GOAL_SELECTION: formatDecimal(goal.amount),
      DATE_SELECTION: goal.date,
    })
    openCreationPage(page, goal)
  }
  const withoutGoal = () => {
    track(events.goalAction, { ACTION: 'CONTINUE_WITHOUT_GOAL', GOAL_SELECTION: '', DATE_SELECTION: '' })
    openCreationPage(page, noGoal)
  }

  return (
    <Screen
      title={copy.title}
      step={2}
      steps={4}
      trailing={<DsIcon name="notification" size={24} />}
      footer={
        <>
          <DsButton disabled={!isGoalAmount(goal.amount)} onPress={withGoal}>
            {copy.continueButton}
          </DsButton>
          <DsButton variant="label" onPress={withoutGoal}>
            {copy.continueWithoutGoal}
          </DsButton>
        </>
      }
    >
      <GoalForm goal={goal} onChange={change => setGoal({ ...goal, ...change })} />
    </Screen>
  )
}
