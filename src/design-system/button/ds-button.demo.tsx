import { delay } from '../../host-bridge/call-host'
import { DsButton, type DsButtonSize, type DsButtonVariant } from './ds-button'
import { LinkButton } from './link-button'

const variants: DsButtonVariant[] = ['primary', 'secondary', 'terciary', 'label']
const sizes: DsButtonSize[] = ['xsmall', 'small', 'medium', 'large', 'xlarge']
const wait = () => delay(2000)

export const Variants = () =>
  variants.map(variant => (
    <DsButton key={variant} variant={variant} onPress={wait}>
      Continuar
    </DsButton>
  ))

export const Sizes = () =>
  sizes.map(size => (
    <DsButton key={size} size={size} onPress={wait}>
      Pagar
    </DsButton>
  ))

export const FitContent = () =>
  sizes.map(size => (
    <span key={size}>
      <DsButton size={size} fitContent variant="secondary" onPress={wait}>
        Ver más
      </DsButton>
      <DsButton size={size} fitContent variant="terciary" icon="copy" label="Copiar" onPress={wait} />
    </span>
  ))

export const WithIcon = () => (
  <>
    <DsButton icon="filledChevronRight" onPress={wait}>
      Ver movimientos
    </DsButton>
    <DsButton icon="download" iconFirst variant="secondary" onPress={wait}>
      Descargar estado de cuenta
    </DsButton>
  </>
)

export const Destructive = () =>
  variants.map(variant => (
    <DsButton key={variant} variant={variant} destructive onPress={wait}>
      Eliminar bolsillo
    </DsButton>
  ))

export const Disabled = () =>
  variants.map(variant => (
    <DsButton key={variant} variant={variant} icon="download" disabled onPress={wait}>
      Continuar
    </DsButton>
  ))

export const Loading = () =>
  variants.map(variant => (
    <DsButton key={variant} variant={variant} loading onPress={wait}>
      Continuar
    </DsButton>
  ))

export const Skeleton = () =>
  sizes.map(size => (
    <DsButton key={size} size={size} skeleton>
      Continuar
    </DsButton>
  ))

export const CustomColors = () => (
  <DsButton
    backgroundColor="var(--accentCharcoal)"
    textColor="var(--accentGold)"
    borderColor="var(--accentGold)"
    onPress={wait}
  >
    Conoce tus beneficios
  </DsButton>
)

export const LongText = () => (
  <DsButton onPress={wait}>Acepto los términos y condiciones del préstamo personal y quiero continuar</DsButton>
)

export const Link = () => (
  <LinkButton icon="filledChevronRight" onPress={() => {}}>
    Ver movimientos
  </LinkButton>
)
