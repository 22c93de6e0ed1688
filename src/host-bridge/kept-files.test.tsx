import { expect, test } from 'vitest'
import { files } from './files'

test('of a folder’s files, those written last stay', async () => {
  for (const path of ['/shelf/b', '/shelf/a', '/elsewhere/old', '/shelf/c', '/shelf/b']) {
    await files.write(path, 'text')
    await new Promise(resolve => setTimeout(resolve, 2)) // no two at the same time
  }
  await files.keepLatest('/shelf/', 2)
  const kept = await Promise.all(['/shelf/a', '/shelf/b', '/shelf/c', '/elsewhere/old'].map(files.read))
  expect(kept.map(file => file !== undefined)).toEqual([false, true, true, true])
})
