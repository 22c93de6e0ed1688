/**
 * The module's own matching of route names: literal segments and parameters (":path") in the order of their definition,
 * a query inside a segment, and the route defined first wins.
 */
export class RouteTree<Route> {
  private readonly top: Node<Route>[] = []

  define(name: string, route: Route) {
    let nodes = this.top
    let last: Node<Route> | undefined
    for (const text of segmentsOf(name)) {
      last = nodes.find(node => node.text === text) ?? { text, children: [], route: undefined }
      if (!nodes.includes(last)) nodes.push(last)
      nodes = last.children
    }
    if (last) last.route ??= route
  }

  /** Nothing for a name that no route has, also when it only lies on the way to longer names. */
  match(name: string): RouteMatch<Route> | undefined {
    let matches: { node: Node<Route>; row: readonly string[]; parameters: Parameters }[] = [
      { node: { text: '', children: this.top, route: undefined }, row: [], parameters: {} },
    ]
    for (const segment of segmentsOf(name)) {
      const [text = '', query] = segment.split(/\?(.*)/s)
      matches = matches.flatMap(({ node, row, parameters }) =>
        node.children
          .filter(child => child.text === text || child.text.startsWith(':'))
          .map(child => ({
            node: child,
            row: [...row, child.text],
            parameters: {
              ...parameters,
              ...(child.text.startsWith(':') ? { [child.text.slice(1)]: [text] } : undefined),
              ...readQuery(query),
            },
          })),
      )
    }
    const [first] = matches
    return first?.node.route && { route: first.node.route, row: first.row.join('/'), parameters: first.parameters }
  }
}

/** Each parameter with its values: a key may stand several times in a query. */
export type Parameters = Readonly<Record<string, readonly string[]>>

interface RouteMatch<Route> {
  readonly route: Route
  /** The name under which it was defined: without the values of its parameters. */
  readonly row: string
  readonly parameters: Parameters
}

interface Node<Route> {
  readonly text: string
  readonly children: Node<Route>[]
  route: Route | undefined
}

const segmentsOf = (name: string) => (name === '/' ? ['/'] : name.replace(/^\//, '').split('/'))

function readQuery(query = ''): Parameters {
  const values = new Map<string, string[]>()
  for (const [, key = '', value = ''] of query.matchAll(/([^&=]+)=?([^&]*)/g)) {
    const name = decode(key)
    const known = values.get(name)
    if (known) known.push(decode(value))
    else values.set(name, [decode(value)])
  }
  return Object.fromEntries(values)
}

/** A text that isn't percent-encoded properly stays as it is. */
function decode(text: string) {
  try {
    return decodeURIComponent(text.replaceAll('+', ' '))
  } catch {
    return text
  }
}
