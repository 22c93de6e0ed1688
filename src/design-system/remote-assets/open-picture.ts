export interface Picture {
  readonly src: string
  /** Its server keeps its bytes from web pages: it can be shown, but neither coloured nor captured. */
  readonly foreign: boolean
}

/** A picture that is to be coloured, for which the browser asks its server for the bytes. */
export async function openPictureToColor(address: string): Promise<Picture> {
  try {
    await decodeImage(address, 'anonymous')
    return { src: address, foreign: false }
  } catch {
    await decodeImage(address)
    return { src: address, foreign: true }
  }
}

/** The browser keeps what it has loaded, and forgets by itself what wasn't shown for long. */
export async function decodeImage(src: string, crossOrigin: 'anonymous' | null = null) {
  const image = new Image()
  image.crossOrigin = crossOrigin
  image.src = src
  await image.decode()
}
