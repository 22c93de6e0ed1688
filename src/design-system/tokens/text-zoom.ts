/** Makes `rem` lengths grow with the user's text size. By default, Android WebViews only enlarge the fonts. */
export function applyTextZoom() {
  const root = document.documentElement
  root.style.fontSize = '100px'
  const zoom = Number.parseFloat(getComputedStyle(root).fontSize) / 100
  root.style.fontSize = zoom === 1 ? '' : `${zoom * 100}%`
  // The WebView multiplies all font sizes by this factor. Stylesheets divide by it where a text must keep its size.
  root.style.setProperty('--textZoom', String(zoom))
}
