import { expect, test } from 'vitest'
import { files } from './files'

test('keepLatest deletes the oldest files of a folder, and none of other folders', async () => {
  for (const path of ['/shelf/b', '/shelf/a', '/elsewhere/old', '/shelf/c', '/shelf/b']) {
    await files.write(path, 'text')
    await new Promise(resolve => setTimeout(resolve, 2)) // so that each has its own modification time
  }
  await files.keepLatest('/shelf/', 2)
  const kept = await Promise.all(['/shelf/a', '/shelf/b', '/shelf/c', '/elsewhere/old'].map(files.read))
  expect(kept.map(file => file !== undefined)).toEqual([false, true, true, true])
})
