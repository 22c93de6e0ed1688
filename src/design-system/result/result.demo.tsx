/*
 * Fills the result pages with sample Spanish texts, one page per exported component. Phone gives
 * each page the same fixed height, and all handlers are one empty function, so pressing a button
 * changes nothing. The examples differ in their optional props, which shows the pages with and
 * without a banner, a second button and a share button.
 */
import type { ReactNode } from 'react'
import { RemoteAssetImage } from '../image/remote-asset-image'
import { StatusResultInfoRow, StatusResultNote, StatusResultPage } from './status-result-page'
import { TransactionDetailView } from './transaction-detail-view'
import { TransactionResultView } from './transaction-result-view'

const press = () => {}
/**
 * Has a size of 64 by 64, the same that TransactionDetailView requests for an image with a
 * background color, where the fit is 'none'.
 */
const coin = `<svg xmlns="http://www.w3.org/2000/svg" width="64" height="64" viewBox="0 0 24 24"><circle cx="12" cy="12" r="9" fill="orange"/><circle cx="12" cy="12" r="6" fill="gold"/></svg>`
const Phone = ({ children }: { children: ReactNode }) => <div style={{ blockSize: 740 }}>{children}</div>

export const PocketCreated = () => (
  <Phone>
    <StatusResultPage
      status="success"
      title="Creaste tu bolsillo Vacaciones"
      image={<RemoteAssetImage assetKey="ZELPY-POCKET-IMAGE-PICKER-ITEM-5" aspectRatio={1} fit="cover" />}
      buttonLabel="Entendido"
      onPress={press}
    >
      <StatusResultInfoRow label="Tu meta" value="$12,000.00" />
      <StatusResultNote>Puedes cambiar tu meta cuando quieras desde los ajustes</StatusResultNote>
    </StatusResultPage>
  </Phone>
)

/**
 * The banner needs both its text and a status with a banner type. Pending has one; with the
 * approved status the same text would not appear.
 */
export const Pending = () => (
  <Phone>
    <TransactionResultView
      status="pending"
      statusText="Pago en proceso"
      amount="$1,250.00"
      serviceName="Luz de la casa"
      bannerText="Tu pago puede tardar hasta 24 horas"
      details={[
        ['Fecha', '12 may 2025'],
        ['Referencia', '8841 2201 9934'],
        ['Método de pago', 'Tarjeta •••• 4821'],
      ]}
      primaryLabel="Entendido"
      primaryAction={press}
      secondaryLabel="Descargar comprobante"
      secondaryAction={press}
      onClose={press}
      onShare={press}
    />
  </Phone>
)

/**
 * Without onShare and secondaryLabel, the page has neither a share button nor a second button
 * below the primary one.
 */
export const Approved = () => (
  <Phone>
    <TransactionResultView
      status="approved"
      statusText="Pago aprobado"
      amount="$200.00"
      serviceName="Recarga de celular"
      details={[['Fecha', '12 may 2025']]}
      primaryLabel="Entendido"
      primaryAction={press}
      onClose={press}
    />
  </Phone>
)

/**
 * The SVG contains quotes, spaces and angle brackets, so it is percent-encoded before it becomes
 * part of the data URL.
 */
export const Detail = () => (
  <Phone>
    <TransactionDetailView
      imageUrl={`data:image/svg+xml,${encodeURIComponent(coin)}`}
      imageBackgroundColor="var(--brandWeak)"
      heading={{ text: 'Ganaste cashback' }}
      amount={{ text: '+ $35.00', color: 'var(--positiveText)' }}
      caption={{ text: 'Disponible', color: 'var(--inkStandard)' }}
      banner={{ text: 'Úsalo en tu próximo pedido', color: 'var(--infoWeak)', iconColor: 'var(--inkInfo)' }}
      details={[
        ['Comercio', 'Café de la esquina'],
        ['Fecha', '12 may 2025'],
        ['Compra', '$350.00'],
      ]}
      bottomButton={{ label: 'Necesito ayuda', icon: 'transactionReport3', onPress: press }}
      onClose={press}
    />
  </Phone>
)
