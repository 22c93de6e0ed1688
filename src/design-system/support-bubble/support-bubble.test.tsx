import '../tokens/base.css'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { DevelopmentHost } from '../../../dev-host/host/development-host'
import { connect } from '../../host-bridge/connection'
import { SupportBubble } from './support-bubble'

test('can be dragged up to the edges of the screen, and only opens the chat when it is tapped', async () => {
  const host = new DevelopmentHost()
  connect(host.openPort())
  const screen = document.body.appendChild(document.createElement('div'))
  screen.style.cssText = 'position: fixed; inset: 0'
  const root = createRoot(screen)
  root.render(<SupportBubble />)
  const bubble = page.getByRole('button', { name: 'Chat de soporte' })
  const position = () => {
    const { right, bottom } = bubble.element().getBoundingClientRect()
    return [innerWidth - right, innerHeight - bottom].map(Math.round)
  }
  const dragTo = (x: number, y: number) =>
    userEvent.dragAndDrop(bubble, page.elementLocator(screen), {
      sourcePosition: { x: 33, y: 33 },
      targetPosition: { x, y },
    })

  await expect.element(bubble).toBeVisible()
  expect(position()).toEqual([24, 36])
  await dragTo(100, 200)
  await expect.poll(position).toEqual([innerWidth - 133, innerHeight - 233])
  await dragTo(innerWidth - 5, innerHeight - 5)
  await expect.poll(position).toEqual([0, 0])
  await dragTo(5, 5)
  await expect.poll(position).toEqual([innerWidth - 66, innerHeight - 66])
  expect(host.messages).toEqual([])

  await bubble.click()
  await expect.poll(() => host.messages).toMatchObject([{ messageId: 'openSupportChatConversation' }])
  root.unmount()
})
