import { opensKeyboard } from '../../design-system/fields/close-keyboard'

/** The element that had the focus last. If it disappears, finds the element that has replaced it. */
export class LastFocus {
  readonly focusVisible: boolean
  readonly sheet: HTMLElement | null
  private readonly name: string
  /** After the element was removed, the node that was before it. */
  private previousNode?: Node
  /** True if the page still had another control with the same name when the element was removed. */
  private hasNamesake = false

  constructor(private readonly element: HTMLElement) {
    this.sheet = element.closest('dialog')
    this.focusVisible = element.matches(':focus-visible')
    this.name = nameOf(element)
  }

  /** True if the element was removed or disabled. */
  get isLost() {
    return !this.element.isConnected || this.element.matches(disabled)
  }

  /** Remembers the position of the element if one of the mutations has removed it. */
  trackPosition(page: HTMLElement, mutations: readonly MutationRecord[]) {
    const addedNodes = mutations.flatMap(({ addedNodes }) => [...addedNodes])
    for (const { removedNodes, previousSibling, target } of mutations) {
      const node = this.previousNode ?? this.element
      if (![...removedNodes].some(removed => removed.contains(node))) continue
      this.previousNode = previousSibling ? lastDescendant(previousSibling, addedNodes) : target
      this.hasNamesake ||= this.findNamesakes(page).some(button => !addedNodes.some(node => node.contains(button)))
    }
  }

  /**
   * Returns the element or its replacement. Returns `loading` if it isn't available yet, and undefined if the whole content of the container
   * is different.
   */
  findElement(container: HTMLElement): HTMLElement | 'loading' | undefined {
    if (container.contains(this.element)) {
      if (!this.isLost) return this.element
      const isLoading = this.element.closest('[inert]') ?? container.querySelector(loadingContent)
      return isLoading ? 'loading' : this.findInputAbove(container)
    }
    const controlledId = this.element.getAttribute('aria-controls')
    const replacement = controlledId
      ? container.querySelector<HTMLElement>(`[id="${controlledId}"]`)
      : !this.hasNamesake && this.findNamesakes(container)[0]
    if (replacement) return replacement
    if (controlledId) return container.querySelector(loadingContent) ? 'loading' : undefined
    return this.findContentInPlace(container)
  }

  /** Finds controls with the same name. After a refetch, one of them can be the replacement. */
  private findNamesakes(container: HTMLElement) {
    return [...container.querySelectorAll<HTMLElement>(controls)].filter(button => nameOf(button) === this.name)
  }

  /** Finds the input that the user must change if the pressed button is still disabled after a request. */
  private findInputAbove(container: HTMLElement) {
    return [...container.querySelectorAll<HTMLElement>('input, textarea')].findLast(
      input =>
        this.element.compareDocumentPosition(input) & Node.DOCUMENT_POSITION_PRECEDING &&
        input.checkVisibility() &&
        (opensKeyboard(input) || !input.matches(disabled)),
    )
  }

  /** Finds the first text or control at the position of the removed element. */
  private findContentInPlace(container: HTMLElement) {
    const { previousNode } = this
    const heading = findHeading(container)
    if (!previousNode || !heading || this.element.matches(headings)) return undefined
    const isBelowHeading = heading.compareDocumentPosition(previousNode) & Node.DOCUMENT_POSITION_FOLLOWING
    if (!isBelowHeading) return undefined

    const walker = document.createTreeWalker(container, NodeFilter.SHOW_ELEMENT | NodeFilter.SHOW_TEXT)
    walker.currentNode = previousNode
    for (let node = walker.nextNode(); node; node = walker.nextNode()) {
      const element = node instanceof HTMLElement ? node : node.parentElement
      if (!element?.checkVisibility() || element.closest(disabled)) continue
      if (element.closest(loadingContent)) return 'loading'
      const isReadable = node instanceof Text ? node.data.trim() !== '' : element.matches(controls)
      if (!isReadable || element.closest('[aria-hidden="true"]')) continue
      // Screen readers read an error message by themselves, so its retry button gets the focus.
      const retryButton = element.closest('[role="alert"]')?.querySelector('button')
      return retryButton ?? element.closest<HTMLElement>(controls) ?? element
    }
    return undefined
  }
}

export const findHeading = (container: HTMLElement) => container.querySelector<HTMLElement>(headings)

function nameOf(element: HTMLElement) {
  const labelIds = element.getAttribute('aria-labelledby')?.split(' ') ?? []
  const labels = labelIds.map(id => document.getElementById(id)?.textContent)
  if (element instanceof HTMLInputElement) labels.push(...Array.from(element.labels ?? [], label => label.textContent))
  return element.ariaLabel ?? (labels.join(' ') || element.textContent)
}

/** Returns the last node inside of `node`, or `node` itself if it is empty. Ignores nodes that have just been added. */
function lastDescendant(node: Node, addedNodes: readonly Node[]): Node {
  const child = [...node.childNodes].findLast(child => !addedNodes.includes(child))
  return child ? lastDescendant(child, addedNodes) : node
}

const headings = 'h1, h2, [role="heading"]'
const controls = 'button, a, [type="radio"], [type="checkbox"]'
const disabled = ':disabled, [inert], [inert] *'
/** Skeletons and spinners. */
const loadingContent = '[aria-busy="true"], [role="progressbar"]:not([aria-valuenow])'
