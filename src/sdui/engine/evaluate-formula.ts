import Formula from 'fparser'

interface LookupResult {
  readonly value: unknown
  readonly invalid: boolean
}

/** Evaluates a formula such as "{amount} * 1.19" with the values of form fields. Returns 0 if a field is missing or invalid. */
export function evaluateFormula(input: string, lookup: (path: string) => LookupResult): number {
  const values: Record<string, number> = {}
  let isComplete = true
  // Pass the values as variables, so that user input such as "2 + 3" isn't evaluated.
  const formula = input.replace(/\{([^{}]+)\}/g, (_, path: string) => {
    const { value, invalid } = lookup(path)
    if (invalid || value === undefined || value === null) isComplete = false
    const name = `v${Object.keys(values).length}`
    values[name] = Number(value)
    return `[${name}]`
  })
  if (!isComplete) return 0
  let hasValidCalls = true
  const result = Number(
    new Formula(formula).evaluate({ ...functionsWithCheck(() => (hasValidCalls = false)), ...values }),
  )
  if (!hasValidCalls || !Number.isFinite(result)) throw new Error(`The result of "${input}" is not a number`)
  return result
}

/** Returns the functions that formulas can call. Unlike JavaScript functions, they check the number of arguments. */
const functionsWithCheck = (onInvalidCall: () => void) =>
  Object.fromEntries(
    functions.map(([name, run]) => [
      name,
      (...values: readonly number[]) => {
        if (values.length !== run.length && !variadicFunctions.has(name)) onInvalidCall()
        return run(...values)
      },
    ]),
  )

const functions = [
  ...Object.getOwnPropertyNames(Math).map(name => [name, Reflect.get(Math, name)]),
  ['ln', Math.log],
].filter((entry): entry is [string, (...values: readonly number[]) => number] => entry[1] instanceof Function)
const variadicFunctions = new Set(['max', 'min', 'hypot'])
