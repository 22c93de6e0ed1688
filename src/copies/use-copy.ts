import { createContext, use, useMemo } from 'react'
import type { Copies, CopyTexts } from './define-copies'
import { getCopy } from './gated-copies'
import type { Translations } from './host-translations'

/** The texts that the page has loaded from the host. */
export const TranslationsContext = createContext<Translations>(new Map())

/** A screen's texts: `const copy = useCopy(PocketWallCopies)`, then `copy.title`. */
export function useCopy<C extends Copies>(copies: C): CopyTexts<C> {
  const texts = use(TranslationsContext)
  return useMemo(() => textsOf(copies, texts), [copies, texts])
}

function textsOf<C extends Copies>(copies: C, texts: Translations): CopyTexts<C> {
  const entries =
    copies.kind === 'host'
      ? Object.entries(copies.ids).map(([member, id]) => [member, texts.get(`${copies.name}.${member}`) ?? id])
      : Object.keys(copies.members).map(member => [member, getCopy(copies, member)])
  return Object.fromEntries(entries) // one text for each member
}
