import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { CloseButton } from '../../../design-system/icon-button/close-button'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { PageLoader } from '../../../design-system/loader/page-loader'
import { errorMessage } from '../../../host-bridge/request-errors'
import type { NumericId } from '../../../records'
import type { FailedMutation } from '../../../screen-kit/mutations/mutation'
import { MutationFailureView } from '../../../screen-kit/mutations/mutation-failure-view'
import { usePageMutation } from '../../../screen-kit/mutations/use-page-mutation'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { updateQueryData } from '../../../screen-kit/update-query-data'
import { backendQuery, useBackendQuery } from '../../../screen-kit/use-backend-query'
import { MissionsCopies } from '../copies'
import { OffersView } from '../offers-view'
import { TagPill } from '../tag-pill'
import { acceptedMissions, missionAccepted } from './accepted-missions'
import styles from './mission-screen.module.css'
import { MissionSection } from './mission-section'
import type { MissionsBanner } from './records'
import { acceptMission, mission } from './requests'

/** The details of a mission, with a button to accept it. */
export default function MissionScreen({ input: id }: { input: NumericId }) {
  const { page } = usePage()
  const texts = useCopy(MissionsCopies)
  const query = useBackendQuery(mission(id))
  const [failure, setFailure] = useState<FailedMutation>()
  const acceptance = usePageMutation(
    mutation => {
      mutation.setTimeout(30_000)
      return mutation.send(acceptMission(id)).then(markAccepted)
    },
    { invalidates: missionAccepted },
  )

  const missionQuery = backendQuery(mission(id))
  const markAccepted = (mission: MissionsBanner) => {
    if (mission.tag) {
      const change = { before: query.data?.tag?.text, after: mission.tag.text }
      acceptedMissions.get(page).setState(({ tags }) => ({ tags: new Map(tags).set(id, change) }))
    }
    return mission
  }
  const accept = async () => {
    const result = await acceptance.mutate()
    if (result.state === 'succeeded') updateQueryData(page.queryClient, missionQuery, () => result.data)
    else setFailure(result)
  }
  // The mission may have been accepted despite the error, so a retry only refetches it.
  const refetch = async () => {
    setFailure(undefined)
    await page.queryClient.resetQueries(missionQuery)
    const updated = page.queryClient.getQueryData<MissionsBanner>(missionQuery.queryKey)
    if (updated && updated.button?.action !== 'missionAccepted') {
      markAccepted(updated)
      missionAccepted.emit()
    }
  }

  if (acceptance.state === 'running') return <PageLoader />
  if (failure) {
    const rejectedMessage = errorMessage(failure.error, texts.errorSubtitle)
    return <MutationFailureView failure={failure} texts={texts} rejectedMessage={rejectedMessage} retry={refetch} />
  }
  return <OffersView query={query}>{details => <Mission details={details} accept={accept} />}</OffersView>
}

function Mission({ details, accept }: { details: MissionsBanner; accept: () => Promise<unknown> }) {
  const { page } = usePage()
  const { imageUrl, tag, content, button } = details
  const actions = { close: () => page.close(), missionAccepted: accept, disabled: undefined }

  return (
    <Screen
      fullWidth
      header={
        <header className={styles.header}>
          <CachedUrlImage url={imageUrl} height={240} fit="cover" placeholderIcon="trophy" />
          <CloseButton
            className={styles.close}
            size={40}
            background="var(--surfacePrimary)"
            onPress={() => page.goBack()}
          />
          {tag && (
            <span className={styles.tag} aria-live="polite">
              <TagPill tag={tag} />
            </span>
          )}
        </header>
      }
      footer={button && <DsButton onPress={actions[button.action]}>{button.text}</DsButton>}
    >
      <div className={styles.sections}>
        {Array.from(content.entries(), ([index, section]) => (
          <MissionSection key={index} section={section} />
        ))}
      </div>
    </Screen>
  )
}
