import { ownCopies, ownPageCopies } from '../../copies/define-copies'

export const DeliveryHomeModuleCopies = ownCopies('DeliveryHomeModuleCopies', {
  title: { es: 'Envío de tarjeta física', en: 'Physical card delivery', pt: 'Entrega de cartão físico' },
  next: { es: 'Continuar', en: 'Continue', pt: 'Continuar' },
  address: { es: 'Dirección de entrega', en: 'Delivery address', pt: 'Endereço de entrega' },
  date: { es: 'Fecha y hora', en: 'Schedule', pt: 'Data e Hora' },
  etaDays: {
    es: 'Recuerda que tu tarjeta llegará por servicio de mensajería externa a ZeltoPay en máximo %@ días hábiles en la dirección solicitada.',
    en: 'Your card will be delivered by a third party apart from ZeltoPay. Delivery may take up to %@ business days as of your request.',
    pt: 'Lembre-se que o seu cartão chegará no endereço solicitado, por uma transportadora, em no máximo %@ dias úteis.',
  },
  etaDay: {
    es: 'Recuerda que tu tarjeta llegará por servicio de mensajería externa a ZeltoPay en máximo 1 día hábil en la dirección solicitada.',
    en: 'Your card will be delivered by a third party apart from ZeltoPay. Delivery may take up to 1 business day as of your request.',
    pt: 'Lembre-se que o seu cartão chegará no endereço solicitado, por uma transportadora, em no máximo 1 dia útil.',
  },
  warnningLeaveTitle: { es: 'INFORMACIÓN', en: 'INFORMATION', pt: 'INFORMAÇÃO' },
  warnningLeaveSubTitle: {
    es: '¿Estás seguro de salir del proceso?',
    en: 'Are you sure you want to leave?',
    pt: 'Tem certeza que deseja sair?',
  },
  warnningLeaveDescription: {
    es: 'Aún no has generado el envío de tu tarjeta física.',
    en: 'You haven’t completed the physical card delivery process yet.',
    pt: 'Você ainda não completou o processo de entrega do seu cartão físico.',
  },
  warnningLeaveMainButton: { es: 'Sí, salir', en: 'Yes, exit', pt: 'Sim, sair' },
  warnningLeaveSecondaryButton: { es: 'No, continuar', en: 'No, continue', pt: 'Não, continuar' },
  message: {
    es: 'Cualquier persona puede recibir tu tarjeta pero solo tú podrás activarla desde tu app.',
    en: 'Anyone can receive your card but only you can activate it in the app.',
    pt: 'Qualquer pessoa pode receber o seu cartão, porém apenas você poderá ativá-lo pelo app.',
  },
  errorService: {
    es: 'No se ha podido completar la operación',
    en: 'The operation could not be completed',
    pt: 'A operação não pôde ser concluída',
  },
})

export const DeliveryScheduleModuleCopies = ownCopies('DeliveryScheduleModuleCopies', {
  title: {
    es: '¿Cuándo quieres recibirla?',
    en: 'When do you want to receive your card?',
    pt: 'Quando você quer recebê-lo?',
  },
  subTitle: {
    es: 'Selecciona el día y horario que prefieras',
    en: 'Choose the day and time you prefer',
    pt: 'Selecione o dia e horário para receber seu ZeltoCard',
  },
  scheduleNow: { es: 'Lo antes posible', en: 'As soon as possible', pt: 'O mais cedo possível' },
  noAvailableDates: {
    es: 'No hay entrega disponible para la dirección seleccionada, elige otra',
    en: "It's not possible to deliver at the selected address. Please try other address",
    pt: 'Não há entrega disponível no endereço selecionado. Por favor, selecione outro',
  },
  scheduleTitle: 'today',
})

export const deliveryHomeCopies = ownPageCopies(DeliveryHomeModuleCopies)
export const deliveryScheduleCopies = ownPageCopies(DeliveryScheduleModuleCopies)
