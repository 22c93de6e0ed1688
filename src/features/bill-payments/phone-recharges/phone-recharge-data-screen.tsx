import { useState } from 'react'
import { useCopy } from '../../../copies/use-copy'
import { DsButton } from '../../../design-system/button/ds-button'
import { Chip } from '../../../design-system/chip/chip'
import { DsTextField } from '../../../design-system/fields/ds-text-field'
import { CachedUrlImage } from '../../../design-system/image/cached-url-image'
import { ListItem, ListItemText } from '../../../design-system/list-item/list-item'
import { shortAmount } from '../../../design-system/money/amount-formatter'
import { parseAmount } from '../../../design-system/money/parse-amount'
import type { NumericId } from '../../../records'
import { AsyncView } from '../../../screen-kit/async-view'
import { InlineErrorMessage } from '../../../screen-kit/inline-error-message'
import { usePage } from '../../../screen-kit/navigation/use-page'
import { Screen } from '../../../screen-kit/screen/screen'
import { buildPaymentSummary, formatFee } from '../checkout/build-payment-summary'
import { formatLimits, insertLimits } from '../checkout/package-limits'
import { MoneyLabels, PaymentReference } from '../checkout/records'
import { ChoiceChips } from '../choice-chips'
import { useMarket } from '../market'
import { PhoneRechargesDataModuleCopies } from '../phone-recharges-copies'
import {
  type AdditionalServiceModel,
  type BillPaymentRecordModel,
  isInterfaceKind,
  matchReferenceType,
} from '../records'
import { type BillPaymentsRemoteConfig, useRemoteConfig } from '../remote-config'
import { useTopUpPackages } from '../top-up-packages'
import { nationalNumber, removeTrunkPrefix } from './national-number'
import styles from './phone-recharge-data-screen.module.css'
import { RechargePackages } from './recharge-packages'

/** Form for topping up a mobile phone. */
export default function PhoneRechargeDataScreen({ input }: { input: BillPaymentRecordModel }) {
  const { service: operator, references } = input
  const copy = useCopy(PhoneRechargesDataModuleCopies)
  const { page, country } = usePage()
  const { currency } = country
  const { route } = useMarket()
  const config = useRemoteConfig()

  const isPhone = (digits: string) => matchReferenceType(operator, digits) !== undefined
  const normalizePhone = (text: string) => nationalNumber(text, country.code, isPhone)
  const [phone, setPhone] = useState(() => normalizePhone(references?.[0]?.value ?? ''))
  const changePhone = (text: string, isPasted?: boolean) => {
    // In Brazil, the country code is also an area code. So a typed number that begins with it may just have a digit too many.
    const isTyped = !isPasted && text.length <= phone.length + 1
    setPhone(isTyped && country.code === 'BR' ? removeTrunkPrefix(text, 'BR', isPhone) : normalizePhone(text))
  }
  const [typedAmount, setTypedAmount] = useState('')
  /** The selected top-up package, or a custom amount, which has no `id`. */
  const [selection, setSelection] = useState<{ id?: NumericId; amount: number }>()
  const packages = useTopUpPackages()

  const phoneType = matchReferenceType(operator, phone, input.referenceTypeId)
  const hasProducts = isInterfaceKind(operator.userInterface, 'rechargePickerOptions')
  const hasAmountField = isInterfaceKind(operator.userInterface, 'rechargeOpenAmount')
  const amount = hasAmountField ? parseAmount(typedAmount, currency) : (selection?.amount ?? 0)
  // The limits apply only to amounts that the user types.
  const rangeError = hasAmountField && amount > 0 && config.data ? rangeErrorOf(amount, config.data) : undefined

  function rangeErrorOf(amount: number, config: BillPaymentsRemoteConfig) {
    if (config.minValidAmount <= amount && amount <= config.maxValidAmount) return undefined
    return insertLimits(copy.rangeAmountErrorMessage, formatLimits(config, currency, String))
  }
  const selectProduct = (product: AdditionalServiceModel) => {
    if (product.id !== packages.product?.id) setSelection(undefined)
    packages.select(product)
  }
  const openSummary = () =>
    page.open(route('bill_payments/payment_summary'), {
      argument: buildPaymentSummary('phoneRecharges', {
        biller: operator,
        amount,
        serviceName: operator.title,
        referenceTypeId: phoneType?.referenceTypeId,
        references: [new PaymentReference({ id: 'phone_number', value: phone })],
        categoryId: operator.categories?.[0]?.id ?? 0,
        rechargeOptionId: packages.product?.id,
        details: [
          [copy.phone, phone],
          [copy.company, operator.title],
        ],
        labels: new MoneyLabels({
          amount: copy.amount,
          fee: copy.fee,
          free: formatFee(operator, copy.free, currency),
          total: copy.totalAmount,
        }),
      }),
      transition: 'right',
    })

  return (
    <Screen
      shrinking
      fullWidth
      title={copy.title}
      footer={
        <DsButton disabled={!phoneType || !(amount > 0) || Boolean(rangeError)} onPress={openSummary}>
          {copy.continueButton}
        </DsButton>
      }
    >
      <ListItem
        chevron
        leading={<CachedUrlImage url={operator.iconUrl} width={32} height={32} />}
        onPress={() => page.close()}
      >
        <ListItemText maxLines={1}>{operator.title}</ListItemText>
      </ListItem>
      <DsTextField
        label={copy.phoneNumber}
        inputMode="numeric"
        autoComplete="tel-national"
        code
        value={phone}
        onChange={changePhone}
      />

      {hasProducts && phoneType && (
        <section className={styles.products}>
          <h2>{copy.selectRechargeOption}</h2>
          <div className={styles.chips}>
            {operator.additionalServices?.map(product => (
              <Chip
                key={product.id}
                variant="colored"
                size="large"
                selected={product.id === packages.product?.id}
                onPress={() => selectProduct(product)}
              >
                {product.name}
              </Chip>
            ))}
          </div>
        </section>
      )}

      {hasAmountField ? (
        <AsyncView
          query={config}
          loading={<DsTextField skeleton label={copy.amount} value="" />}
          renderError={retry => <InlineErrorMessage retry={retry} />}
        >
          {() => (
            <DsTextField
              label={copy.amount}
              inputMode="decimal"
              currency={currency}
              value={typedAmount}
              onChange={setTypedAmount}
              disabled={!phoneType}
              error={rangeError}
            />
          )}
        </AsyncView>
      ) : hasProducts ? (
        <RechargePackages packages={packages} selectedId={selection?.id} onSelect={setSelection} />
      ) : (
        phoneType &&
        operator.amounts &&
        operator.amounts.length > 0 && (
          <ChoiceChips
            title={copy.selectAmount}
            options={operator.amounts}
            getLabel={amount => shortAmount(amount, currency)}
            isSelected={amount => amount === selection?.amount}
            onSelect={amount => setSelection({ amount })}
          />
        )
      )}
    </Screen>
  )
}
