import { integer, list, nested, record, text } from '../../../records'

export class BankStatementMonth extends record('BankStatementMonth', {
  /** As the backend words it. */
  name: text,
  month: integer,
}) {}

export class BankStatementYear extends record('BankStatementYear', {
  year: integer,
  months: list(nested(BankStatementMonth)),
}) {}

export class AnnualCostReport extends record('AnnualCostReport', { years: list(integer).or([]) }) {}

export class TaxCertificate extends record('TaxCertificate', {
  productType: text.from('product_type'),
  title: text,
}) {}

export class TaxCertificateYear extends record('TaxCertificateYear', {
  year: integer.optional(),
  certificates: list(nested(TaxCertificate)).optional(),
}) {}

/** A year for which there are documents: one for each month, some certificates, or a single one. */
export type DocumentYear = Partial<
  Pick<BankStatementYear, 'year' | 'months'> & Pick<TaxCertificateYear, 'certificates'>
>
