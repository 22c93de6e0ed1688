import { expect, test } from 'vitest'
import { takeScreenshot } from './screenshot'

test('captures the size, colors and local images of an element, without images from other servers', async () => {
  const localImage = new Blob(
    ['<svg xmlns="http://www.w3.org/2000/svg" width="20" height="20"><path d="M0 0h20v20H0" fill="red"/></svg>'],
    { type: 'image/svg+xml' },
  )
  document.body.innerHTML = `
    <div style="--surfacePrimary: rgb(0, 0, 255); inline-size: 40px; block-size: 20px">
      <img src="${URL.createObjectURL(localImage)}">
      <div data-without-cors="true" style="inline-size: 40px; block-size: 20px; margin-block-start: -20px; background: lime"></div>
    </div>`
  const image = await takeScreenshot(document.body.firstElementChild as HTMLElement) // created above
  const element = new Image()
  element.src = `data:image/png;base64,${image}`
  await element.decode()
  expect([element.width, element.height]).toEqual([40, 20].map(side => side * window.devicePixelRatio))

  const canvas = new OffscreenCanvas(40, 20).getContext('2d')
  canvas?.drawImage(element, 0, 0, 40, 20)
  const colorAt = (x: number) => canvas && [...canvas.getImageData(x, 10, 1, 1).data]
  expect(colorAt(10)).toEqual([255, 0, 0, 255])
  expect(colorAt(30)).toEqual([0, 0, 255, 255])
})
