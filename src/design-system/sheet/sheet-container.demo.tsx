import { type ComponentProps, useState } from 'react'
import { DsButton } from '../button/ds-button'
import { ListItem, ListItemText } from '../list-item/list-item'
import { ConfirmationSheet } from './confirmation-sheet'
import { SheetContainer } from './sheet-container'

const years = Array.from({ length: 30 }, (_, index) => 2025 - index)

const Years = ({ count }: { count: number }) =>
  years.slice(0, count).map(year => (
    <ListItem key={year} paddingInline="0px" onPress={() => {}}>
      <ListItemText>{year}</ListItemText>
    </ListItem>
  ))

function Demo(sheet: Partial<ComponentProps<typeof SheetContainer>>) {
  const [open, setOpen] = useState(false)
  return (
    <>
      <DsButton size="medium" variant="secondary" onPress={() => setOpen(true)}>
        Abrir
      </DsButton>
      <SheetContainer {...sheet} open={open} onClose={() => setOpen(false)} />
    </>
  )
}

export const Titled = () => (
  <Demo title="Elige el año" overline="Constancias fiscales" closeButton>
    <Years count={4} />
  </Demo>
)

export const Long = () => (
  <Demo title="Elige el año">
    <Years count={30} />
  </Demo>
)

export function Confirmation() {
  const [open, setOpen] = useState(false)
  return (
    <>
      <DsButton size="medium" variant="secondary" onPress={() => setOpen(true)}>
        Abrir
      </DsButton>
      <ConfirmationSheet
        floating
        horizontal
        label="Salir sin guardar"
        open={open}
        onClose={() => setOpen(false)}
        confirmLabel="Sí"
        cancelLabel="No"
      >
        ¿Quieres salir sin guardar los cambios?
      </ConfirmationSheet>
    </>
  )
}

export const Pictured = () => (
  <Demo floating title="¿Cómo quieres usar tu cashback?" imageKey="ZELPY-HOME-CASHBACK">
    <Years count={3} />
  </Demo>
)

export const Skeleton = () => <Demo skeleton />

export const Stacked = () => (
  <Demo title="Detalle del pago">
    <Demo title="Comisión" floating>
      <input aria-label="Monto" placeholder="$0.00" />
    </Demo>
  </Demo>
)
