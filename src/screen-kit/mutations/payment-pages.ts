import { askHostForPage } from '../navigation/ask-host-for-page'
import type { Page } from '../navigation/page'

/**
 * What the retry button does on each page that sends a payment, or another mutation, as soon as it opens.
 *
 * If the result is unknown, only idempotent payments can be retried. Pages that have called `setPendingData` show a pending payment
 * instead, without a retry button.
 */
export const paymentPages = {
  pocketCreation: { retry: closePage, idempotent: true },
  pocketTransfer: { retry: closePage, idempotent: true },
  pocketDeletion: { retry: closePage, idempotent: true },
  redemptionRule: { retry: sendAgain, idempotent: true },
  installments: { retry: sendAgain, idempotent: false },
  redemption: { retry: askHost, idempotent: false },
  loan: { retry: undefined, idempotent: false },
  bill: { retry: undefined, idempotent: false },
} satisfies Record<string, PaymentPage>

interface PaymentPage {
  /** If undefined, the page has no retry button. */
  readonly retry: ((payment: Payment) => Promise<unknown>) | undefined
  /** True if sending the request twice has the same effect as once, for example because it contains an idempotency key. */
  readonly idempotent: boolean
}

interface Payment {
  readonly page: Page
  readonly mutate: () => Promise<unknown>
}

/** Returns to the previous page, where the user can change the input and confirm it again. */
async function closePage({ page }: Payment) {
  await page.close()
}

/** Sends the same request again. */
function sendAgain({ mutate }: Payment) {
  return mutate()
}

/** Lets the host open the page again. */
function askHost({ page }: Payment) {
  return askHostForPage(page, 'retry')
}
