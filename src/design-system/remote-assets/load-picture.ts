export interface Picture {
  readonly src: string
  /** True if the server doesn't allow CORS requests. Such an image can be shown, but not recolored or included in screenshots. */
  readonly withoutCors: boolean
}

/** Loads an image with CORS, so that it can be recolored. If the server doesn't allow CORS, loads it without. */
export async function loadPictureWithCors(url: string): Promise<Picture> {
  try {
    await preloadImage(url, 'anonymous')
    return { src: url, withoutCors: false }
  } catch {
    await preloadImage(url)
    return { src: url, withoutCors: true }
  }
}

/** Loads an image into the browser cache, so that an `<img>` can show it immediately. */
export async function preloadImage(src: string, crossOrigin: 'anonymous' | null = null) {
  const image = new Image()
  image.crossOrigin = crossOrigin
  image.src = src
  await image.decode()
}
