import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { DsCard } from '../../../design-system/card/ds-card'
import { DsIcon } from '../../../design-system/icons/ds-icon'
import { RemoteAssetImage } from '../../../design-system/image/remote-asset-image'
import { track } from '../../../host-bridge/tracking'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { PocketModuleCopies } from '../copies'
import { events } from '../events'
import { creationFlow } from './creation-flow'
import styles from './landing-screen.module.css'

/** Introduces pockets to users who don't have any. */
export default function LandingScreen() {
  const copy = useCopy(PocketModuleCopies)
  const { page } = usePage()
  const benefits = [copy.benefitsItem1, copy.benefitsItem2, copy.benefitsItem3, copy.benefitsItem4, copy.benefitsItem5]
  const examples = [copy.example1, copy.example2, copy.example3, copy.example4]

  const createPocket = () => {
    track(events.benefitsAction, { ACTION: 'CREATE_POCKET' })
    track('CREATE_POCKET', { TRACEABILITY_ID: creationFlow.get(page).keys.peek() })
    page.open('pockets/personalization', { argument: false, transition: 'right' })
  }

  return (
    <Screen footer={<DsButton onPress={createPocket}>{copy.button}</DsButton>}>
      <div className={styles.head}>
        <RemoteAssetImage assetKey="ZELPY-POCKET-LANDING" width={257} height={246} />
        <h1>{copy.title}</h1>
        <p>{copy.caption1}</p>
        <p>{copy.caption2}</p>
      </div>

      <h2 className={styles.title}>{copy.benefitsTitle}</h2>
      <ul className={styles.benefits}>
        {benefits.map(benefit => (
          <li key={benefit}>
            <DsIcon name="checkCircle" size={24} color="var(--fixedBrand)" />
            {benefit}
          </li>
        ))}
      </ul>

      <h2 className={styles.title}>{copy.exampleTitle}</h2>
      <ul className={styles.examples}>
        {examples.map((example, index) => (
          <li key={example}>
            <DsCard borderColor="var(--borderDefault)" padding={8}>
              <RemoteAssetImage assetKey={`ZELPY-POCKET-LANDING-ITEM${index}`} height={80} fit="cover" radius={12} />
              <span className={styles.example}>{example}</span>
            </DsCard>
          </li>
        ))}
      </ul>

      <h2 className={styles.title}>{copy.createTitle}</h2>
      <ol className={styles.steps}>
        <li>{copy.creationItem1}</li>
        <li>{copy.creationItem2}</li>
      </ol>
    </Screen>
  )
}
