import { hostCopies, hostPageCopies, ownCopies, ownPageCopies, translationTables } from '../../copies/define-copies'

export const PocketModuleCopies = hostCopies('PocketModuleCopies', 'pay_accountbasics_pockets_onboarding_', {
  title: 'title',
  caption1: 'caption_one',
  caption2: 'caption_two',
  benefitsTitle: 'benefits_title',
  exampleTitle: 'title_example',
  createTitle: 'title_creation',
  benefitsItem1: 'benefits_item_one',
  benefitsItem2: 'benefits_item_two',
  benefitsItem3: 'benefits_item_three',
  benefitsItem4: 'benefits_item_four',
  benefitsItem5: 'benefits_item_five',
  example1: 'example_one',
  example2: 'example_two',
  example3: 'example_three',
  example4: 'example_four',
  creationItem1: 'creation_item_one',
  creationItem2: 'creation_item_two',
  button: 'cta_creation',
})

export const YourPocketsModuleCopies = ownCopies('YourPocketsModuleCopies', {
  title: { es: 'Tus bolsillos', en: 'Your Pocket Savings', pt: 'Suas poupanças' },
  totalPockets: {
    es: 'Tienes TOTAL_POCKETS bolsillos',
    en: 'You have TOTAL_POCKETS pockets',
    pt: 'Você tem TOTAL_POCKETS bolsos',
  },
  singlePocket: {
    es: 'Tienes TOTAL_POCKETS bolsillo',
    en: 'You have TOTAL_POCKETS pocket.',
    pt: 'Você tem TOTAL_POCKETS bolso.',
  },
  buttonTitle: { es: 'Crear nuevo bolsillo', en: 'Create new Pocket Savings', pt: 'Criar nova poupança' },
  pocketLimit: { es: 'No tienes mas bolsillos', en: 'No more pockets.', pt: 'Não tem mais bolsos.' },
  showMorePockets: { es: 'Ver más bolsillos', en: 'See more pockets.', pt: 'Ver mais bolsos.' },
  errorTitle: { es: 'Algo ocurrió', en: 'Something happened', pt: 'Algo ocorreu' },
  errorSubtitle: {
    es: 'Lo sentimos, no pudimos mostrar esta sección. Por favor, intenta de nuevo.',
    en: 'Sorry we could not load this section. Please try again.',
    pt: 'Desculpe, não foi possível mostrar esta seção. Por favor, tentar novamente.',
  },
  errorRetry: { es: 'Reintentar', en: 'Retry', pt: 'Tentar novamente' },
  errorExit: { es: 'Salir', en: 'Exit', pt: 'Sair' },
})

export const PocketsPersonalizationModuleCopies = hostCopies(
  'PocketsPersonalizationModuleCopies',
  'pay_accountbasics_pockets_',
  {
    title: 'personalization_title',
    usaggeTitle: 'personalization_ask_one',
    saveUsagge: 'personalization_answer_one',
    otherUsagger: 'personalization_answer_two',
    personalizeTitle: 'personalization_title_image',
    editImage: 'personalization__cta_edit_image',
    writeName: 'personalization_ask_two',
    maxChars: 'personalization_characters',
    termsAndConditions: 'personalization_legal',
    termsAndConditionsMissing: 'personalization_legal_missing',
    continueText: 'personalization_cta_next',
    suggestions: 'personalization_suggestions_save_up',
    errorMaxChars: 'personalization_characters_error',
    nameAlreadyInUse: 'personalization_name_error',
    editTitle: 'savings_settings_edit_pocket_title',
    editSubtitle: 'savings_settings_edit_pocket_subtitle',
    saveChanges: 'savings_settings_edit_pocket_cta_save_changes',
    errorGenericSubtitle: 'connection_error_generic_subtitle',
    errorServiceSubtitle: 'service_suggestions_error_subtitle',
  },
)

export const PocketsNewPersonalizationModuleCopies = hostCopies(
  'PocketsNewPersonalizationModuleCopies',
  'pay_accountbasics_pockets_personalization_',
  { title: 'title', continueText: 'cta_next' },
)

export const PocketsEditPersonalizationModuleCopies = hostCopies(
  'PocketsEditPersonalizationModuleCopies',
  'pay_accountbasics_pockets_savings_settings_edit_pocket_',
  { title: 'title', subtitle: 'subtitle', saveChanges: 'cta_save_changes' },
)

export const PocketsImagePickerModuleCopies = hostCopies(
  'PocketsImagePickerModuleCopies',
  'pay_accountbasics_pockets_personalization_edit_image_',
  { title: 'title', buttonTitle: 'cta_save' },
)

