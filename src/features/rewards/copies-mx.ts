/*
 * Defines the Mexican Spanish texts of the rewards and referral screens and groups them by screen.
 * Each set gives `ownCopies` a set name and its members; a member is either a plain string or a
 * `remoteCopy` that pairs a remote key with a Spanish text. At the end, `screenCopies` binds a
 * screen name to the sets it needs and yields a function that takes a version, so nothing is
 * requested while the module loads. The sets are passed as values at that point, so they have to
 * stay above the screens that list them. Amounts and codes are left open as `__1__` in the texts.
 */
import { type OwnCopies, ownCopies, type PageCopies, remoteCopy, remotePageCopies } from '../../copies/define-copies'
import { remoteTextsMx } from './remote-texts-mx'

/**
 * The string is the set name handed to `ownCopies`, and it differs from the constant. The general
 * set in copies.ts uses the same name, `HomeModuleCopies`, with the same two members, so a member
 * added or renamed here needs the same change there if code reads both.
 */
export const RewardsHomeModuleCopiesMx = ownCopies('HomeModuleCopies', {
  hero: remoteCopy('pay_rewards_home_mx_hero', 'Beneficios'),
  benefitsCarouselTitle: remoteCopy('pay_rewards_home_mx_benefits_carousel_title', 'Beneficios ZeltoCard'),
})

/**
 * It has the same set name and the same six members as `HomeBalanceCopies` in copies.ts. The text
 * of `accumulated` ends with a space, so an amount can follow directly, as in "Total ganado:
 * $120"; trimming it would glue the two together. `actionMovements` is a plain string, so it has
 * no remote key.
 */
export const HomeBalanceCopiesMx = ownCopies('HomeBalanceCopies', {
  title: remoteCopy('pay_rewards_home_mx_balance_title', 'Cashback disponible'),
  accumulated: remoteCopy('pay_rewards_home_mx_balance_accumulated', 'Total ganado: '),
  actionMovements: 'Ver movimientos',
  actionRedeem: remoteCopy('pay_rewards_home_mx_balance_action_redeem', 'Retirar cashback'),
  titleCashbackBlocked: remoteCopy('pay_rewards_home_mx_balance_cashback_blocked', 'Cashback bloqueado'),
  dontPayCard: remoteCopy(
    'pay_rewards_home_mx_balance_cashback_blocked_description',
    '¡Ups! No has hecho el pago de tu ZeltoCard',
  ),
})

/**
 * A set with a single text, which only the home screen lists. It is separate from `accumulated` in
 * the balance set, which has its own remote key and its own wording.
 */
export const HomeBannerAccumulatedCopies = ownCopies('HomeBannerAccumulatedCopies', {
  title: remoteCopy('pay_rewards_home_mx_accumulated_title', 'Cashback total ganado'),
})

/**
 * Texts that explain the total cashback earned: heading, exclamation, body and the button that
 * closes with "Entendido". The key endings don't follow the member names, for instance `content`
 * belongs to the key that ends in `cashback_body`, so look keys up here instead of deriving them
 * from the member.
 */
export const AccumulatedCashbackInfoCopiesMx = ownCopies('AccumulatedCashbackInfoCopies', {
  title: remoteCopy('pay_rewards_home_mx_accumulated_cashback_info_tittle', 'Acumulaste'),
  subtitle: remoteCopy('pay_rewards_home_mx_accumulated_cashback_info_subtittle', '¡Más y más cashback!'),
  content: remoteCopy(
    'pay_rewards_home_mx_accumulated_cashback_info_cashback_body',
    'Este es todo el cashback que ganaste por las compras con tu tarjeta.',
  ),
  understood: remoteCopy('pay_rewards_home_mx_accumulated_cashback_info_understood', 'Entendido'),
})

/**
 * Serves two states. While redeeming is possible, `subtitleEnabled` asks how to use the cashback;
 * otherwise `subtitleDisabled` and `disabledBody` belong together and say that the option is
 * unavailable for now. Unlike the set of the same name in copies.ts, this one has no `title`, so
 * code that handles both can't count on that member.
 */
