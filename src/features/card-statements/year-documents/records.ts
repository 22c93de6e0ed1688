import { array, integer, nested, record, string } from '../../../records'

export class BankStatementMonth extends record('BankStatementMonth', {
  name: string,
  month: integer,
}) {}

export class BankStatementYear extends record('BankStatementYear', {
  year: integer,
  months: array(nested(BankStatementMonth)),
}) {}

export class AnnualCostReport extends record('AnnualCostReport', { years: array(integer).default([]) }) {}

export class TaxCertificate extends record('TaxCertificate', {
  productType: string.from('product_type'),
  title: string,
}) {}

export class TaxCertificateYear extends record('TaxCertificateYear', {
  year: integer.optional(),
  certificates: array(nested(TaxCertificate)).optional(),
}) {}

/** The documents of one year: monthly statements, tax certificates, or a single document. */
export type DocumentYear = Partial<
  Pick<BankStatementYear, 'year' | 'months'> & Pick<TaxCertificateYear, 'certificates'>
>
