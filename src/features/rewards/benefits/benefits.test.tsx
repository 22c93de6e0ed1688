import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { openModule } from '../../../../dev-host/testing/open-module'

const offers = ['cashback/benefits/exclusive/77', 'rewards_mx/benefits/exclusive/77'] as const

test.each(offers)(
  '%s: lets the user retry a failed activation, and notifies the host only after a success',
  async route => {
    const host = await openModule({ country: route.startsWith('rewards_mx') ? 'MX' : 'CO', route })
    const button = page.getByRole('button', { name: 'Activar' })
    await expect.element(button).toBeVisible()
    const activate = () => button.click()

    host.failNext('benefit/77', 'Sin conexión')
    await activate()
    await expect.poll(() => host.alerts).toHaveLength(1)
    // The first request may have activated the benefit, so the result is still unknown after this error.
    host.failNext('benefit/77', '{"code":"taken","message":"Ya lo tienes"}')
    await activate()
    await expect.poll(() => host.alerts).toHaveLength(2)
    for (const { message } of host.alerts) expect(message).toContain('No sabemos si se completó')
    expect(host.messages.map(({ messageId }) => messageId)).not.toContain('notifyResult')

    await activate()
    await expect.poll(() => host.messages).toContainEqual({ messageId: 'notifyResult', params: '{"result":true}' })
  },
)
