/** Analytics events. The misspellings are intentional, because the reports use these names. */
export const events = {
  hostScreenOpened: 'ZELP_CHECKOT_CLABE_SHOW__INFO_CARD',
  clabeCopied: 'ZELP_CHECKOUT_CLABE_COPY_PRESSED',
  referenceShown: 'ZELP_CHECKOUT_REFERENCE_SHOWED',
  referenceFailed: 'ZELP_CHECKOUT_REFERENCE_LOAD_ERROR',
  referenceCodeShown: 'ZELP_CHECKOUT_REFERENCE_CODE',
  referenceCopied: 'ZELP_CHECKOUT_REFERENCE_COPY',
  referenceDownloaded: 'ZELP_CHECKOUT_REFERENCE_DOWNLOAD',
  referenceClosed: 'ZEPL_CHECKOUT_INFORMATIVE_PAYMENT_CLOSED',
} as const
