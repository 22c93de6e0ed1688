import {
  AnyRecord,
  array,
  type Fields,
  fieldsOf,
  getFieldValue,
  lazy,
  record,
  type Schema,
  string,
} from '../../records'

/**
 * The base class of all components from the backend. A page is a component that contains others. The properties are defaults, and components
 * override those that differ.
 */
export abstract class ComponentConfig extends AnyRecord {
  declare readonly id: string

  /** The texts of a list row, the title first. Search fields and filters show only the rows that contain a text. */
  get rowTexts(): readonly (string | undefined)[] | undefined {
    return undefined
  }

  /** True if the component filters the rows. It then always stays visible. */
  get isFilter(): boolean {
    return false
  }

  /** The filter that is active when the page opens. */
  get initialFilter(): readonly string[] | undefined {
    return undefined
  }

  /** The components that filters apply to: the content of a page, without its toolbar and its footer. */
  get filteredContent(): readonly ComponentConfig[] | undefined {
    return undefined
  }
}

/** The attributes of a component that belongs to a form. */
export interface FieldAttributes {
  readonly form_id?: string
  /** The form can't be submitted while a required field is invalid. A field that is still empty is only invalid if `is_valid` is false. */
  readonly is_required?: boolean
  readonly is_visible?: boolean
  /** Whether the initial value is valid. */
  readonly is_valid?: boolean
}

/** Creates the base class for a component. */
export const componentRecord = <const F extends Fields>(name: string, fields: F) =>
  record(name, { id: string, ...fields }, ComponentConfig)

/** Schemas for fields that contain child components. */
export const component = lazy<ComponentConfig>(() => componentSchema)
export const components = array(component)

/** Yields a component and all its descendants, depth first. */
export function* descendants(parent: ComponentConfig): Generator<ComponentConfig> {
  yield parent
  for (const child of getChildren(parent)) yield* descendants(child)
}

export const getChildren = (parent: ComponentConfig): readonly ComponentConfig[] =>
  childFields(parent).flatMap(
    // The cast is safe, because `childFields` only returns the names of fields with components.
    name => (getFieldValue(parent, name) as ComponentConfig | readonly ComponentConfig[] | undefined) ?? [],
  )

/** Returns the names of the fields with child components. Cached, because a page can have thousands of components. */
function childFields(parent: ComponentConfig): readonly string[] {
  const fields = fieldsOf(parent)
  let names = childFieldsByType.get(fields)
  if (!names) {
    names = fields
      .filter(({ field }) => field.codec === component.codec || field.codec === components.codec)
      .map(({ name }) => name)
    childFieldsByType.set(fields, names)
  }
  return names
}
const childFieldsByType = new Map<object, readonly string[]>()

/** Returns a React key for each component: its id, followed by a number if the id isn't unique. */
export function getReactKeys(components: readonly ComponentConfig[]): readonly string[] {
  const counts = new Map<string, number>()
  return components.map(({ id }) => {
    const count = counts.get(id) ?? 0
    counts.set(id, count + 1)
    return count === 0 ? id : `${id}\n${count}`
  })
}

/** Sets the schema of all components. They import this file, so it can't import them. */
export function setComponentSchema(schema: Schema) {
  componentSchema = schema
}
let componentSchema: Schema
