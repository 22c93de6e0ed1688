import type { AnyRecord } from './record'

/**
 * A discriminated union of records: a tag in the JSON selects the record class.
 *
 *     export const RequestResult = union('RequestResult', 'requestResultType', { success: RequestSuccess, error: RequestFailure })
 *     export type RequestResult = InferOutput<typeof RequestResult>
 */
export function union<V extends Record<string, Variant>>(name: string, key: string, variants: V): Union<V> {
  const variantByTag = new Map(Object.entries(variants))
  const tagByVariant = new Map<unknown, string>([...variantByTag].map(([tag, variant]) => [variant, tag]))

  return {
    name,
    variants,
    parse(json) {
      const tag = typeof json === 'object' && json !== null ? (json as Record<string, unknown>)[key] : undefined
      const variant = typeof tag === 'string' ? variantByTag.get(tag) : undefined
      if (!variant) throw new JsonUnionError(key, `Invalid union type "${tag ?? null}"!`, name)
      return variant.parse(json) as InstanceType<V[keyof V]>
    },
    serialize: value => ({ [key]: tagByVariant.get(value.constructor), ...value.toJSON() }),
  }
}

/** Thrown if the tag in the JSON matches no variant of the union. */
export class JsonUnionError extends Error {
  override readonly name = 'JsonUnionError'
  /** The error message without the received tag, which may be confidential. */
  readonly loggableMessage: string

  constructor(
    readonly key: string,
    message: string,
    readonly className: string,
  ) {
    super(message)
    this.loggableMessage = `${className}.${key}: unknown type`
  }
}

interface Variant {
  new (...values: never[]): AnyRecord
  parse(json: unknown): unknown
}

interface Union<V extends Record<string, Variant>> {
  readonly name: string
  readonly variants: V
  parse(json: unknown): InstanceType<V[keyof V]>
  serialize(value: InstanceType<V[keyof V]>): Record<string, unknown>
}
