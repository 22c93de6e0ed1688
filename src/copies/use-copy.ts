import { createContext, use, useMemo } from 'react'
import type { Copies, CopyTexts } from './define-copies'
import type { Translations } from './host-translations'
import { getCopy } from './own-copies'

export const TranslationsContext = createContext<Translations>(new Map())

/** Returns the texts of a screen: after `const copy = useCopy(HistoryModuleCopies)`, `copy.title` is the title. */
export function useCopy<C extends Copies>(copies: C): CopyTexts<C> {
  const translations = use(TranslationsContext)
  return useMemo(() => textsOf(copies, translations), [copies, translations])
}

/** Returns a function with which objects such as markets can select copies: `market.homeTexts(useTexts())`. */
export function useTexts(): TextGetter {
  const translations = use(TranslationsContext)
  return copies => textsOf(copies, translations)
}

export type TextGetter = <C extends Copies>(copies: C) => CopyTexts<C>

function textsOf<C extends Copies>(copies: C, translations: Translations): CopyTexts<C> {
  const entries =
    copies.kind === 'host'
      ? Object.entries(copies.ids).map(([member, id]) => [member, translations.get(`${copies.name}.${member}`) ?? id])
      : Object.keys(copies.members).map(member => [member, getCopy(copies, member)])
  return Object.fromEntries(entries) // has an entry for each member
}
