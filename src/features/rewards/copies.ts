/*
 * Defines the general texts of the cashback, rewards and referral pages, mostly as references to
 * translations and not as wording. A `hostCopies` set has a set name, a common key prefix and the
 * key ending of each member, while an `ownCopies` set carries its texts in Spanish, English and
 * Portuguese. The second half combines sets into pages: `hostPageCopies` takes the translation
 * tables first and then the sets, and `ownPageCopies` takes sets only. Sets and tables are
 * constants used while the module loads, so they must stay above the pages that use them.
 */
import { hostCopies, hostPageCopies, ownCopies, ownPageCopies, translationTables } from '../../copies/define-copies'

/**
 * Prefix and ending together give the key: `title` stands for `pay_cashback_home_hero`. The prefix
 * is short because the endings belong to several areas, such as `home_`, `mvp_` and `txdetail_`.
 * Two pairs are easy to confuse: `wallEmptyTitle` uses `home_wall_empty_title`, but
 * `wallSearchEmptyTitle`, for a search, uses `home_empty_title`.
 */
export const CashbackHomeModuleCopies = hostCopies('CashbackHomeModuleCopies', 'pay_cashback_', {
  title: 'home_hero',
  available: 'home_available',
  accumulated: 'home_accumulated',
  accumulatedPartial: 'home_accumulated_partial',
  accumulatedFull: 'home_accumulated_full',
  myReferrals: 'home_my_referrals',
  referralsMessage: 'home_referrals_message',
  referralsTitle: 'home_referrals_title',
  referralsShare: 'home_referrals_share',
  referralsCheck: 'home_referrals_check',
  wallTitle: 'home_wall_title',
  wallSearchHint: 'search_placeholder',
  wallEmptyTitle: 'home_wall_empty_title',
  wallEmptyDescription: 'home_wall_empty_description',
  wallSearchEmptyTitle: 'home_empty_title',
  wallSearchEmptyDescription: 'home_empty_description',
  mvpTitle: 'mvp_title',
  mvpDescription: 'mvp_description',
  mvpListHeader: 'mvp_badge',
  mvpItem1: 'mvp_benefit1',
  mvpItem2: 'mvp_benefit2',
  mvpItem3: 'mvp_benefit3',
  redeemTitleRedeem: 'home_redeem_redeem',
  redeemTitleTransfer: 'home_redeem_transfer',
  detailCashbackReceived: 'txdetail_earnings',
  detailTransferredAmount: 'txdetail_transfer_amount',
  notificationTitle: 'home_discount_title',
  notificationDescription: 'home_discount_subtitle',
  listErrorTitle: 'home_wall_error_title',
  listErrorDescription: 'home_wall_error_subtitle',
  listErrorRetryButton: 'home_wall_error_retry',
})

export const RewardsHomeModuleCopies = hostCopies('HomeModuleCopies', 'pay_rewards_home_', {
  hero: 'hero',
  benefitsCarouselTitle: 'benefits_carousel_title',
})

/**
 * The last two members belong to the blocked state: a title and the reason for it. Their endings
 * start with `cashback_blocked`, so they don't follow the member names.
 */
export const HomeBalanceCopies = hostCopies('HomeBalanceCopies', 'pay_rewards_home_balance_', {
  title: 'title',
  accumulated: 'accumulated',
  actionMovements: 'action_movements',
  actionRedeem: 'action_redeem',
  titleCashbackBlocked: 'cashback_blocked',
  dontPayCard: 'cashback_blocked_description',
})

/**
 * Uses the same prefix as the balance set above but is a set of its own, with one text for
 * approaching the limit and one for having reached it. copies-mx.ts has no such set.
 */
export const HomeLimitCopies = hostCopies('HomeLimitCopies', 'pay_rewards_home_balance_', {
  reachingLimit: 'reaching_limit',
  reachedLimit: 'reached_limit',
})

export const AccumulatedCashbackInfoCopies = hostCopies(
  'AccummulatedCashbackInfoCopies',
  'pay_rewards_accummulated_cashback_info_',
  { title: 'tittle', subtitle: 'subtittle', content: 'cashback_body', understood: 'understood' },
)

