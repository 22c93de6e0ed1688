import * as types from '../../src/sdui/component-types'

/** The ids of the server-driven components that are drawn again by what `run` does. */
export async function componentsDrawnBy(run: () => unknown) {
  const ids = new Set<string>()
  // React reports here to its developer tools: index.html has put the hook there before React came.
  const hook = window.__REACT_DEVTOOLS_GLOBAL_HOOK__
  hook.onCommitFiberRoot = (_, { current }) => {
    for (const element of drawnIn(current)) ids.add(componentOf(element))
  }
  await run()
  await new Promise(resolve => setTimeout(resolve, 100))
  hook.onCommitFiberRoot = () => {}
  return [...ids]
}

declare global {
  interface Window {
    readonly __REACT_DEVTOOLS_GLOBAL_HOOK__: { onCommitFiberRoot(renderer: number, root: { current: Element }): void }
  }
}

/** What React knows of each element, as far as it is read here. */
interface Element {
  readonly elementType: unknown
  readonly memoizedProps: { readonly id?: string } | null
  readonly flags: number
  /** The same element as it was drawn the time before. */
  readonly alternate: Element | null
  readonly return: Element | null
  readonly child: Element | null
  readonly sibling: Element | null
}

function* drawnIn(element: Element): Generator<Element> {
  if (element.flags & performedWork) yield element
  // Where the children are those of the time before, React has gone no further.
  if (element.child === element.alternate?.child) return
  for (let child = element.child; child; child = child.sibling) yield* drawnIn(child)
}
const performedWork = 1

function componentOf(element: Element): string {
  if (widgets.has(element.elementType)) return element.memoizedProps?.id ?? ''
  return element.return ? componentOf(element.return) : 'page'
}
const widgets = new Set<unknown>(Object.values(types).map(({ Widget }) => Widget))
