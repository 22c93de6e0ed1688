/*
 * Collects what is needed to pay, save or edit a bill, and runs the action behind the button.
 * `useBillEntry` turns the route arguments, the configuration and the user's input into a draft,
 * which decides which fields appear, which are locked and what the button does. `useEntryActions`
 * supplies the functions that the button's action name selects. For some billers, the reference is
 * also submitted by a timer, which restarts while the user types.
 */
import { useEffect, useEffectEvent } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { ProgressRing } from '../../../design-system/loader/progress-ring'
import { NotificationBanner } from '../../../design-system/notification-banner/notification-banner'
import { SkeletonBoxList } from '../../../design-system/skeleton/skeleton'
import { AsyncView } from '../../../screen-kit/async-view'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { BillPaymentsDataModuleCopies } from '../copies'
import { ExitConfirmation } from '../exit-confirmation'
import { useMarket } from '../market'
import type { BillDataRouteArgs } from '../records'
import { type BillPaymentsRemoteConfig, useRemoteConfig } from '../remote-config'
import { AliasReminder } from './alias-reminder'
import { AmountSection } from './amount-section'
import styles from './bill-data-entry-screen.module.css'
import { cleanReference } from './bill-entry'
import { PrefixSelectorArgs } from './records'
import { ReferenceHelp } from './reference-help'
import { useBillEntry } from './use-bill-entry'
import { useEntryActions } from './use-entry-actions'

/** Form for the reference number and the amount of a bill. */
export default function BillDataEntryScreen({ input }: { input: BillDataRouteArgs }) {
  // The form is a separate component because its hooks need the loaded configuration, and hooks
  // can't be called conditionally.
  return <AsyncView query={useRemoteConfig()}>{config => <BillDataEntry args={input} config={config} />}</AsyncView>
}

function BillDataEntry({ args, config }: { args: BillDataRouteArgs; config: BillPaymentsRemoteConfig }) {
  const { biller, kind } = args
  const copy = useCopy(BillPaymentsDataModuleCopies)
  const { page } = usePage()
  const { route, maxBillerLines } = useMarket()
  // Must come before `useEntryActions`, which works on this draft.
  const draft = useBillEntry(args, config)
  // `isSubmitting` concerns the button's actions: it replaces the button with a progress ring and
  // disables the inputs.
  const { actions, isSubmitting } = useEntryActions(args, draft)
  const { balance, button, autoSubmitDelay, prefix, reference } = draft
  // Separate from `isSubmitting`: while the balance loads, the button stays visible but has no
  // action, and skeleton boxes take the place of the amount section.
  const isLoadingBalance = balance.state === 'loading'

  // An effect event lets the timer call the latest `draft.submit` without making the draft a
  // dependency, which could restart the pause on unrelated renders. The argument matters too: for
  // a newly typed reference, errors of automatic requests are hidden, as the user may not have
  // finished typing.
  const submit = useEffectEvent(() => draft.submit('automatically'))
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the reference restarts the timer
  useEffect(() => {
    // Compares with undefined because 0 is a valid delay: the balance of an already known toll is
    // requested at once.
    if (autoSubmitDelay === undefined) return
    const timer = setTimeout(submit, autoSubmitDelay)
    // Each change of the reference cancels the pending timer and starts a new one. The reference
    // has to be a dependency: going from 6 to 7 of 10 characters leaves the delay at 1500, so the
    // delay alone wouldn't restart the pause. Leaving the page cancels the timer as well.
    return () => clearTimeout(timer)
  }, [autoSubmitDelay, reference])

  // Opens the list of prefixes with the current one preselected. The list item that calls this is
  // inactive during a submission, so the prefix can't change under a running action.
  const choosePrefix = () =>
    page.open(route('bill_payments/prefix_selector'), {
      argument: new PrefixSelectorArgs({
        title: biller.title,
        prefixes: biller.referenceAddons ?? [],
        chosen: prefix,
      }),
      transition: 'right',
      // The selector can also be left with the back gesture before anything was chosen. The result
      // is then an empty string, which the draft treats as a missing prefix.
      onResult: selected => draft.change({ prefix: String(selected) }),
    })

  // Turning off the reminder of a saved bill makes the button delete the bill, hence the banner
  // above it. `AmountSection` is mounted only after the balance has arrived, because it reads the
  // initial text of its field from the amount just once. The exit confirmation is needed only for
  // a new bill that is meant to be saved.
  return (
    <Screen
      shrinking
      fullWidth
      title={biller.categoryName || biller.categories?.[0]?.name || ''}
      subtitle={draft.hasPrefix ? copy.validateFormData : copy.subtitle}
      footer={
        isSubmitting ? (
          <div className={styles.submitting}>
            <ProgressRing size={40} color="var(--fixedBrand)" />
          </div>
        ) : (
          <>
            {kind === 'editSavedBill' && !draft.reminder && (
              <NotificationBanner type="alert" icon="info" iconColor="var(--warningStrong)">
                {copy.deleteSavedBillNotification}
              </NotificationBanner>
            )}
            <DsButton disabled={!button.action} onPress={() => button.action && actions[button.action]()}>
              {copy[button.label]}
            </DsButton>
          </>
        )
      }
    >
      <ListItem size="large" divider={false} leading={<CachedUrlImage url={biller.iconUrl} width={48} height={48} />}>
        <ListItemText kind="lineTwo" maxLines={1}>
          {copy.companyName}
        </ListItemText>
        <ListItemText maxLines={maxBillerLines}>{biller.title}</ListItemText>
      </ListItem>

      {draft.hasPrefix && (
        <ListItem chevron onPress={isSubmitting ? undefined : choosePrefix}>
          <ListItemText font={prefix ? 'var(--text10Regular)' : undefined}>{copy.prefix}</ListItemText>
          {prefix && <ListItemText font="var(--text14Bold)">{prefix}</ListItemText>}
        </ListItem>
      )}

      <DsTextField
        label={copy.referenceNumber}
        code={{ clean: cleanReference }}
        value={reference}
        onChange={draft.changeReference}
        disabled={draft.isReferenceLocked || isSubmitting}
        color="var(--inkStrong)"
        error={draft.referenceError}
      />
      {kind !== 'purchaseSavedBill' && <ReferenceHelp biller={biller} muted={isLoadingBalance} />}

      {isLoadingBalance && <SkeletonBoxList className={styles.loading} count={2} spacing={37} height={16} />}
      {balance.state === 'success' && (
        <AmountSection biller={biller} config={config} draft={draft} disabled={isSubmitting} />
      )}
      {draft.hasAliasField && (
        <AliasReminder
          draft={draft}
          reminderRequired={kind === 'purchaseNewBillToSave'}
          disabled={isSubmitting || draft.isSaved}
        />
      )}

      {kind === 'purchaseNewBillToSave' && <ExitConfirmation texts={copy} />}
    </Screen>
  )
}
