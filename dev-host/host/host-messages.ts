import { billPayments } from '../backend/bill-payments'
import { cardBasics } from '../backend/card-basics'
import { cardStatements } from '../backend/card-statements'
import { formatAmount, localAmount } from '../backend/money'
import { coordinatesOf } from './coordinates'
import { deliverySchedule, selectAddress } from './delivery'
import type { DevelopmentHost } from './development-host'
import { defaultArguments } from './route-arguments'
import { treatmentOf } from './treatments'

/**
 * Handles the messages from the module, by message ID. The return value of a handler is the reply to the module. If a message has no
 * handler, the super-app opens an empty screen.
 */
const messageHandlers: Record<string, MessageHandler> = {
  goBack: leaveModule,
  closeSettingsFlow: leaveModule,
  closePersonalLoansFlow: leaveModule,
  closePersonalLoansMxFlow: leaveModule,
  goToWallet: leaveModule,
  notifyResult: finishRoute('benefits/exclusive'),
  notifySelectionCompleted: finishRoute('benefits/selection'),
  sendRedeemResult: finishRoute('referrals/component'),
  reloadZeltoPayHomeAndWallet: finishRoute('spending_limit'),

  getArguments: routeArgument,
  getPathArguments: routeArgument,
  getParams: routeArgument,
  getRemoteConfiguration: billPaymentsConfiguration,
  /** Returns the configuration of cashback, which is different in Brazil. */
  getConfiguration: host =>
    treatmentOf(host, host.settings.country === 'BR' ? 'cashback_configuration_BR' : 'cashback_configuration'),
  getDeliveryConfig: routeArgument,
  getFingerprint: () => ({ device_id: 'development-host' }),

  openNativePath: (host, params = '{}') => {
    void host.open(JSON.parse(params).path, undefined, { keepStack: true })
  },
  goToGiftCard: openOnTop('gift_cards/home', 'gift_cards_mx/home'),
  goToPhoneRecharge: openOnTop('phone_recharges/home', 'phone_recharges_mx/home'),
  goReferrals: openOnTop('cashback/referrals', 'rewards_mx/referrals/home'),
  goToSpendingLimit: openOnTop('card_basics/spending_limit/home'),
  goToPermits: confirmAndPush('Allow ATM withdrawals?', 'Allow', 'reloadCashWithdrawal', host => {
    host.data(cardBasics).canWithdraw = true
    return ''
  }),
  goToRedeem: (host, params = '{}') => {
    const isMiles = ['REDEEM_LM', 'REDEEM_LATAM'].includes(JSON.parse(params).reference)
    openOnTop(isMiles ? 'cashback/register/loyalty' : 'cashback/redeem/amount', 'rewards_mx/redeem/amount')(
      host,
      params,
    )
  },
  confirmTransaction: openOnTop('cashback/redeem/status', 'rewards_mx/redeem/status'),

  /** Restarts a failed cashback redemption by opening its route again. */
  retry: host => {
    if (host.currentRoute) void host.open(host.currentRoute.route, host.currentRoute.argument, host.currentRoute)
  },

  startCheckout,
  goToAuthentication: confirmAndPush('Confirm that it’s you', 'Confirm', 'authenticationResult', () => 'token'),
  goToAuthenticationMx: confirmAndPush('Confirm that it’s you', 'Confirm', 'authenticationResultMx', () => 'token'),
  askSoftToken: (host, params = '{}') => {
    const { component_id } = JSON.parse(params)
    void host.screen
      .show({ type: 'dialog', title: 'Confirm that it’s you' }, { Confirm: 'token', Cancel: '' })
      .then(result => host.pushMessage('softToken', { component_id, result }))
  },
  goToAddressSelected: host => {
    void selectAddress(host)
  },
  goToPayCard: host => {
    void host.screen
      .show({ type: 'dialog', title: 'Pay the card?' }, { Pay: true, Cancel: false })
      .then(isConfirmed => {
        host.data(cardStatements).isPaid ||= isConfirmed
      })
  },
  goToDownloadPdf: ({ screen }, params) => {
    void screen.show({ type: 'page', title: 'Document to download', text: params }, { Back: undefined })
  },
  getSchedule: (host, context) => {
    void host.pushMessage('updateSlots', { component: { resource: deliverySchedule(host, context) } })
  },
  onContinuePressed: ({ screen }, params = '{}') => {
    const { delivery_date, delivery_time, delivery_eta } = JSON.parse(params)
    const when = delivery_eta ? `within ${delivery_eta} days` : `on ${delivery_date} at ${delivery_time}`
    void screen.show({ type: 'page', title: 'Your card', text: `It will come ${when}.` }, { Back: undefined })
  },
  getInfoDevice: pushMessage('getInfoDevice', host => {
    const { latitude, longitude } = coordinatesOf(host.settings.country)
    return {
      device_manufacturer: 'Development',
      device_model: 'Host',
      latitude: String(latitude),
      longitude: String(longitude),
    }
  }),

  showToast: ({ screen }, message = '') => screen.showToast({ type: 'info', message }),
  shareMessage: ({ screen }, params = '{}') => {
    void screen.show({ type: 'sheet', title: 'Share', text: JSON.parse(params).message }, { Close: undefined })
  },

  successFlow: ignore,
  reloadBalance: ignore,
}

