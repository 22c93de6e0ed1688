/**
 * Makes all rem lengths grow with the user's text size. An Android WebView only multiplies font sizes by it, so texts would overflow their
 * containers. Stylesheets divide font sizes by `--textZoom`, because they would otherwise grow twice.
 */
export function applyTextZoom() {
  const root = document.documentElement
  root.style.fontSize = '100px'
  const zoom = Number.parseFloat(getComputedStyle(root).fontSize) / 100
  root.style.fontSize = zoom === 1 ? '' : `${zoom * 100}%`
  root.style.setProperty('--textZoom', String(zoom))
}