export const RedeemModalCopiesMx = ownCopies('RedeemModalCopies', {
  subtitleEnabled: remoteCopy('pay_rewards_home_mx_redeem_modal_subtitle_enabled', '¿Cómo quieres usar tu cashback?'),
  subtitleDisabled: remoteCopy('pay_rewards_home_mx_redeem_modal_subtitle_disabled', '¡Estamos mejorando!'),
  disabledBody: remoteCopy(
    'pay_rewards_home_mx_redeem_modal_disabled_body',
    'Por el momento, esta opción no está disponible. Por favor, inténtalo más tarde.',
  ),
  agreed: 'Entendido',
})

/**
 * There are two kinds of empty list: `emptyTitle` and `emptyDescription` invite a user without
 * purchases to use the card, while the `searchEmpty` pair says that a search found nothing. The
 * set also brings its own error and retry texts, which is why the history screen doesn't list the
 * common error set. Only `title` has a remote key.
 */
export const HistoryModuleCopiesMx = ownCopies('HistoryModuleCopies', {
  title: remoteCopy('pay_rewards_home_mx_history_title', 'Movimientos'),
  emptyTitle: 'Usa tu ZeltoCard',
  emptyDescription: '¡Tus compras te dan cashback!',
  searchLabel: 'Transacciones',
  searchHint: 'Transacciones',
  searchEmptyTitle: 'Lo sentimos',
  searchEmptyDescription: 'No encontramos lo que buscas, prueba con otra palabra.',
  errorTitle: 'Algo ocurrió',
  errorDescription: 'No pudimos cargar tus transacciones. Por favor, intenta de nuevo.',
  errorRetryButton: 'Reintentar',
})

/**
 * All of these are plain strings, so none has a remote key and a new wording needs a code change.
 * The titles tell kinds of transactions apart, and the subtitles give their status. The set of the
 * same name in copies.ts shares only `total` and `campaigns` with this one, so the two can't be
 * swapped for each other.
 */
export const TransactionDetailModuleCopiesMx = ownCopies('TransactionDetailModuleCopies', {
  titleWelcomeBonus: 'Bono de bienvenida',
  titleVoid: 'Ajuste de cashback',
  titleRedeemCreditCard: 'Abono a la ZeltoCard',
  titleTransfer: 'Transferencia de cashback',
  subtitleCashback: 'Cashback aprobado',
  subtitleRejected: 'Rechazado',
  subtitleApproved: 'Aprobado',
  subtitlePending: 'Pendiente',
  notificationWelcomeBonus: '¡Felicidades! Este es tu cashback por hacer tu primera compra con ZeltoCard.',
  date: 'Fecha',
  origin: 'Compra origen',
  total: 'Total de compra',
  purchaseStatus: 'Estatus de compra',
  transferStatus: 'Estatus de transferencia',
  paymentMethod: 'Método de pago',
  target: 'Destino',
  targetCredits: 'Créditos',
  targetAccount: 'ZeltoCuenta',
  campaigns: 'Beneficios recibidos',
  help: '¿Necesitas ayuda?',
})

/**
 * `warning` tells the user that activating a second benefit cancels both, so it has to agree with
 * how activation behaves. Loading and sending have separate error texts: `errorTitle` and
 * `errorDescription` offer a reload, and `errorSendSelectedUser` is for a choice that couldn't be
 * registered. With these, the screen does without the common error set.
 */
export const BenefitsSelectionModuleCopies = ownCopies('BenefitsSelectionModuleCopies', {
  title: remoteCopy('pay_rewards_mx_benefits_selection_title', 'Un beneficio especial para ti'),
  subtitle: remoteCopy('pay_rewards_mx_benefits_selection_subtitle', 'Elige tu beneficio favorito:'),
  warning: remoteCopy(
    'pay_rewards_mx_benefits_selection_warning',
    'Sólo se permite elegir un beneficio a la vez, si intentas activar otro, se cancelarán ambos.',
  ),
  continueText: 'Continuar',
  errorTitle: 'Ha ocurrido un error',
  errorDescription: 'Presiona para volver a cargar',
  errorSendSelectedUser: 'No fue posible registrar el beneficio seleccionado',
})

