/** The arguments that a route gets when it requests them from the super-app, unless `DevelopmentHost.open` was called with others. */
export const flowArguments: Record<string, (country: string) => object> = {
  'account-basics/init': country => ({ section: 'account-basics', version: '1', country, flow: 'home' }),
  'account-basics-mx/init': () => ({ section: 'account-basics', version: '1', country: 'MX', flow: 'home' }),
  'checkout/referenced_payment': () => ({ codes: 'both' }),
  'installments/simulation_single': () => ({ movement_code: 'MOV-1' }),
  'cashflow/init': country => ({ section: 'cashflow', version: '1', country, flow: 'home' }),
  'rda/delivery/home': () => ({ contract_type: 'CREDIT', traceability_id: 'T-1', product_id: '1', card_code: 'C-1' }),
}
