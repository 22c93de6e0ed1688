import type { ReactNode } from 'react'
import { FeedbackScreen } from './feedback-screen'
import { FeedbackView } from './feedback-view'
import { LoaderView } from './loader-view'

const press = () => {}
const Phone = ({ children }: { children: ReactNode }) => <div style={{ blockSize: 740 }}>{children}</div>

export const Failure = () => (
  <Phone>
    <FeedbackView
      title="No pudimos cargar tus bolsillos"
      subtitle="Revisa tu conexión e inténtalo de nuevo"
      retryLabel="Reintentar"
      retry={async () => {}}
      exitLabel="Salir"
      exit={press}
      onBack={press}
    />
  </Phone>
)

export const FinalFailure = () => (
  <Phone>
    <FeedbackView
      final
      title="No pudimos crear tu bolsillo"
      subtitle="Inténtalo más tarde"
      exitLabel="Entendido"
      exit={press}
      onBack={press}
    />
  </Phone>
)

export const Outcome = () => (
  <Phone>
    <FeedbackScreen
      title="Tu préstamo está en camino"
      description="Lo verás en tu cuenta en menos de 24 horas"
      imageKey="ZELPY-PERSONAL-LOANS-SUCCESS"
      primaryLabel="Ir al inicio"
      primaryAction={press}
      secondaryLabel="Ver el detalle"
      secondaryAction={press}
      onBack={press}
    />
  </Phone>
)

export const Loader = () => (
  <Phone>
    <LoaderView title="Estamos creando tu bolsillo" subtitle="Solo tomará unos segundos" />
  </Phone>
)
