import Formula from 'fparser'

interface Lookup {
  readonly value: unknown
  readonly invalid: boolean
}

/** The result of a sum such as "{amount} * 1.19", in which a name stands for a field's value; 0 while a field isn't valid. */
export function evaluate(input: string, lookup: (path: string) => Lookup): number {
  const values: Record<string, number> = {}
  let isComplete = true
  // The values are bound, never written into the sum: they may be negative, or typed text.
  const sum = input.replace(/\{([^}]+)\}/g, (_, path: string) => {
    const { value, invalid } = lookup(path)
    if (invalid || value === undefined || value === null) isComplete = false
    const name = `v${Object.keys(values).length}`
    values[name] = Number(value)
    return `[${name}]`
  })
  if (!isComplete) return 0
  const result = Number(new Formula(sum).evaluate(values))
  if (!Number.isFinite(result)) throw new Error(`No number comes out of "${input}"`)
  return result
}
