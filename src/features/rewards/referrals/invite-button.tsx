import { DsButton } from '../../../design-system/button/ds-button'
import { track } from '../../../host-bridge/tracking'
import { share } from '../../../screen-kit/share'

/** Shares the user's referral code. */
export function InviteButton({ code, children }: { code: string | undefined; children: string }) {
  const invite = (code: string) => {
    track('ZELP_REWARDS_REFERRAL_INVITE_PRESSED')
    return share(code)
  }
  return <DsButton onPress={code ? () => invite(code) : undefined}>{children}</DsButton>
}
