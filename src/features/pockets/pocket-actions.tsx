import type { CopyTexts } from '../../copies/define-copies'
import { DsIcon } from '../../design-system/icons/ds-icon'
import type { IconName } from '../../design-system/icons/icon-names'
import { type PressHandler, usePress } from '../../design-system/press/use-press'
import { showErrorAlert, withLoadingIndicator } from '../../host-bridge/alerts'
import { send } from '../../host-bridge/backend-request'
import { awaitWhilePageOpen } from '../../screen-kit/mutations/response-guard'
import { usePage } from '../../screen-kit/navigation/use-page'
import type { PocketsDetailModuleCopies } from './copies'
import styles from './pocket-actions.module.css'
import { type Pocket, PocketTopUpArgs, PocketWithdrawArgs } from './records'
import { balances, loadFirstAccountCode } from './requests'

interface Props {
  pocket: Pocket
  copy: CopyTexts<typeof PocketsDetailModuleCopies>
}

export function PocketActions({ pocket, copy }: Props) {
  const { page } = usePage()
  /** Returns a press handler that loads the data of a page, then opens the page. */
  const loadThenOpen = (load: () => Promise<() => void>) => async () => {
    const showError = () => void showErrorAlert(copy.errorBalance)
    const openPage = await awaitWhilePageOpen(
      page,
      withLoadingIndicator(load).catch(() => showError),
    )
    openPage()
  }

  const topUp = loadThenOpen(async () => {
    const [{ availableBalance }, accountCode] = await Promise.all([send(balances()), loadFirstAccountCode()])
    const argument = new PocketTopUpArgs({ pocket, balance: availableBalance, accountCode })
    return () => page.open('pockets/recharge_pockets', { argument, transition: 'right' })
  })
  const withdraw = loadThenOpen(async () => {
    const accountCode = await loadFirstAccountCode()
    const argument = new PocketWithdrawArgs({ pocket, balance: pocket.balance ?? 0, accountCode })
    return () => page.open('pockets/withdrawal', { argument, transition: 'right' })
  })

  return (
    <div className={styles.actions}>
      <Action icon="arrowDown" text={copy.rechargePocket} onPress={topUp} />
      <Action icon="arrowUp" text={copy.withdrawPocket} onPress={withdraw} />
      <Action
        icon="settings"
        text={copy.pocketSettings}
        onPress={() => page.open('pockets/settings', { transition: 'right' })}
      />
    </div>
  )
}

const Action = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: PressHandler }) => (
  <button type="button" onClick={usePress(onPress)}>
    <DsIcon name={icon} size={24} />
    {text}
  </button>
)
