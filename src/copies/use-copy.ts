import { createContext, use, useMemo } from 'react'
import { gatedText } from './gated-copies'
import type { Texts } from './host-translations'
import type { Copies, CopyTexts } from './keys'

/** The texts that the page has loaded from the host. */
export const PageTexts = createContext<Texts>(new Map())

/** A screen's texts: `const copy = useCopy(PocketWallCopies)`, then `copy.title`. */
export function useCopy<C extends Copies>(copies: C): CopyTexts<C> {
  const texts = use(PageTexts)
  return useMemo(() => textsOf(copies, texts), [copies, texts])
}

function textsOf<C extends Copies>(copies: C, texts: Texts): CopyTexts<C> {
  const entries =
    copies.kind === 'host'
      ? Object.entries(copies.ids).map(([member, id]) => [member, texts.get(`${copies.name}.${member}`) ?? id])
      : Object.keys(copies.members).map(member => [member, gatedText(copies, member)])
  return Object.fromEntries(entries) // one text for each member
}
