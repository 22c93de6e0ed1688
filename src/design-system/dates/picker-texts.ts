import { currentCopyLanguage } from '../../copies/language'

interface PickerTexts {
  readonly title: string
  readonly inputLabel: string
  readonly outOfRange: string
  readonly ok: string
  readonly cancel: string
  /** Starts with Sunday, like `Date.getDay()`. */
  readonly weekdays: readonly string[]
  readonly shortWeekdays: readonly string[]
  readonly narrowWeekdays: readonly string[]
  readonly months: readonly string[]
  readonly shortMonths: readonly string[]
  readonly ariaLabels: Readonly<Record<'previousMonth' | 'nextMonth' | 'month' | 'year' | 'type' | 'choose', string>>
}

const splitWords = (text: string) => text.split(' ')

export const SpanishPickerTexts: PickerTexts = {
  title: 'Seleccionar fecha',
  inputLabel: 'Introduce una fecha',
  outOfRange: 'Fuera del periodo válido.',
  ok: 'ACEPTAR',
  cancel: 'Cancelar',
  weekdays: splitWords('Domingo Lunes Martes Miércoles Jueves Viernes Sábado'),
  shortWeekdays: splitWords('Dom Lun Mar Mié Jue Vie Sáb'),
  narrowWeekdays: splitWords('D L M M J V S'),
  months: splitWords('Enero Febrero Marzo Abril Mayo Junio Julio Agosto Septiembre Octubre Noviembre Diciembre'),
  shortMonths: splitWords('Ene Feb Mar Abr May Jun Jul Ago Sep Oct Nov Dic'),
  ariaLabels: {
    previousMonth: 'Mes anterior',
    nextMonth: 'Mes siguiente',
    month: 'Mes',
    year: 'Año',
    type: 'Escribir la fecha',
    choose: 'Elegir en el calendario',
  },
}

const PortuguesePickerTexts: PickerTexts = {
  title: 'Selecione a data',
  inputLabel: 'Inserir data',
  outOfRange: 'Fora de alcance.',
  ok: 'OK',
  cancel: 'Cancelar',
  weekdays: splitWords('Domingo Segunda-feira Terça-feira Quarta-feira Quinta-feira Sexta-feira Sábado'),
  shortWeekdays: splitWords('Dom Seg Ter Qua Qui Sex Sáb'),
  narrowWeekdays: splitWords('D S T Q Q S S'),
  months: splitWords('Janeiro Fevereiro Março Abril Maio Junho Julho Agosto Setembro Outubro Novembro Dezembro'),
  shortMonths: splitWords('Jan Fev Mar Abr Mai Jun Jul Ago Set Out Nov Dez'),
  ariaLabels: {
    previousMonth: 'Mês anterior',
    nextMonth: 'Próximo mês',
    month: 'Mês',
    year: 'Ano',
    type: 'Digitar a data',
    choose: 'Escolher no calendário',
  },
}

const EnglishPickerTexts: PickerTexts = {
  title: 'Select date',
  inputLabel: 'Enter Date',
  outOfRange: 'Out of range.',
  ok: 'OK',
  cancel: 'Cancel',
  weekdays: splitWords('Sunday Monday Tuesday Wednesday Thursday Friday Saturday'),
  shortWeekdays: splitWords('Sun Mon Tue Wed Thu Fri Sat'),
  narrowWeekdays: splitWords('S M T W T F S'),
  months: splitWords('January February March April May June July August September October November December'),
  shortMonths: splitWords('Jan Feb Mar Apr May Jun Jul Aug Sep Oct Nov Dec'),
  ariaLabels: {
    previousMonth: 'Previous month',
    nextMonth: 'Next month',
    month: 'Month',
    year: 'Year',
    type: 'Type the date',
    choose: 'Choose in the calendar',
  },
}

export const pickerTexts = { es: SpanishPickerTexts, pt: PortuguesePickerTexts, en: EnglishPickerTexts }

export const currentPickerTexts = pickerTexts[currentCopyLanguage]
