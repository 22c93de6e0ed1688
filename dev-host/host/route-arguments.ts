/** The default argument of each route. The module requests it after the host has opened the route. */
export const defaultArguments: Record<string, (country: string) => object> = {
  'account-basics/init': country => ({ section: 'account-basics', version: '1', country, flow: 'home' }),
  'account-basics-mx/init': () => ({ section: 'account-basics', version: '1', country: 'MX', flow: 'home' }),
  'checkout/referenced_payment': () => ({ codes: 'both' }),
  'installments/simulation_single': () => ({ movement_code: 'MOV-1' }),
  'cashflow/init': country => ({ section: 'cashflow', version: '1', country, flow: 'home' }),
  'rda/delivery/home': () => ({ contract_type: 'CREDIT', traceability_id: 'T-1', product_id: '1', card_code: 'C-1' }),
}