/**
 * `activationError` covers a failed activation only. The general error texts aren't part of this
 * set, so `exclusiveBenefitCopiesMx` adds the common ones; the set of the same name in copies.ts
 * contains them itself.
 */
export const ExclusiveBenefitModuleCopiesMx = ownCopies('ExclusiveBenefitModuleCopies', {
  title: remoteCopy('pay_rewards_mx_exclusive_benefit_title', '¡Tienes un beneficio exclusivo!'),
  activate: 'Activar',
  activationError: remoteCopy(
    'pay_rewards_mx_exclusive_benefit_activation_error',
    'Ocurrió un error al activar tu beneficio, por favor intenta de nuevo',
  ),
})

/**
 * Shown when the cashback is below the minimum. The five subtitles correspond to the five entries
 * of `redeemInformationCopiesMx`, and each has `__1__` where the minimum goes: with $50 the gift
 * card text reads "Necesitas al menos $50 de cashback…". A new way to redeem needs a subtitle here
 * as well as an entry there. The whole set goes to each of those screens, which has to pick its
 * own subtitle.
 */
export const InvalidBalanceCopies = ownCopies('InvalidBalanceCopies', {
  hero: remoteCopy('pay_rewards_mx_invalid_balance_hero', 'Acumula más cashback'),
  subtitleCreditCard: remoteCopy(
    'pay_rewards_mx_invalid_balance_subtitle_cc',
    'Necesitas al menos __1__ de cashback para que puedas abonar a tu ZeltoCard.',
  ),
  subtitleGiftCard: remoteCopy(
    'pay_rewards_mx_invalid_balance_subtitle_gc',
    'Necesitas al menos __1__ de cashback para que puedas comprar tarjetas de regalo.',
  ),
  subtitleBillPayment: remoteCopy(
    'pay_rewards_mx_invalid_balance_subtitle_bp',
    'Necesitas al menos __1__ de cashback para que puedas pagar tu servicio.',
  ),
  subtitlePhoneTopUp: remoteCopy(
    'pay_rewards_mx_invalid_balance_subtitle_tup',
    'Necesitas al menos __1__ de cashback para que puedas recargar tu celular',
  ),
  subtitleCredits: remoteCopy(
    'pay_rewards_mx_invalid_balance_subtitle_rc',
    'Necesitas al menos __1__ de cashback para que puedas comprar en Zelto',
  ),
  understood: remoteCopy('pay_rewards_mx_invalid_balance_understood', 'Entendido'),
})

/**
 * Tells the user to make the minimum card payment before cashback can be used on the card. The set
 * name, `RedeemCcInvalidCopies`, pairs with `RedeemCcValidCopies` of the guide below. `note2`
 * explains that cashback lowers the total debt but not the minimum payment, a rule that
 * `demoSubtitle` in the guide repeats, so change both together.
 */
export const MinimumDueCopies = ownCopies('RedeemCcInvalidCopies', {
  hero: remoteCopy('pay_rewards_mx_redeem_cc_invalid_hero', 'Antes, realiza tu pago mínimo'),
  note1: remoteCopy(
    'pay_rewards_mx_redeem_cc_invalid_note_1',
    'El pago mínimo habilita el uso de cashback para abonar  a tu ZeltoCard.',
  ),
  note2: remoteCopy(
    'pay_rewards_mx_redeem_cc_invalid_note_2',
    'El cashback se aplica a la deuda total. No afecta el pago para no generar intereses ni el mínimo',
  ),
  understood: remoteCopy('pay_rewards_mx_redeem_cc_invalid_understood', 'Entendido'),
})

/**
 * Explains step by step how to pay off card debt with cashback. `__1__` counts within a single
 * text, not across the set: in `header` it is the total debt, in `note1Content` the available
 * cashback. With a debt of $900 and cashback of $120 they must be filled separately. `note1Title`
 * and `note2Title` contain bold tags, so a view that prints them as plain text would show the
 * tags. The bold words name the options to choose, and `suggestedTitle` and `demoTitle` repeat
 * them.
 */
