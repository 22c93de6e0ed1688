import { SupportBubble } from './support-bubble'

const face = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 66 66"><path fill="plum" d="M0 0h66v66H0z"/><circle cx="33" cy="26" r="12" fill="bisque"/><path fill="teal" d="M9 66a24 24 0 0 1 48 0z"/></svg>`
const screen = { position: 'relative', blockSize: 180 } as const

export const Placeholder = () => (
  <div style={screen}>
    <SupportBubble />
  </div>
)

export const Avatar = () => (
  <div style={screen}>
    <SupportBubble avatarUrl={`data:image/svg+xml,${encodeURIComponent(face)}`} />
  </div>
)