/**
 * `subtitleDisabled` and `disabledBody` go together and replace `subtitleEnabled` when redeeming
 * is unavailable. The `title` exists only here, not in the Mexican set of the same name.
 */
export const RedeemModalCopies = hostCopies('RedeemModalCopies', 'pay_rewards_home_redeem_modal_', {
  title: 'title',
  subtitleEnabled: 'subtitle_enabled',
  subtitleDisabled: 'subtitle_disabled',
  disabledBody: 'disabled_body',
  agreed: 'agreed',
})

/**
 * Members and endings differ in places: `searchHint` uses `search_placeholder` and
 * `errorRetryButton` uses `error_retry`. A member can therefore be renamed without touching its
 * translation, but changing an ending points to another key.
 */
export const HistoryModuleCopies = hostCopies('HistoryModuleCopies', 'pay_rewards_history_', {
  title: 'title',
  emptyTitle: 'empty_title',
  emptyDescription: 'empty_description',
  searchLabel: 'search_label',
  searchHint: 'search_placeholder',
  searchEmptyTitle: 'search_empty_title',
  searchEmptyDescription: 'search_empty_description',
  errorTitle: 'error_title',
  errorDescription: 'error_description',
  errorRetryButton: 'error_retry',
})

/**
 * Mostly labels for amounts and details. The Mexican set of the same name also has titles and
 * statuses, and shares only `total` and `campaigns` with this one.
 */
export const TransactionDetailModuleCopies = hostCopies(
  'TransactionDetailModuleCopies',
  'pay_rewards_transaction_detail_',
  {
    amount: 'amount',
    cashbackTransferred: 'cashback_transferred',
    cashbackReceived: 'cashback_received',
    total: 'total',
    description: 'description',
    detail: 'detail',
    campaigns: 'campaigns',
  },
)

/**
 * Contains its own error texts, so its page lists no common error set. `errorSendSelectedUser` is
 * the text for a choice that couldn't be sent, and its key ends in `error_send_code`.
 */
export const CashbackBenefitsSelectionModuleCopies = hostCopies(
  'CashbackBenefitsSelectionModuleCopies',
  'pay_cashback_benefits_selection_',
  {
    title: 'title',
    subtitle: 'subtitle',
    continueText: 'continue',
    errorTitle: 'error_title',
    errorDescription: 'error_description',
    errorSendSelectedUser: 'error_send_code',
  },
)

/**
 * The last four members have the same names as those of `RewardsCommonErrorCopies` but use keys
 * under this set's own prefix. That is why the page below lists this set alone.
 */
export const ExclusiveBenefitModuleCopies = hostCopies(
  'ExclusiveBenefitModuleCopies',
  'pay_rewards_exclusive_benefit_',
  {
    title: 'title',
    activate: 'activate',
    activationError: 'activation_error',
    errorTitle: 'error_title',
    errorSubtitle: 'error_subtitle',
    errorRetry: 'error_retry',
    errorExit: 'error_exit',
  },
)

/**
 * Redeeming is either a conversion or a transfer, so the heading and the input label exist once
 * for each: `heroConvert` goes with `inputConvertLabel`, and `heroTransfer` with
 * `inputTransferLabel`. The subtitles depend on the destination. Two pages list this set, with and
 * without the loyalty texts.
 */
export const RewardsRedeemAmountCopies = hostCopies('RewardsRedeemAmountCopies', 'pay_rewards_redeem_amount_', {
  heroConvert: 'hero_convert',
  heroTransfer: 'hero_transfer',
  subtitleCredits: 'subtitle_credits',
  subtitleWallet: 'subtitle_wallet',
  subtitleAccount: 'subtitle_account',
  subtitleLatamiles: 'subtitle_latamiles',
  subtitleLifemiles: 'subtitle_lifemiles',
  inputTransferLabel: 'input_transfer_label',
  inputConvertLabel: 'input_convert_label',
  availableCashback: 'available_cashback',
  pendingCashback: 'pending_cashback',
  pendingCashbackInfo: 'pending_cashback_info',
  confirmAction: 'confirm',
  rangeErrorMessage: 'range_error_message',
})

/**
 * Two loyalty programs with seven parallel members each, so a text added for one is normally
 * needed for the other. The prefix stops before `register_`, because the labels for the ID and the
 * total don't have that part in their keys.
 */