export const CardGuideCopies = ownCopies('RedeemCcValidCopies', {
  hero: remoteCopy('pay_rewards_mx_redeem_cc_valid_hero', 'Abona cashback a tu ZeltoCard'),
  header: remoteCopy('pay_rewards_mx_redeem_cc_valid_header', 'Reduce tu deuda total de: __1__'),
  note1Title: remoteCopy('pay_rewards_mx_redeem_cc_valid_note_1_title', 'En tipo de pago, elige <b>Otro monto</b>'),
  note1Content: remoteCopy(
    'pay_rewards_mx_redeem_cc_valid_note_1_content',
    'Ingresa cualquier monto que no supere tu cashback disponible de: __1__',
  ),
  suggestedTitle: remoteCopy('pay_rewards_mx_redeem_cc_valid_suggested_title', 'Otro monto'),
  note2Title: remoteCopy('pay_rewards_mx_redeem_cc_valid_note_2_title', 'En forma de pago, elige <b>Cashback</b>'),
  note2Content: remoteCopy(
    'pay_rewards_mx_redeem_cc_valid_note_2_content',
    'La verás en el listado de métodos de pago',
  ),
  demoTitle: remoteCopy('pay_rewards_mx_redeem_cc_valid_demo_title', 'Cashback'),
  demoSubtitle: remoteCopy(
    'pay_rewards_mx_redeem_cc_valid_demo_subtitle',
    'No reduce tu pago mínimo, ¡pero sí tu deuda total!',
  ),
  ok: remoteCopy('pay_rewards_mx_redeem_cc_valid_ok', 'Abonar a tu ZeltoCard'),
})

/**
 * Three notes followed by a preview of the payment option: `note3` ends with "Se verá así:", so
 * `demoTitle` and `demoSubtitle` have to come right after it. `__1__` is the user's cashback in
 * both `note2` and `demoSubtitle`. In `note2` it stands inside bold tags, so that text needs a
 * view that understands them, while `demoSubtitle` has no markup.
 */
export const GiftCardGuideCopies = ownCopies('RedeemGCCopies', {
  hero: remoteCopy('pay_rewards_mx_redeem_gc_hero', 'Compra tarjetas de regalo con cashback'),
  note1: remoteCopy('pay_rewards_mx_redeem_gc_note_1', 'Escoge el comercio en la que la usarás.'),
  note2: remoteCopy(
    'pay_rewards_mx_redeem_gc_note_2',
    'Elige una tarjeta cuyo costo no supere el monto de tu cashback: <b>__1__</b>',
  ),
  note3: remoteCopy(
    'pay_rewards_mx_redeem_gc_note_3',
    'Confirma la compra y al pagar, selecciona la opción de cashback. Se verá así:',
  ),
  demoTitle: remoteCopy('pay_rewards_mx_redeem_gc_demo_title', 'Ahorra y usa tu Cashback'),
  demoSubtitle: remoteCopy('pay_rewards_mx_redeem_gc_demo_subtitle', 'Tienes __1__'),
  goPay: remoteCopy('pay_rewards_mx_redeem_gc_pay', 'Pagar con cashback'),
})

/**
 * Has the same seven members as the gift card and phone top-up guides, so one view can show any of
 * the three. Keep the members equal when one of them changes. Here `note2` limits the amount that
 * the user types, so a bill may be paid with less than the available cashback but not with more.
 */
