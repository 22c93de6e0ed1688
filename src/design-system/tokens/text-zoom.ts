/**
 * An Android WebView multiplies each font size by the reader's text size and leaves all other lengths as they are: words would grow
 * out of what holds them. So the root takes that factor, by which all that is measured in rem grows, and `--textZoom` takes it out
 * of the font sizes again.
 */
export function followTextZoom() {
  const root = document.documentElement
  root.style.fontSize = '100px'
  const zoom = Number.parseFloat(getComputedStyle(root).fontSize) / 100
  root.style.fontSize = zoom === 1 ? '' : `${zoom * 100}%`
  root.style.setProperty('--textZoom', String(zoom))
}
