export default function RoutePlaceholderPage() {
  return <p style={{ display: 'grid', placeItems: 'center', blockSize: '100%' }}>Welcome to Pay Quillmore</p>
}
