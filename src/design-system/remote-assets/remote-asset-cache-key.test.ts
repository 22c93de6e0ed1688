import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { remoteAssetCacheKey } from './remote-asset-cache-key'

test('A cache file is named by the MD5 digest of its text', () => {
  expect(remoteAssetCacheKey('ZELPY-ERROR-IMAGE-CO-ES')).toBe('61dfd84039fa5a65579ee9019226a248')
  // Lengths around the edges of a block, and letters of more than one byte.
  for (const text of ['', ...[55, 56, 64, 120].map(length => 'a'.repeat(length)), 'https://x.mx/energía 💡.png']) {
    expect(remoteAssetCacheKey(text)).toBe(createHash('md5').update(text).digest('hex'))
  }
})
