/** Makes rem lengths grow with the user's text size. An Android WebView only enlarges the fonts, so texts would overflow their boxes. */
export function applyTextZoom() {
  const root = document.documentElement
  root.style.fontSize = '100px'
  const zoom = Number.parseFloat(getComputedStyle(root).fontSize) / 100
  root.style.fontSize = zoom === 1 ? '' : `${zoom * 100}%`
  // Stylesheets divide font sizes by this factor, because the WebView multiplies them by it.
  root.style.setProperty('--textZoom', String(zoom))
}