export const GoalPocketsModuleCopies = hostCopies('GoalPocketsModuleCopies', 'pay_accountbasics_pockets_', {
  title: 'goal_setting_title',
  editTitle: 'savings_settings_edit_goal_title',
  editSubTitle: 'savings_settings_edit_goal_subtitle',
  headLineAmount: 'savings_settings_edit_goal_title_section',
  amount: 'goal_setting_ask_one',
  dateGoal: 'goal_setting_ask_two',
  optional: 'goal_setting_optional_date',
  setDate: 'goal_setting_select_date',
  continueButton: 'goal_setting_cta_next_goal',
  editButton: 'savings_settings_edit_goal_save_changes',
  continueWithoutGoal: 'goal_setting_cta_next_no_goal',
  deleteButton: 'savings_settings_edit_goal_delete_goal',
  minAmountMessage: 'goal_ask_amount_error_one',
  maxAmountMessage: 'goal_ask_amount_error_two',
  errorGenericSubtitle: 'connection_error_generic_subtitle',
})

export const SummaryDetailPocketsModuleCopies = hostCopies(
  'SummaryDetailPocketsModuleCopies',
  'pay_accountbasics_pockets_goal_setting_confirmation_',
  {
    title: 'subtitle',
    goal: 'goal',
    deadline: 'deadline',
    information: 'information_message',
    understood: 'cta_understood',
    unsetGoal: 'unset_goal',
  },
)

export const SummaryCreatePocketsCopies = hostCopies('SummaryCreatePocketsCopies', 'pay_accountbasics_pockets_', {
  titleLoading: 'goal_setting_loader_title',
  subtitleLoading: 'goal_setting_loader_subtitle',
  errorTitle: 'connection_error_title',
  errorSubtitle: 'connection_error_subtitle',
  errorTryAgain: 'connection_error_cta_try_again',
  errorExit: 'connection_error_cta_exit',
})

export const PocketsDetailModuleCopies = hostCopies('PocketsDetailModuleCopies', 'pay_accountbasics_pockets_', {
  moneySaved: 'detail_saved_money',
  savingGoal: 'detail_saving_goal',
  timeLeft: 'detail_time_left',
  days: 'detail_days_passed',
  rechargePocket: 'detail_topup_pocket',
  withdrawPocket: 'detail_withdraw_pocket',
  pocketSettings: 'detail_settings',
  movementsTitle: 'details_last_transactions',
  emptyMovements: 'detail_last_transactions_empty',
  errorBalance: 'detail_error_balance',
})

/** The host has a translation for "days", but none for "day". */
export const OneDayCopies = ownCopies('OneDayCopies', { day: { es: 'día', en: 'day', pt: 'dia' } })

export const PocketsMovementDetailsModuleCopies = hostCopies(
  'PocketsMovementDetailsModuleCopies',
  'pay_accountbasics_pockets_movement_details_',
  { pocketHelp: 'help', pocketPendingDescription: 'pending_description', screenShared: 'saved' },
)

export const SettingsPocketsModuleCopies = hostCopies(
  'SettingsPocketsModuleCopies',
  'pay_accountbasics_pockets_savings_settings_',
  {
    title: 'title',
    customize: 'customize',
    goal: 'savings_goal',
    delete: 'delete_pocket',
    modalTitle: 'delete_pocket_modal_title',
    deletePocketModal: 'delete_pocket_modal_cta_delete',
    closeModal: 'delete_pocket_modal_cta_exit',
  },
)

export const DeletePocketsModuleCopies = hostCopies(
  'DeletePocketsModuleCopies',
  'pay_accountbasics_pockets_savings_settings_delete_pocket_',
  {
    loaderTitle: 'loader_title',
    loaderSubtitle: 'loader_subtitle',
    titleSuccess: 'confirmation_subtitle',
    titleError: 'error_title',
    successNotification: 'confirmation_item',
    errorNotification: 'error_notification',
    balanceTitle: 'error_current_balance',
    undestood: 'confirmation_cta_understood',
  },
)

export const RechargePocketsModuleCopies = hostCopies(
  'RechargePocketsModuleCopies',
  'pay_accountbasics_pockets_deposit_savings_',
  {
    title: 'title',
    amountTitle: 'amount',
    savingsAvailable: 'available',
    savingsPocket: 'pocket',
    continueLabel: 'cta_continue',
    errorBalance: 'error_avaliable',
  },
)

export const WithdrawalPocketsModuleCopies = hostCopies(
  'WithdrawalPocketsModuleCopies',
  'pay_accountbasics_pockets_withdraw_savings_',
  {
    title: 'title',
    amount: 'amount',
    availableBalance: 'available',
    pocketName: 'pocket',
    continueText: 'cta_continue',
    errorBalance: 'error_avaliable',
  },
)

export const PresummaryPocketsModuleCopies = hostCopies(
  'PresummaryPocketsModuleCopies',
  'pay_accountbasics_pockets_deposit_savings_',
  { pocketName: 'name', origin: 'source' },
)

export const PresummaryRechargeModuleCopies = hostCopies(
  'PresummaryRechargeModuleCopies',
  'pay_accountbasics_pockets_deposit_savings_',
  {
    navBarTitle: 'title',
    title: 'error_title',
    subtitle: 'error_subtitle',
    totalAmount: 'total_amount',
    detail: 'detail',
    transactionType: 'type_transaction',
    transactionTypeValue: 'type_transaction_value',
    confirm: 'cta_confirm',
  },
)

