export { type Enumeration, enumeration, type MemberOf } from './enumeration'
export { equals, keyOf } from './equality'
export {
  anything,
  type Field,
  flag,
  holds,
  type IdNumber,
  idNumber,
  integer,
  later,
  list,
  map,
  nested,
  oneOf,
  type Readable,
  type ReadBy,
  real,
  realText,
  tag,
  text,
  textOrNumber,
} from './field'
export { readJson, writeJson } from './json'
export { Mismatch } from './mismatch'
export { AnyRecord, type Fields, memberOf, nameOf, planOf, type RecordClass, record } from './record'
export { textOf } from './text-form'
export { JsonUnionError, union } from './union'