export const RewardsLoyaltyCopies = hostCopies('RewardsLoyaltyCopies', 'pay_rewards_redeem_', {
  lifemilesHero: 'register_lifemiles_hero',
  lifemilesSubtitle: 'register_lifemiles_subtitle',
  lifemilesHint: 'register_lifemiles_hint',
  lifemilesInfo: 'register_lifemiles_info',
  lifemilesIdLabel: 'lifemiles_id_label',
  lifemilesTotalLabel: 'lifemiles_total_label',
  lifemilesSuccess: 'register_lifemiles_success',
  latamilesHero: 'register_latamiles_hero',
  latamilesSubtitle: 'register_latamiles_subtitle',
  latamilesHint: 'register_latamiles_hint',
  latamilesInfo: 'register_latamiles_info',
  latamilesIdLabel: 'latamiles_id_label',
  latamilesTotalLabel: 'latamiles_total_label',
  latamilesSuccess: 'register_latamiles_success',
})

/**
 * The prefix goes one step further than the one above and includes `register_`, so `invalidId`
 * stands for `pay_rewards_redeem_register_invalid_id`. These two texts don't depend on the loyalty
 * program.
 */
export const RegisterLoyaltyModuleCopies = hostCopies('RegisterLoyaltyModuleCopies', 'pay_rewards_redeem_register_', {
  continueLabel: 'continue',
  invalidId: 'invalid_id',
})

/**
 * The `statusRow` members label the rows of the result, and their keys lack the word "row":
 * `statusRowType` uses `status_type`. Don't confuse them with `statusRejected`, `statusApproved`
 * and `statusPending`, which are the values of the status itself.
 */
export const RedeemStatusModuleCopies = hostCopies('RedeemStatusModuleCopies', 'pay_rewards_redeem_', {
  loadingTitle: 'loading_title',
  loadingSubtitleConvert: 'loading_subtitle_convert',
  loadingSubtitleTransfer: 'loading_subtitle_transfer',
  statusSubtitle: 'status_transfer',
  statusPendingNotification: 'status_notification_pending',
  statusRejectedNotification: 'status_notificationn_rejected',
  statusRejected: 'status_rejected',
  statusApproved: 'status_approved',
  statusPending: 'status_pending',
  statusRowType: 'status_type',
  statusRowDestination: 'status_destination',
  statusRowRemaining: 'status_remaining_cashback',
  statusRowDate: 'status_date',
  statusConfirm: 'status_confirm',
  statusRetry: 'status_retry',
})

/**
 * `shareCardCopyNotification` stands for `pay_rewards_referrals_home_copy_alert`. That is a
 * different key from `copyAlert` in `ReferralsHomeModuleCopies`, which stands for
 * `pay_referrals_home_copy_alert`.
 */
export const ReferralsModuleCopies = hostCopies('ReferralsModuleCopies', 'pay_rewards_referrals_', {
  title: 'title',
  carouselShare: 'carousel_share',
  carouselSaved: 'carousel_saved',
  shareCardCodeLabel: 'share_card_code_label',
  shareCardCopyNotification: 'home_copy_alert',
})

export const ReferralsEditCodeCopies = hostCopies('ReferralsEditCodeCopies', 'pay_rewards_referrals_edit_code_', {
  title: 'title',
  subtitle: 'subtitle',
  hint: 'hint',
  errorText: 'error_text',
  minLengthErrorText: 'min_length_error_text',
  cancel: 'cancel',
  save: 'save',
  codeNotAvailable: 'not_available',
})

/**
 * The wording itself is here, in three languages, so it needs no key in a translation table. A
 * change has to be made in each language.
 */
export const EmptyListCopies = ownCopies('EmptyListCopies', {
  text: { es: 'Todavía no hay nada por aquí', en: 'Nothing here yet', pt: 'Ainda não há nada por aqui' },
})

/** Accessible names of the icon buttons next to the referral code. */
export const ReferralCodeActionCopies = ownCopies('ReferralCodeActionCopies', {
  copy: { es: 'Copiar el código', en: 'Copy the code', pt: 'Copiar o código' },
  edit: { es: 'Cambiar el código', en: 'Change the code', pt: 'Mudar o código' },
  share: { es: 'Compartir el código', en: 'Share the code', pt: 'Compartilhar o código' },
})

