import { createHash } from 'node:crypto'
import { expect, test } from 'vitest'
import { remoteAssetCacheKey } from './remote-asset-cache-key'

test('returns the MD5 digest of a text', () => {
  expect(remoteAssetCacheKey('ZELPY-ERROR-IMAGE-CO-ES')).toBe('61dfd84039fa5a65579ee9019226a248')
  // Lengths around the block size of 64 bytes, and characters of more than one byte.
  for (const text of ['', ...[55, 56, 64, 120].map(length => 'a'.repeat(length)), 'https://x.mx/energía 💡.png']) {
    expect(remoteAssetCacheKey(text)).toBe(createHash('md5').update(text).digest('hex'))
  }
})
