import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { emulateReducedMotion, render } from '../testing'
import { DesignLabelValueText } from './design-label-value-text'

const long =
  'Con tus compras de este mes ya ganaste <b>$1,250.00 de cashback</b> y todavía puedes ganar otros <b>$3,750.00 hoy</b>'

test.each([
  ['Tu saldo es de <b>$1,250.00</b>', true],
  ['Ganaste<br><b>$1,250.00</b><br>en <b>cashback</b>', true],
  [long, false],
])('only shrinks a text that is too long: %s', async (text, fits) => {
  render(<DesignLabelValueText text={text} font="var(--text16Regular)" boldFont="var(--text32Bold)" />)
  await expect.poll(zoom).toSatisfy(zoom => (fits ? zoom === 1 : zoom > 0.5 && zoom < 1))
})

test('also shrinks a long text with reduced motion', async () => {
  await emulateReducedMotion()
  render(<DesignLabelValueText text={long} font="var(--text16Regular)" boldFont="var(--text32Bold)" />)
  await expect.poll(zoom).toSatisfy(zoom => zoom > 0.5 && zoom < 1)
})

const zoom = () => Number(getComputedStyle(page.getByRole('paragraph').element()).zoom)
