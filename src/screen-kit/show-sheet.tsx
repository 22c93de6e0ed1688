import { type ReactNode, useLayoutEffect, useState } from 'react'
import { createStore, useStore } from 'zustand'
import { delay } from '../host-bridge/call-host'
import { navigation } from './navigation/navigator'

type RenderSheet = (props: { readonly open: boolean; readonly onClose: () => Promise<void> }) => ReactNode

/** Shows a sheet above all pages, for code that runs outside of React. Resolves when the sheet has closed. */
export const showSheet = (render: RenderSheet) =>
  new Promise<void>(resolve => {
    const sheet = { id: ++lastId, render, remove }
    sheets.setState(({ all }) => ({ all: [...all, sheet] }))

    function remove() {
      sheets.setState(({ all }) => ({ all: all.filter(other => other !== sheet) }))
      resolve()
    }
  })

interface OpenSheet {
  readonly id: number
  readonly render: RenderSheet
  readonly remove: () => void
}
const sheets = createStore<{ readonly all: readonly OpenSheet[] }>(() => ({ all: [] }))
let lastId = 0

/** Renders the sheets of `showSheet` one after another. */
export function SheetsAbovePages() {
  const [first] = useStore(sheets, ({ all }) => all)
  // Closes all sheets when the module unmounts.
  useLayoutEffect(
    () => () => {
      for (const { remove } of sheets.getState().all) remove()
    },
    [],
  )
  return first && <SheetAbovePages key={first.id} {...first} />
}

function SheetAbovePages({ render, remove }: OpenSheet) {
  const [open, setOpen] = useState(true)
  const palette = useStore(navigation, ({ pages }) => pages.at(-1)?.route.palette ?? 'light')
  const onClose = async () => {
    setOpen(false)
    await delay(500) // the closing animation
    remove()
  }
  return <div data-palette={palette}>{render({ open, onClose })}</div>
}