export const BillPaymentGuideCopies = ownCopies('RedeemBPCopies', {
  hero: remoteCopy('pay_rewards_mx_redeem_bp_hero', 'Paga con cashback tus servicios'),
  note1: remoteCopy('pay_rewards_mx_redeem_bp_note_1', 'Escoge el servicio y llena los datos de referencia.'),
  note2: remoteCopy(
    'pay_rewards_mx_redeem_bp_note_2',
    'Ingresa la cantidad a pagar que no supere el monto de tu cashback: <b>__1__</b>',
  ),
  note3: remoteCopy(
    'pay_rewards_mx_redeem_bp_note_3',
    'Confirma el servicio y al pagar, selecciona la opción de cashback. Se verá así:',
  ),
  demoTitle: remoteCopy('pay_rewards_mx_redeem_bp_demo_title', 'Ahorra y usa tu Cashback'),
  demoSubtitle: remoteCopy('pay_rewards_mx_redeem_bp_demo_subtitle', 'Tienes __1__'),
  goPay: remoteCopy('pay_rewards_mx_redeem_bp_pay', 'Pagar con cashback'),
})

/**
 * Same members as the two guides above, with texts about choosing a phone company and a top-up.
 * The set name ends in `PTUCopies`, and `PTU` returns in lower case in the keys and in the screen
 * name `redeem_ptu`.
 */
export const PhoneTopUpGuideCopies = ownCopies('RedeemPTUCopies', {
  hero: remoteCopy('pay_rewards_mx_redeem_ptu_hero', 'Recarga tu celular con cashback'),
  note1: remoteCopy('pay_rewards_mx_redeem_ptu_note_1', 'Escoge la compañía y llena los datos.'),
  note2: remoteCopy(
    'pay_rewards_mx_redeem_ptu_note_2',
    'Elige una recarga cuyo costo no supere el monto de tu cashback: <b>__1__</b>',
  ),
  note3: remoteCopy(
    'pay_rewards_mx_redeem_ptu_note_3',
    'Confirma la recarga y al pagar, selecciona la opción de cashback. Se verá así:',
  ),
  demoTitle: remoteCopy('pay_rewards_mx_redeem_ptu_demo_title', 'Ahorra y usa tu Cashback'),
  demoSubtitle: remoteCopy('pay_rewards_mx_redeem_ptu_demo_subtitle', 'Tienes __1__'),
  goPay: remoteCopy('pay_rewards_mx_redeem_ptu_pay', 'Pagar con cashback'),
})

/**
 * Differs in shape from the other guides: two questions with answers, no preview and no `__1__`,
 * so it needs no amount. The rate is part of the text, one credit for $1 MXN, which makes 250
 * credits worth $250 MXN; if the rate changes, so must this text. `note2Subtitle` contains bold
 * tags.
 */
export const CreditsGuideCopies = ownCopies('RedeemRCCopies', {
  hero: remoteCopy('pay_rewards_mx_redeem_rc_hero', 'Convertir a créditos Zelto'),
  note1Title: remoteCopy('pay_rewards_mx_redeem_rc_note_1_title', '¿Qué son los créditos de Zelto?'),
  note1Subtitle: remoteCopy(
    'pay_rewards_mx_redeem_rc_note_1_subtitle',
    'Son la moneda de Zelto. 1 crédito de Zelto vale $1 MXN',
  ),
  note2Title: remoteCopy('pay_rewards_mx_redeem_rc_note_2_title', '¿Cómo usarlos?'),
  note2Subtitle: remoteCopy(
    'pay_rewards_mx_redeem_rc_note_2_subtitle',
    '<b>Para comprar:</b> Los créditos están disponibles sólo para el costo de los productos',
  ),
  goConvert: remoteCopy('pay_rewards_mx_redeem_rc_convert', 'Convertir a créditos Zelto'),
})

/**
 * The asterisks tie two texts together: `pendingCashback` ends with one and `pendingCashbackInfo`
 * starts with one, like a footnote. `rangeErrorMessage` only says that the amount is invalid and
 * has no place for the limits. The keys begin with `pay_rewards_redeem_mx_`, whereas those of the
 * guides above begin with `pay_rewards_mx_redeem_`.
 */