export function handleMessage(host: DevelopmentHost, { messageId, params }: SentMessage) {
  const result = (messageHandlers[messageId] ?? superAppScreen(messageId))(host, params ?? undefined)
  const text = typeof result === 'object' ? JSON.stringify(result) : result
  return JSON.stringify({ result: text ?? null, resultType: 'success' })
}

export interface SentMessage {
  readonly messageId: string
  readonly params: string | null
}

type MessageHandler = (host: DevelopmentHost, params: string | undefined) => unknown

function ignore() {}

function leaveModule(host: DevelopmentHost) {
  host.hideModule()
}

/** Hides the module after the user has completed a task, unless its route was opened on top of another: the module then shows that one. */
function finishRoute(route: string): MessageHandler {
  return host => {
    if (host.firstRoute.includes(route)) host.hideModule()
  }
}

/** Returns the argument of the current route. The module requests it with a message. */
function routeArgument({ currentRoute, settings }: DevelopmentHost) {
  return currentRoute?.argument ?? defaultArguments[currentRoute?.route ?? '']?.(settings.country)
}

/** Returns the settings of bill payments. The argument of the current route can override them. */
function billPaymentsConfiguration({ currentRoute, settings: { country } }: DevelopmentHost) {
  return {
    min_valid_amount: localAmount(10, country),
    max_valid_amount: localAmount(20_000, country),
    is_pay_again_enabled: true,
    is_recharges_category_enable: true,
    is_my_services_v2_feature_enable: true,
    show_gift_cards_notification: true,
    ...(currentRoute?.argument as object | undefined),
  }
}

/** Simulates the super-app's checkout, in which the user selects the result of the payment. */
function startCheckout(host: DevelopmentHost, params = '{}') {
  const { amount_with_taxes, service_name, references } = JSON.parse(params)
  const { country } = host.settings
  const isRecurring = host.data(billPayments).saved.some(({ reference }) => reference === references[0]?.value)
  const title = `Pay ${formatAmount(amount_with_taxes, country)} to ${service_name}?`
  void host.screen
    .show(
      { type: 'sheet', title },
      {
        Pay: 'APPROVED',
        'Pay, and the bank takes its time': 'PENDING',
        'Pay, and the bank declines': 'REJECTED',
        Cancel: undefined,
      },
    )
    .then(result => {
      if (!result) return
      void host.pushMessage('goToTransactionConfirmation', {
        payment_intent_id: `PI-${Date.now()}-${result}`, // the mock backend reads the result from this ID
        ...coordinatesOf(country),
        is_recurring_payment: isRecurring,
      })
    })
}

/** Returns a handler that opens a route on top of the current one, and passes the params of the message to it. */
function openOnTop(route: string, mexicanRoute = route): MessageHandler {
  return (host, params) => {
    void host.open(host.settings.country === 'MX' ? mexicanRoute : route, params, { keepStack: true })
  }
}

function pushMessage(messageId: string, params: (host: DevelopmentHost) => string | object): MessageHandler {
  return host => {
    void host.pushMessage(messageId, params(host))
  }
}

/** Returns a handler that shows a confirmation dialog. If the user confirms, the module receives the message `messageId`. */
function confirmAndPush(
  title: string,
  confirmLabel: string,
  messageId: string,
  params: (host: DevelopmentHost) => string | object,
): MessageHandler {
  return host => {
    void host.screen.show({ type: 'dialog', title }, { [confirmLabel]: true, Cancel: false }).then(isConfirmed => {
      if (isConfirmed) void host.pushMessage(messageId, params(host))
    })
  }
}

function superAppScreen(messageId: string): MessageHandler {
  const text = `The super-app opens its screen for "${messageId}" here.`
  const show = async ({ screen }: DevelopmentHost, needsPassword: boolean) => {
    if (needsPassword && !(await screen.askForPassword())) return
    void screen.show({ type: 'page', title: 'The super-app', text }, { Back: undefined })
  }
  return (host, params = '') => {
    void show(host, params.includes('"validate_password":true')) // not parsed, because some params are plain text
  }
}
