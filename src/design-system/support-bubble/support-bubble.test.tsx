import '../tokens/base.css'
import { createRoot } from 'react-dom/client'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { DevelopmentHost } from '../../../dev-host/host/development-host'
import { connect } from '../../host-bridge/connection'
import { SupportBubble } from './support-bubble'

test('The bubble is dragged out of the way, stops at the edges, and opens the chat with a tap alone', async () => {
  const host = new DevelopmentHost()
  connect(host.openPort())
  const screen = document.body.appendChild(document.createElement('div'))
  screen.style.cssText = 'position: fixed; inset: 0'
  const root = createRoot(screen)
  root.render(<SupportBubble />)
  const bubble = page.getByRole('button', { name: 'Chat de soporte' })
  const place = () => {
    const { right, bottom } = bubble.element().getBoundingClientRect()
    return [innerWidth - right, innerHeight - bottom].map(Math.round)
  }
  const dragTo = (x: number, y: number) =>
    userEvent.dragAndDrop(bubble, page.elementLocator(screen), {
      sourcePosition: { x: 33, y: 33 },
      targetPosition: { x, y },
    })

  await expect.element(bubble).toBeVisible()
  expect(place()).toEqual([24, 36])
  await dragTo(100, 200)
  await expect.poll(place).toEqual([innerWidth - 133, innerHeight - 233])
  await dragTo(innerWidth - 5, innerHeight - 5)
  await expect.poll(place).toEqual([0, 0])
  await dragTo(5, 5)
  await expect.poll(place).toEqual([innerWidth - 66, innerHeight - 66])
  expect(host.messages).toEqual([])

  await bubble.click()
  await expect.poll(() => host.messages).toMatchObject([{ messageId: 'openSupportChatConversation' }])
  root.unmount()
})
