import { useState } from 'react'
import { useCopy } from '../../copies/use-copy'
import { DsCard } from '../../design-system/card/ds-card'
import { FeedbackView } from '../../design-system/feedback/feedback-view'
import { CachedUrlImage } from '../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../design-system/list-item/list-item'
import { SelectableListItem } from '../../design-system/list-item/selectable-list-item'
import { NotificationBanner } from '../../design-system/notification-banner/notification-banner'
import { ConfirmationSheet } from '../../design-system/sheet/confirmation-sheet'
import { SkeletonBox, SkeletonList } from '../../design-system/skeleton/skeleton'
import { openSupport } from '../../host-bridge/device'
import { AsyncView } from '../../screen-kit/async-view'
import { usePage, useTrackView } from '../../screen-kit/navigation/use-page'
import { Screen } from '../../screen-kit/screen/screen'
import { useBackendQuery } from '../../screen-kit/use-backend-query'
import { NotificationSettingsModuleCopies } from './copies'
import styles from './notification-settings-screen.module.css'
import type { NotificationOption, NotificationSettingsModel } from './records'
import { notificationSettings } from './requests'
import { useSavePreference } from './use-save-preference'

export default function NotificationSettingsScreen() {
  const copy = useCopy(NotificationSettingsModuleCopies)
  const { page } = usePage()

  return (
    <AsyncView
      query={useBackendQuery(notificationSettings())}
      renderError={retry => (
        <FeedbackView
          imageKey="ZELPY-CASHFLOW-FAILED"
          title={copy.errorTitle}
          subtitle={copy.errorSubtitle}
          retryLabel={copy.errorTryAgain}
          retry={retry}
          exitLabel={copy.errorContactSupport}
          exit={openSupport}
          onBack={() => page.exit()}
        />
      )}
    >
      {settings => <NotificationSettings settings={settings} />}
    </AsyncView>
  )
}

/** Lets the user select a notification option, and saves it after a confirmation. */
function NotificationSettings({ settings }: { settings: NotificationSettingsModel }) {
  const { title, options, disclaimer } = settings
  const selected = options.find(({ enabled }) => enabled)
  const [unconfirmedOption, setUnconfirmedOption] = useState<NotificationOption>()
  const modal = unconfirmedOption?.modal
  const preference = useSavePreference()
  useTrackView('ZELP_NOTIFICATIONS_SETTINGS_SCREEN_VIEWED')

  return (
    <Screen title={title}>
      <DsCard shadow="soft" padding={16}>
        {preference.isRunning ? (
          <SkeletonList count={5}>
            <OptionSkeleton />
          </SkeletonList>
        ) : (
          <div role="radiogroup" aria-label={title}>
            {options.map(option => (
              <SelectableListItem
                key={option.id}
                name="preference"
                checked={option === selected}
                onSelect={() => setUnconfirmedOption(option)}
                size="small"
                paddingInline="0px"
                leading={<CachedUrlImage url={option.iconUrl} width={20} height={20} />}
                divider={option !== options.at(-1)}
              >
                <ListItemText maxLines={2}>{option.text}</ListItemText>
              </SelectableListItem>
            ))}
          </div>
        )}
      </DsCard>
      {disclaimer && (
        <div className={styles.disclaimer}>
          <NotificationBanner icon="info">{disclaimer}</NotificationBanner>
        </div>
      )}
      <ConfirmationSheet
        floating
        horizontal
        open={unconfirmedOption !== undefined}
        onClose={() => setUnconfirmedOption(undefined)}
        label={modal?.title}
        confirmLabel={modal?.primaryButton}
        onConfirm={() => unconfirmedOption && preference.save(unconfirmedOption)}
        cancelLabel={modal?.secondaryButton}
      >
        <h2 className={styles.question}>{modal?.title}</h2>
        {modal?.disclaimer && (
          <NotificationBanner type="alert" icon="info" iconColor="var(--warningStrong)">
            {modal.disclaimer}
          </NotificationBanner>
        )}
      </ConfirmationSheet>
    </Screen>
  )
}

const OptionSkeleton = () => (
  <ListItem size="small" paddingInline="0px" divider={false} leading={<SkeletonBox width={20} height={20} />}>
    <span className={styles.lines}>
      <SkeletonBox height={8} />
      <SkeletonBox height={8} />
    </span>
  </ListItem>
)
