import { expect, test } from 'vitest'
import { files } from './files'

test('without IndexedDB, reading a file returns undefined, and only writing fails', async () => {
  expect(globalThis.indexedDB).toBeUndefined()
  expect(await files.read('a')).toBeUndefined()
  await files.delete('a')
  await expect(files.write('a', 'b')).rejects.toThrow()
})
