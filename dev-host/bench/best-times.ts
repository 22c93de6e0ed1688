interface Way {
  /** What its time leaves out. */
  readonly prepare?: () => void
  readonly run: (round: number) => unknown
  readonly end?: () => void
}

/** How many milliseconds each way takes: the best of many rounds, which the machine's other work disturbs least. */
export async function bestTimes<Name extends string>(rounds: number, ways: Record<Name, Way>) {
  const times = new Map<string, number>()
  for (let round = 0; round < rounds; round++)
    for (const [name, { prepare, run, end }] of Object.entries<Way>(ways)) {
      prepare?.()
      await new Promise(resolve => setTimeout(resolve))
      const start = performance.now()
      await run(round)
      document.body.getBoundingClientRect()
      times.set(name, Math.min(performance.now() - start, times.get(name) ?? Number.POSITIVE_INFINITY))
      end?.()
    }
  return Object.fromEntries(times) as Record<Name, number> // one for each way
}
