export { type Enumeration, type EnumMember, enumeration } from './enumeration'
export { equals, hashKey } from './equality'
export {
  array,
  boolean,
  decoration,
  dictionary,
  type Field,
  formatDecimal,
  type InferOutput,
  integer,
  is,
  lazy,
  literal,
  type NumericId,
  nested,
  number,
  numericId,
  picklist,
  type Schema,
  string,
  stringOrNumber,
  unknown,
} from './field'
export { formatValue } from './format-value'
export { parseJson, stringifyJson } from './json'
export { AnyRecord, type Fields, type RecordClass, record } from './record'
export { fieldsOf, getFieldValue, getRecordName } from './record-base'
export { JsonUnionError, union } from './union'
export { ValidationError } from './validation-error'
