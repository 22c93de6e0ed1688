import { CachedUrlImage } from './cached-url-image'
import { RemoteAssetImage } from './remote-asset-image'

const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path fill="teal" d="M3 11 12 3l9 8v10h-6v-6H9v6H3z"/><circle cx="19" cy="5" r="3" fill="orange"/></svg>`
const house = `data:image/svg+xml,${encodeURIComponent(drawing)}`

export const ByKey = () => <RemoteAssetImage assetKey="ZELPY-POCKET-LANDING" alt="Bolsillos" height={200} />

export const Colored = () => (
  <div style={{ display: 'flex', gap: 16 }}>
    <CachedUrlImage url={house} width={48} height={48} />
    <CachedUrlImage url={house} width={48} height={48} color="var(--inkBrand)" />
    <CachedUrlImage url={house} width={48} height={48} multiplyColor="var(--chartBlue02)" />
    <CachedUrlImage url={house} width={48} height={48} opacity={0.5} />
    <CachedUrlImage url={house} width={80} height={48} fit="cover" radius={16} />
  </div>
)

export const Missing = () => (
  <div style={{ display: 'flex', gap: 16 }}>
    <CachedUrlImage url="" width={48} height={48} />
    <CachedUrlImage url="" width={48} height={48} placeholderIcon="bank" placeholderColor="var(--inkWeak)" />
  </div>
)
