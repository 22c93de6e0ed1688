/*
 * Shows the three selection controls inside labels, whose text gives each control its accessible
 * name. The parent holds the state and passes it back down, since the controls keep none of their
 * own.
 */
import { useState } from 'react'
import { DsCheckbox } from './ds-checkbox'
import { DsRadio } from './ds-radio'
import { DsSwitch } from './ds-switch'

const row = { display: 'flex', alignItems: 'center', gap: 8, minBlockSize: 44 }

/**
 * The disabled boxes have a fixed `checked` value. They still pass a handler because the prop is
 * required, but a disabled input does not react to the user.
 */
export function Checkboxes() {
  const [accepted, setAccepted] = useState(true)
  return (
    <>
      <label style={row}>
        <DsCheckbox checked={accepted} onChange={setAccepted} />
        Acepto los términos y condiciones
      </label>
      <label style={row}>
        <DsCheckbox checked disabled onChange={setAccepted} />
        Siempre activo
      </label>
      <label style={row}>
        <DsCheckbox checked={false} disabled onChange={setAccepted} />
        No disponible
      </label>
    </>
  )
}

/**
 * One string holds the choice, so selecting an option deselects the previous one.
 */
export function Radios() {
  const [chosen, setChosen] = useState('Mi tarjeta')
  return ['Mi tarjeta', 'Mi cuenta', 'Mis créditos'].map(option => (
    <label key={option} style={row}>
      <DsRadio name="target" checked={option === chosen} onSelect={() => setChosen(option)} />
      {option}
    </label>
  ))
}

export function Switches() {
  const [on, setOn] = useState(true)
  return (
    <>
      <label style={row}>
        <DsSwitch checked={on} onChange={setOn} />
        Recordatorio de pago
      </label>
      <label style={row}>
        <DsSwitch checked disabled onChange={setOn} />
        Avisos de seguridad
      </label>
    </>
  )
}
