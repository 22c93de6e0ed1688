import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { show } from '../testing'
import { DesignLabelValueText } from './design-label-value-text'

test.each([
  ['Tu saldo es de <b>$1,250.00</b>', true],
  ['Ganaste<br><b>$1,250.00</b><br>en <b>cashback</b>', true],
  [
    'Con tus compras de este mes ya ganaste <b>$1,250.00 de cashback</b> y todavía puedes ganar otros <b>$3,750.00 hoy</b>',
    false,
  ],
])('Only a text that fits keeps its size: %s', async (text, fits) => {
  show(<DesignLabelValueText text={text} font="var(--text16Regular)" boldFont="var(--text32Bold)" />)
  const zoom = () => Number(getComputedStyle(page.getByRole('paragraph').element()).zoom)
  await expect.poll(zoom).toSatisfy(zoom => (fits ? zoom === 1 : zoom > 0.5 && zoom < 1))
})
