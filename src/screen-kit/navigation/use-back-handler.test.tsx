import { Activity, useState } from 'react'
import { flushSync } from 'react-dom'
import { expect, test } from 'vitest'
import { showOnPage } from '../../../dev-host/testing/show-on-page'
import { useBackHandler } from './use-page'

const handled: string[] = []
let setState: (state: { isCovered?: boolean; isSheetOpen?: boolean }) => void

function Form() {
  const [{ isCovered = false, isSheetOpen = false }, update] = useState<Parameters<typeof setState>[0]>({})
  setState = state => flushSync(() => update(state))
  return <Activity mode={isCovered ? 'hidden' : 'visible'}>{<Content isSheetOpen={isSheetOpen} />}</Activity>
}

function Content({ isSheetOpen }: { isSheetOpen: boolean }) {
  useBackHandler(() => handled.push('form'))
  return isSheetOpen && <Sheet />
}

function Sheet() {
  useBackHandler(() => handled.push('sheet'))
  return null
}

test('the component that was mounted last handles the back button, also after another page has covered it', async () => {
  const { page } = await showOnPage(<Form />)
  await expect.poll(() => page.backHandlers.size).toBe(1)
  for (const state of [{}, { isSheetOpen: true }, { isSheetOpen: true, isCovered: true }, { isSheetOpen: true }, {}]) {
    setState(state)
    if (!state.isCovered) page.goBack()
  }
  expect(handled).toEqual(['form', 'sheet', 'sheet', 'form'])
})
