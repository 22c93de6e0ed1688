import Formula from 'fparser'

interface Lookup {
  readonly value: unknown
  readonly invalid: boolean
}

/** The result of a sum such as "{amount} * 1.19", in which a name stands for a field's value; 0 while a field isn't valid. */
export function evaluateFormula(input: string, lookup: (path: string) => Lookup): number {
  const values: Record<string, number> = {}
  let isComplete = true
  // The values are bound, never written into the sum: they may be negative, or typed text.
  const sum = input.replace(/\{([^{}]+)\}/g, (_, path: string) => {
    const { value, invalid } = lookup(path)
    if (invalid || value === undefined || value === null) isComplete = false
    const name = `v${Object.keys(values).length}`
    values[name] = Number(value)
    return `[${name}]`
  })
  if (!isComplete) return 0
  let isSound = true
  const result = Number(new Formula(sum).evaluate({ ...functionsOr(() => (isSound = false)), ...values }))
  if (!isSound || !Number.isFinite(result)) throw new Error(`No number comes out of "${input}"`)
  return result
}

/**
 * JavaScript's functions ignore what they are given too much: "log(8, 2)" and "round(x, 2)" would silently mean something
 * else than they say. Such a sum is refused.
 */
const functionsOr = (refuse: () => void) =>
  Object.fromEntries(
    functions.map(([name, run]) => [
      name,
      (...given: readonly number[]) => {
        if (given.length !== run.length && !takesAnyNumber.has(name)) refuse()
        return run(...given)
      },
    ]),
  )

const functions = [
  ...Object.getOwnPropertyNames(Math).map(name => [name, Reflect.get(Math, name)]),
  ['ln', Math.log],
].filter((entry): entry is [string, (...given: readonly number[]) => number] => entry[1] instanceof Function)
const takesAnyNumber = new Set(['max', 'min', 'hypot'])