export const RedeemAmountModuleCopies = ownCopies('RedeemAmountModuleCopies', {
  hero: remoteCopy('pay_rewards_redeem_mx_amount_title_credits', 'Convertir a Créditos Zelto'),
  inputConvertLabel: remoteCopy('pay_rewards_redeem_mx_amount_input_label', 'Monto a convertir'),
  availableCashback: remoteCopy('pay_rewards_redeem_mx_amount_available_label', 'Cashback disponible'),
  pendingCashback: remoteCopy('pay_rewards_redeem_mx_amount_pending_label', 'Pendiente de aprobación*'),
  pendingCashbackInfo: remoteCopy(
    'pay_rewards_redeem_mx_amount_pending_info',
    '*En espera de aprobación de la transacción',
  ),
  confirmAction: remoteCopy('pay_rewards_redeem_mx_amount_confirm', 'Confirmar'),
  rangeErrorMessage: remoteCopy('pay_rewards_redeem_mx_amount_range_error', 'El monto ingresado es inválido'),
})

/**
 * Covers both the wait and the result. The two loading subtitles end with "a", so the name of the
 * destination has to follow, as in "Convirtiendo cashback a Créditos". Pending and rejected each
 * have a longer notification, but approved has only its short label. The members are the same as
 * in the set of this name in copies.ts.
 */
export const RedeemStatusModuleCopiesMx = ownCopies('RedeemStatusModuleCopies', {
  loadingTitle: 'Completando la transacción',
  loadingSubtitleConvert: 'Convirtiendo cashback a',
  loadingSubtitleTransfer: 'Transfiriendo cashback a',
  statusSubtitle: 'Transferencia cashback',
  statusPendingNotification: remoteCopy(
    'pay_rewards_redeem_mx_status_notification_pending',
    'Tu conversión de cashback está en proceso, te avisaremos cuando sea finalizada.',
  ),
  statusRejectedNotification: remoteCopy(
    'pay_rewards_redeem_mx_status_notification_rejected',
    'No pudimos convertir tu cashback, puedes intentar de nuevo o contáctate con soporte para recibir ayuda.',
  ),
  statusRejected: 'Rechazado',
  statusApproved: 'Aprobado',
  statusPending: 'Pendiente',
  statusRowType: 'Tipo de transacción',
  statusRowDestination: 'Destino',
  statusRowRemaining: 'Cashback restante',
  statusRowDate: 'Fecha',
  statusConfirm: 'Listo',
  statusRetry: 'Reintentar',
})

/** A web page on which friends can apply for the card. */
const invitationUrl = 'https://zeltocard.example/invitacion'

/**
 * The message that a user sends to friends, one array item per line. The address is inserted as
 * soon as the module loads, but `__1__` stays in the text until the user's code is known: with the
 * code ABC12 the last line ends in "ingresa mi código: ABC12". The indented items form a list by
 * means of characters alone, since a message is plain text.
 */
const invitation = [
  '¡Hola, te comparto mi invitación para que tengas tu ZeltoCard también! 🎉',
  '',
  'Es una tarjeta de crédito VISA:',
  '  ·Sin anualidad',
  '  ·Con cashback',
  '  ·Meses sin intereses',
  '',
  'Obtén la tarjeta digital en minutos y recibe tu tarjeta física en tiempo récord.',
  '',
  `Solicítala dando clic aquí 👉 ${invitationUrl} e ingresa mi código: __1__`,
].join('\n')

/**
 * `referralsMessage` uses the invitation built above, so that constant has to be declared first.
 * The set of the same name in copies.ts has no such member. `carouselSaved` and
 * `shareCardCopyNotification` are confirmations, shown in reply to an action and not as labels.
 */
export const ReferralsModuleCopiesMx = ownCopies('ReferralsModuleCopies', {
  title: remoteCopy('pay_referrals_home_mx_title', 'Comparte la genialidad ZeltoCard'),
  referralsMessage: remoteCopy('pay_referrals_home_mx_referrals_message', invitation),
  carouselShare: 'Compartir',
  carouselSaved: '¡Listo!',
  shareCardCodeLabel: 'Este es tu código',
  shareCardCopyNotification: 'Copiado',
})

