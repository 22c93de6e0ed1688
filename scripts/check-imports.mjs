// Checks that each folder in src/ only imports from itself and from the folders that precede it in this list.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative, sep } from 'node:path'

const folders = [
  'records',
  'host-bridge',
  'code-loading',
  'copies',
  'design-system',
  'screen-kit',
  'screen-kit/mutations',
  'sdui/engine',
  'sdui/actions',
  'sdui/components',
  'sdui/page',
  'features',
  'app',
]

const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(name => /\.tsx?$/.test(name))
const errors = files.flatMap(file => {
  const source = readFileSync(join('src', file), 'utf8')
  const imports = [...source.matchAll(/(?:from|import)\s*\(?\s*'(\.[^']*)'/g)].map(([, path]) =>
    relative('src', join('src', dirname(file), path)),
  )
  return imports
    .filter(imported => !mayImport(file, imported))
    .map(imported => `src/${file} must not import ${imported}`)
})

/** Features must not import from each other. Only tests and demos may import from the development host and from `testing` folders. */
function mayImport(file, imported) {
  const [folder, feature] = file.split(sep)
  const [importedFolder, importedFeature] = imported.split(sep)
  if (importedFolder === '..' || importedFeature === 'testing')
    return /\.(test|demo)\.tsx?$/.test(file) || file.includes('testing')
  if (!file.includes(sep)) return true
  if (folder === 'features' && importedFolder === 'features') return feature === importedFeature
  return rank(imported) <= rank(file)
}

function rank(file) {
  return folders.findLastIndex(folder => file.split(sep).join('/').startsWith(`${folder}/`))
}

if (errors.length > 0) {
  console.error(errors.join('\n'))
  process.exit(1)
}