/**
 * The sentence about the terms is split into a static part and a part that can be tapped, so the
 * two have to be shown next to each other and in this order.
 */
export const MyReferralsCopies = hostCopies('MyReferralsCopies', 'pay_rewards_referrals_my_referrals_', {
  errorTitle: 'title_error',
  errorDescription: 'description_error',
  emptyListTitle: 'empty_title',
  emptyListSubtitle: 'empty_subtitle',
  commonRegistered: 'registered_status',
  moreLabelText: 'more_text',
  title: 'title',
  subtitle: 'subtitle',
  termsText: 'tyc_static_text',
  termsLink: 'tyc_interactive_text',
})

/**
 * The prefix is `pay_referrals_home_`, not `pay_rewards_referrals_` as in the sets above. Its page
 * therefore uses the referrals tables and not those of the home page.
 */
export const ReferralsHomeModuleCopies = hostCopies('ReferralsHomeModuleCopies', 'pay_referrals_home_', {
  shareTitle: 'share_title',
  shareSubtitle: 'share_subtitle',
  shareDescription: 'share_description',
  shareButtonLabel: 'share_button_label',
  copyAlert: 'copy_alert',
  referralsTitle: 'my_referrals_title',
  referralsSubtitle: 'my_referrals_subtitle',
  referralsShowMoreLabel: 'my_referrals_show_more',
  referralsEmptyListTitle: 'my_referrals_empty_title',
  referralsEmptyListSubtitle: 'my_referrals_empty_subtitle',
  termsText: 'my_referrals_tyc_static',
  termsLink: 'my_referrals_tyc_interactive',
  commonRegistered: 'my_referrals_registered_status',
  commonReferralsErrorTitle: 'my_referrals_charging_error_title',
  commonReferralsErrorDescription: 'my_referrals_charging_error',
  commonEarningsTotal: 'common_earnings_total',
  commonEarningsInvite: 'common_earnings_invite',
})

/**
 * Every key here also occurs in `ReferralsHomeModuleCopies`, under partly different members:
 * `mainTitle` here is `referralsTitle` there. Both pages use the same tables, so a changed
 * translation shows on both.
 */
export const ReferralsFriendsModuleCopies = hostCopies('ReferralsFriendsModuleCopies', 'pay_referrals_home_', {
  mainTitle: 'my_referrals_title',
  mainSubtitle: 'share_subtitle',
  commonRegistered: 'my_referrals_registered_status',
  commonReferralsErrorTitle: 'my_referrals_charging_error_title',
  commonReferralsErrorDescription: 'my_referrals_charging_error',
  commonEarningsTotal: 'common_earnings_total',
  commonEarningsInvite: 'common_earnings_invite',
})

export const ReferralsComponentModuleCopies = hostCopies('ReferralsComponentModuleCopies', 'pay_referrals_component_', {
  mainTitle: 'title',
  mainSubtitle: 'description',
  referralInputHint: 'placeholder',
  validate: 'validate',
  noCode: 'dismiss',
  invalidCode: 'error',
  invalidByRetries: 'invalid_code_by_retries',
})

/**
 * Pages combine this set with the cashback, home or redeem tables, so its four keys matter for
 * more than one table.
 */
export const RewardsCommonErrorCopies = hostCopies('RewardsCommonErrorCopies', 'pay_rewards_core_error_', {
  errorTitle: 'title',
  errorSubtitle: 'subtitle',
  errorRetry: 'retry',
  errorExit: 'exit',
})

/**
 * Both sets below receive this same object, so an edit changes the error texts of missions and of
 * the automatic redemption history together.
 */
const retryErrorTexts = {
  errorTitle: { es: '¡Ups! Algo ocurrió!', en: 'Whoops! Something happened', pt: 'Opa! Ocorreu um problema' },
  errorSubtitle: {
    es: 'Por favor, inténtalo más tarde.',
    en: 'Please try again later',
    pt: 'Por favor tente mais tarde',
  },
  errorRetry: { es: 'Reintentar', en: 'Retry', pt: 'Tentar novamente' },
  errorExit: { es: 'Salir', en: 'Exit', pt: 'Sair' },
}

