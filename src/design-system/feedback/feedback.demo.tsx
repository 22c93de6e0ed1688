import { FeedbackView } from './feedback-view'
import { LoaderView } from './loader-view'

const nothing = () => {}

export const Retry = () => (
  <FeedbackView
    title="¡Ups! Algo ocurrió"
    subtitle="No pudimos crear tu bolsillo. Por favor, intenta de nuevo."
    onBack={nothing}
    primary={{ text: 'Reintentar', onPress: nothing }}
    secondary={{ text: 'Salir', onPress: nothing }}
  />
)

export const Final = () => (
  <FeedbackView
    title="Seguimos con un inconveniente"
    subtitle="Por ahora no pudimos crear tu bolsillo. Por favor, intenta de nuevo más tarde."
    onBack={nothing}
    final
    primary={{ text: 'Entendido', onPress: nothing }}
  />
)

export const Loader = () => (
  <LoaderView title="Estamos creando tu bolsillo" subtitle="Esto puede tardar unos segundos" />
)