export const PresummaryWithdrawModuleCopies = hostCopies(
  'PresummaryWithdrawModuleCopies',
  'pay_accountbasics_pockets_withdraw_savings_',
  {
    navBarTitle: 'title',
    title: 'presummary_title',
    subtitle: 'presummary_subtitle',
    notification: 'presummary_notification',
    totalAmount: 'presummary_total_amount',
    detail: 'presummary_detail',
    transactionType: 'presummary_type_transaction',
    transaction: 'presummary_type_transaction_pocket_saving',
    receiver: 'presummary_target_account',
    confirm: 'presummary_cta_withdraw',
  },
)

export const CreatePocketsTransactionModuleCopies = hostCopies(
  'CreatePocketsTransactionModuleCopies',
  'pay_accountbasics_pockets_',
  {
    screenShared: 'movement_details_saved',
    approvedMessage: 'deposit_savings_summary_approved_message',
    shareButton: 'deposit_savings_summary_cta_share',
    doneButton: 'deposit_savings_summary_cta_ready',
    date: 'detail_transaction_date',
    transactionNumber: 'detail_transaction_transaction_number',
    titleLoading: 'deposit_savings_loader_title',
    subtitleLoading: 'deposit_savings_loader_subtitle',
    withdrawType: 'withdraw_savings_type_title',
    titleLoadingWithdraw: 'withdraw_savings_loader_title',
    subtitleLoadingWithdraw: 'withdraw_savings_loader_subtitle',
    type: 'withdraw_savings_transaction_type',
    number: 'withdraw_savings_transaction_number',
    pocketPendingDescription: 'movement_details_pending_description',
    pocketErrorDescription: 'movement_details_error_description',
  },
)

export const SummaryDetailStatusCopies = ownCopies('SummaryDetailStatusCopies', {
  approved: { es: 'Aprobado', en: 'Approved', pt: 'Aprovado' },
  pending: { es: 'Pendiente', en: 'Pending', pt: 'Pendente' },
  rejected: { es: 'Rechazado', en: 'Declined', pt: 'Recusado' },
})

export const PocketsCommonErrorCopies = hostCopies('PocketsCommonErrorCopies', 'pay_accountbasics_pockets_', {
  retryTitle: 'retry_error_title',
  retrySubtitle: 'retry_error_subtitle',
  retryMainButton: 'retry_error_main_button',
  retrySecondaryButton: 'retry_error_secondary_button',
  persistTitle: 'persist_error_title',
  persistSubtitle: 'persist_error_subtitle',
  persistMainButton: 'persist_error_main_button',
  phraseCreationPocket: 'error_creation_pocket_variable_field',
  phraseCustomizationPocket: 'error_customization_pocket_variable_field',
  phraseEditGoalPocket: 'error_edit_goal_pocket_variable_field',
  phraseSaveGoalPocket: 'error_save_goal_pocket_variable_field',
  phraseDeletePocket: 'error_delete_pocket_variable_field',
})

const pocketTables = translationTables('PayPocketsFeature')

export const pocketsLandingCopies = hostPageCopies(pocketTables, PocketModuleCopies)
export const yourPocketsCopies = ownPageCopies(YourPocketsModuleCopies)
export const pocketPersonalizationCopies = hostPageCopies(
  pocketTables,
  PocketsPersonalizationModuleCopies,
  PocketsNewPersonalizationModuleCopies,
  PocketsEditPersonalizationModuleCopies,
  PocketsCommonErrorCopies,
)
export const pocketImagePickerCopies = hostPageCopies(pocketTables, PocketsImagePickerModuleCopies)
export const pocketGoalCopies = hostPageCopies(pocketTables, GoalPocketsModuleCopies)
export const pocketCreationCopies = hostPageCopies(
  pocketTables,
  SummaryDetailPocketsModuleCopies,
  SummaryCreatePocketsCopies,
  PocketsCommonErrorCopies,
)
export const pocketWallCopies = hostPageCopies(pocketTables, PocketsDetailModuleCopies)
export const pocketMovementCopies = hostPageCopies(pocketTables, PocketsMovementDetailsModuleCopies)
export const pocketSettingsCopies = hostPageCopies(pocketTables, SettingsPocketsModuleCopies)
export const pocketDeletionCopies = hostPageCopies(pocketTables, DeletePocketsModuleCopies, PocketsCommonErrorCopies)
export const pocketTopUpCopies = hostPageCopies(pocketTables, RechargePocketsModuleCopies)
export const pocketWithdrawalCopies = hostPageCopies(pocketTables, WithdrawalPocketsModuleCopies)
export const pocketPreSummaryCopies = hostPageCopies(
  pocketTables,
  PresummaryPocketsModuleCopies,
  PresummaryRechargeModuleCopies,
  PresummaryWithdrawModuleCopies,
)
export const pocketTransactionCopies = hostPageCopies(
  pocketTables,
  CreatePocketsTransactionModuleCopies,
  PresummaryRechargeModuleCopies,
  PresummaryWithdrawModuleCopies,
  PocketsCommonErrorCopies,
)