export const MissionsCopies = ownCopies('MissionsCopies', retryErrorTexts)
export const RedeemAutomaticHistoryCopies = ownCopies('RedeemAutomaticHistoryCopies', retryErrorTexts)

/**
 * Each result goes where other pages pass an object with a table name and a resource bundle name.
 * Pages of one feature share the constant.
 */
const homeTables = translationTables('PayRewardsHomeFeature')
const redeemTables = translationTables('PayRewardsRedeemFeature')
const referralsTables = translationTables('PayReferralsHomeFeature')
/**
 * Only the table name is shared. The two pages that use it combine it with different resource
 * bundles, so each writes out its own object.
 */
const cashbackTable = 'CrowdinPayCashbackQuillmoreLocalizables'

export const cashbackHomeCopies = hostPageCopies(
  { tableNameKey: cashbackTable, resourcesBundleNameKey: 'PayRewardsHomeFeatureResources' },
  RewardsCommonErrorCopies,
  CashbackHomeModuleCopies,
)
/**
 * Lists the six sets of the home page. The limit texts are a separate entry, although their keys
 * begin like those of the balance.
 */
export const rewardsHomeCopies = hostPageCopies(
  homeTables,
  RewardsCommonErrorCopies,
  RewardsHomeModuleCopies,
  RedeemModalCopies,
  HomeBalanceCopies,
  HomeLimitCopies,
  AccumulatedCashbackInfoCopies,
)
export const rewardsHistoryCopies = hostPageCopies(homeTables, HistoryModuleCopies)
export const transactionDetailCopies = hostPageCopies(homeTables, TransactionDetailModuleCopies)
/** Texts of the error view, for pages that get all other texts from the backend. */
export const rewardsErrorCopies = hostPageCopies(homeTables, RewardsCommonErrorCopies)
/**
 * Takes no tables, because the texts of `MissionsCopies` are in the code.
 */
export const missionListCopies = ownPageCopies(MissionsCopies)

export const benefitsSelectionCopies = hostPageCopies(
  { tableNameKey: 'PayCashbackBenefitsSelection', resourcesBundleNameKey: 'PayBenefitsSelectionFeatureResources' },
  CashbackBenefitsSelectionModuleCopies,
)
export const exclusiveBenefitCopies = hostPageCopies(
  { tableNameKey: cashbackTable, resourcesBundleNameKey: 'PayExclusiveBenefitFeatureResources' },
  ExclusiveBenefitModuleCopies,
)

export const redeemAmountCopies = hostPageCopies(redeemTables, RewardsCommonErrorCopies, RewardsRedeemAmountCopies)
/**
 * The page for an amount with the loyalty texts added, which supply the labels for the member ID
 * and the total.
 */
export const loyaltyRedeemAmountCopies = hostPageCopies(
  redeemTables,
  RewardsRedeemAmountCopies,
  RewardsLoyaltyCopies,
  RewardsCommonErrorCopies,
)
export const loyaltyRegistrationCopies = hostPageCopies(
  redeemTables,
  RegisterLoyaltyModuleCopies,
  RewardsLoyaltyCopies,
  RewardsCommonErrorCopies,
)
export const redeemStatusCopies = hostPageCopies(redeemTables, RedeemStatusModuleCopies, RewardsCommonErrorCopies)

/**
 * Uses the home tables in spite of its name; the referrals tables are for the two pages below,
 * whose keys start with `pay_referrals_home_`.
 */
export const referralsCopies = hostPageCopies(
  homeTables,
  RewardsCommonErrorCopies,
  ReferralsModuleCopies,
  ReferralsEditCodeCopies,
  MyReferralsCopies,
)
export const classicReferralsCopies = hostPageCopies(referralsTables, ReferralsHomeModuleCopies)
export const referredFriendsCopies = hostPageCopies(referralsTables, ReferralsFriendsModuleCopies)
/**
 * The only page with these tables, so they are created in place and not as a constant above.
 */
export const referralsComponentCopies = hostPageCopies(
  translationTables('PayReferralsComponentFeature'),
  ReferralsComponentModuleCopies,
)
