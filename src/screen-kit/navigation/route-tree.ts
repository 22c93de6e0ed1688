/** Finds the route for a page name. Routes can contain parameters, such as "home/:contract_code". The first matching route is used. */
export class RouteTree<Route> {
  private readonly roots: Node<Route>[] = []

  define(name: string, route: Route) {
    let nodes = this.roots
    let leaf: Node<Route> | undefined
    for (const text of segmentsOf(name)) {
      leaf = nodes.find(node => node.text === text) ?? { text, children: [], route: undefined }
      if (!nodes.includes(leaf)) nodes.push(leaf)
      nodes = leaf.children
    }
    if (leaf) leaf.route ??= route
  }

  match(name: string): RouteMatch<Route> | undefined {
    let matches: { node: Node<Route>; path: readonly string[]; parameters: Parameters }[] = [
      { node: { text: '', children: this.roots, route: undefined }, path: [], parameters: {} },
    ]
    for (const segment of segmentsOf(name)) {
      const [text = '', query] = segment.split(/\?(.*)/s)
      matches = matches.flatMap(({ node, path, parameters }) =>
        node.children
          .filter(child => child.text === text || child.text.startsWith(':'))
          .map(child => ({
            node: child,
            path: [...path, child.text],
            parameters: {
              ...parameters,
              ...(child.text.startsWith(':') ? { [child.text.slice(1)]: [text] } : undefined),
              ...parseQuery(query),
            },
          })),
      )
    }
    const [first] = matches
    return (
      first?.node.route && {
        route: first.node.route,
        routeName: first.path.join('/'),
        parameters: first.parameters,
      }
    )
  }
}

/** Maps parameter names to their values. A name that is repeated in the query has several values. */
export type Parameters = Readonly<Record<string, readonly string[]>>

interface RouteMatch<Route> {
  readonly route: Route
  /** The name with which the route was defined, such as "home/:contract_code". */
  readonly routeName: string
  readonly parameters: Parameters
}

interface Node<Route> {
  readonly text: string
  readonly children: Node<Route>[]
  route: Route | undefined
}

const segmentsOf = (name: string) => (name === '/' ? ['/'] : name.replace(/^\//, '').split('/'))

function parseQuery(query = ''): Parameters {
  const params = new URLSearchParams(query)
  return Object.fromEntries(Array.from(params.keys(), name => [name, params.getAll(name)]))
}
