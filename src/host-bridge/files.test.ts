import { expect, test } from 'vitest'
import { files } from './files'

test('without storage there are no files, and only writing one fails', async () => {
  expect(globalThis.indexedDB).toBeUndefined()
  expect(await files.read('a')).toBeUndefined()
  await files.delete('a')
  await expect(files.write('a', 'b')).rejects.toThrow()
})