/**
 * The minimum length is written into `minLengthErrorText`: a code of four characters is too short,
 * one of five is not. The check that triggers it must use the same limit. `errorText` and
 * `codeNotAvailable` have equal wording but remain separate members, as in copies.ts, where each
 * has its own key.
 */
export const ReferralsEditCodeCopiesMx = ownCopies('ReferralsEditCodeCopies', {
  title: 'Personaliza tu código',
  subtitle: 'Edita y compártelo con tus amigos',
  hint: 'Tu código',
  errorText: 'Código no disponible*',
  minLengthErrorText: 'Código con menos de 5 caracteres*',
  cancel: 'Cancelar',
  save: 'Guardar',
  codeNotAvailable: 'Código no disponible*',
})

/**
 * `termsText` and `termsLink` form one sentence, "Aplican Términos y Condiciones", split so that
 * only the second part is a link. The space at the end of the first part separates them. The
 * heading and the error texts for the list of friends are in `ReferralsFriendsCopies`.
 */
export const MyReferralsCopiesMx = ownCopies('MyReferralsCopies', {
  emptyListTitle: remoteCopy('pay_referrals_home_mx_my_referrals_empty_title', 'No tienes referidos'),
  emptyListSubtitle: remoteCopy(
    'pay_referrals_home_mx_my_referrals_empty_subtitle',
    '¡Comparte la experiencia ZeltoCard!',
  ),
  moreLabelText: 'Ver todos',
  earningsTotal: 'Total ganado',
  termsText: 'Aplican ',
  termsLink: 'Términos y Condiciones',
})

/**
 * Listed by two screens, `referrals` and `referrals_friends`, so a change shows on both. It has
 * its own error texts, which lets the second screen do without the common error set. The subtitle
 * explains that a friend appears only after a first purchase.
 */
export const ReferralsFriendsCopies = ownCopies('ReferralsFriendsCopies', {
  title: remoteCopy('pay_referrals_home_mx_my_referrals_title', 'Mis referidos'),
  subtitle: remoteCopy(
    'pay_referrals_home_mx_my_referrals_subtitle',
    'Mira quién registró tu código y los bonos ganados. Los verás cuando tu referido haga su primera compra.',
  ),
  registered: remoteCopy('pay_referrals_home_mx_my_referrals_registered_status', 'Registrado'),
  errorTitle: '¡Ups!',
  errorDescription: 'No pudimos cargar la información, por favor intenta de nuevo',
})

/**
 * Two texts reject a code: `invalidCode` says that it isn't valid, and `invalidByRetries` that it
 * doesn't exist. `noCode` is the way on for users without a code. The members match those of the
 * set of this name in copies.ts.
 */
export const ReferralsComponentModuleCopiesMx = ownCopies('ReferralsComponentModuleCopies', {
  mainTitle: remoteCopy('pay_referrals_component_mx_title', '¿Tienes un código de promoción?'),
  mainSubtitle: remoteCopy(
    'pay_referrals_component_mx_description',
    '¿Te ha invitado un amigo, quieres reclamar tu bono de bienvenida o estás participando en una promoción? Ingresa tu código para recibir!',
  ),
  referralInputHint: 'Introduce tu código aquí',
  validate: 'Validar',
  noCode: 'No tengo código de referido',
  invalidCode: remoteCopy('pay_referrals_component_mx_error', 'El código ingresado no es válido*'),
  invalidByRetries: remoteCopy('pay_referrals_component_mx_invalid_code_by_retries', 'El código ingresado no existe'),
})

/**
 * The general error view, shared by several screens below. It consists of plain strings only, so
 * it doesn't depend on any remote key. Screens such as history and benefits selection leave it out
 * because their own sets contain error texts.
 */
export const RewardsCommonErrorCopiesMx = ownCopies('RewardsCommonErrorCopies', {
  errorTitle: '¡Ups! Algo ocurrió',
  errorSubtitle: 'Por favor, inténtalo más tarde.',
  errorRetry: 'Reintentar',
  errorExit: 'Salir',
})

