import { usePress } from '../../../design-system/press/use-press'
import { blockWhileOpening } from '../../../host-bridge/device'
import { sendToHost } from '../../../host-bridge/host-messages'
import type { TermsTexts } from './referrals-market'
import styles from './terms-link.module.css'

export function TermsLink({ path, texts }: { path: string; texts: TermsTexts }) {
  const press = usePress(() => blockWhileOpening(sendToHost('seeReferralsTyC', path)))
  return (
    <p className={styles.terms}>
      {texts.text}{' '}
      <button type="button" onClick={press}>
        {texts.link}
      </button>
    </p>
  )
}
