import { expect, test } from 'vitest'
import { files } from './files'

test('keepLatest deletes only the oldest files of the given folder', async () => {
  for (const path of ['/shelf/b', '/shelf/a', '/elsewhere/old', '/shelf/c', '/shelf/b']) {
    await files.write(path, 'text')
    await new Promise(resolve => setTimeout(resolve, 2)) // gives each file another modification time
  }
  await files.keepLatest('/shelf/', 2)
  const remaining = await Promise.all(['/shelf/a', '/shelf/b', '/shelf/c', '/elsewhere/old'].map(files.read))
  expect(remaining.map(file => file !== undefined)).toEqual([false, true, true, true])
})
