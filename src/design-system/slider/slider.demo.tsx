import { useState } from 'react'
import { DsSlider } from './ds-slider'
import { ProgressTrack } from './progress-track'

const column = { display: 'grid', gap: 16 }

export function Sliders() {
  const [amount, setAmount] = useState(3500)
  const limits = { value: amount, min: 500, max: 10000, onChange: setAmount }
  return (
    <div style={column}>
      <output>{amount}</output>
      <DsSlider {...limits} label="Límite de gasto" />
      <DsSlider {...limits} label="Límite no válido" error />
      <DsSlider {...limits} label="Límite bloqueado" disabled />
      <DsSlider {...limits} label="Límite" skeleton />
    </div>
  )
}

export function Progress() {
  return (
    <div style={column}>
      <ProgressTrack value={35} label="Meta de ahorro" />
      <ProgressTrack value={100} label="Meta cumplida" />
    </div>
  )
}