/** Returns a function that loads a version of the screen's texts. The feature flags contain the current version. */
const screenCopies =
  (name: string, ...copies: readonly OwnCopies[]) =>
  (version: string): PageCopies =>
    remotePageCopies(remoteTextsMx(name, version), ...copies)

/**
 * This is a function, not the texts: `rewardsHomeCopiesMx('3')` calls `remoteTextsMx('home', '3')`
 * and hands the result to `remotePageCopies` with the six sets. A set that isn't listed here isn't
 * handed over, so a new part of the home screen needs its set added.
 */
export const rewardsHomeCopiesMx = screenCopies(
  'home',
  RewardsHomeModuleCopiesMx,
  HomeBalanceCopiesMx,
  HomeBannerAccumulatedCopies,
  AccumulatedCashbackInfoCopiesMx,
  RedeemModalCopiesMx,
  RewardsCommonErrorCopiesMx,
)
export const rewardsHistoryCopiesMx = screenCopies('history', HistoryModuleCopiesMx)
export const transactionDetailCopiesMx = screenCopies('transaction_detail', TransactionDetailModuleCopiesMx)
export const benefitsSelectionCopiesMx = screenCopies('benefits_selection', BenefitsSelectionModuleCopies)
/**
 * The common error set is needed here because the benefit's own set has only the activation error.
 */
export const exclusiveBenefitCopiesMx = screenCopies(
  'exclusive_benefit',
  ExclusiveBenefitModuleCopiesMx,
  RewardsCommonErrorCopiesMx,
)

export const redeemAmountCopiesMx = screenCopies('redeem_amount', RewardsCommonErrorCopiesMx, RedeemAmountModuleCopies)
/**
 * The screen name is `redeem_confirmation`, although the constant and the set speak of a status.
 * The remote texts are requested by this name, so don't adapt it to the constant.
 */
export const redeemStatusCopiesMx = screenCopies(
  'redeem_confirmation',
  RedeemStatusModuleCopiesMx,
  RewardsCommonErrorCopiesMx,
)
/**
 * Requests the same remote texts as `redeemInformationCopiesMx.creditCard`, both being named
 * `redeem_cc`, but also lists the minimum payment notice and the card guide.
 */
export const redeemCreditCardCopiesMx = screenCopies(
  'redeem_cc',
  RewardsCommonErrorCopiesMx,
  InvalidBalanceCopies,
  MinimumDueCopies,
  CardGuideCopies,
)
/**
 * One entry per way to redeem. Each combines the common errors and the minimum balance texts with
 * its own guide; `creditCard` has no guide here, as that belongs to `redeemCreditCardCopiesMx`.
 * Each entry is a separate function, so only the chosen one has to be called with a version.
 */
export const redeemInformationCopiesMx = {
  creditCard: screenCopies('redeem_cc', RewardsCommonErrorCopiesMx, InvalidBalanceCopies),
  giftCard: screenCopies('redeem_gc', RewardsCommonErrorCopiesMx, InvalidBalanceCopies, GiftCardGuideCopies),
  billPayment: screenCopies('redeem_bp', RewardsCommonErrorCopiesMx, InvalidBalanceCopies, BillPaymentGuideCopies),
  phoneTopUp: screenCopies('redeem_ptu', RewardsCommonErrorCopiesMx, InvalidBalanceCopies, PhoneTopUpGuideCopies),
  credits: screenCopies('redeem_rc', RewardsCommonErrorCopiesMx, InvalidBalanceCopies, CreditsGuideCopies),
}

/**
 * Includes the friends set as well, so the referrals screen can show the list of friends without
 * loading `referredFriendsCopiesMx`.
 */
export const referralsCopiesMx = screenCopies(
  'referrals',
  RewardsCommonErrorCopiesMx,
  ReferralsFriendsCopies,
  ReferralsEditCodeCopiesMx,
  MyReferralsCopiesMx,
  ReferralsModuleCopiesMx,
)
export const referredFriendsCopiesMx = screenCopies('referrals_friends', ReferralsFriendsCopies)
export const referralsComponentCopiesMx = screenCopies('referrals_component', ReferralsComponentModuleCopiesMx)
