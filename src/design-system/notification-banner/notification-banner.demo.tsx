import { DsIcon } from '../icons/ds-icon'
import { TaggedRichText } from '../text/tagged-rich-text'
import { NotificationBanner } from './notification-banner'

const list = { display: 'grid', gap: 12 }

export const Types = () => (
  <div style={list}>
    <NotificationBanner icon="checkProtection">Tus documentos viajan protegidos</NotificationBanner>
    <NotificationBanner type="alert" icon="info" iconColor="var(--warningStrong)">
      Tu pago está en camino, te avisamos cuando llegue
    </NotificationBanner>
    <NotificationBanner type="error" icon="info" iconColor="var(--negativeStrong)">
      No pudimos cobrar tu suscripción
    </NotificationBanner>
  </div>
)

export const Titled = () => (
  <div style={list}>
    <NotificationBanner
      type="alert"
      icon="danger"
      title="Pagos en pausa"
      trailingIcon={<DsIcon name="info" size={20} />}
    >
      Estamos en mantenimiento hasta las 6 de la mañana. Puedes consultar tus recibos mientras tanto.
    </NotificationBanner>
  </div>
)

export const Tagged = () => (
  <div style={list}>
    <NotificationBanner>
      <TaggedRichText text="Gana hasta <b>5% de cashback</b> esta semana" />
    </NotificationBanner>
  </div>
)
