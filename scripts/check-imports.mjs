// Holds the order in which the folders of src/ may use each other: each may import from those before it.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, relative, sep } from 'node:path'

const order = [
  'records',
  'host-bridge',
  'code-loading',
  'copies',
  'design-system',
  'screen-kit',
  'sdui',
  'features',
  'app',
]

const files = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(name => /\.tsx?$/.test(name))
const faults = files.flatMap(file => {
  const source = readFileSync(join('src', file), 'utf8')
  const imports = [...source.matchAll(/(?:from|import)\s*\(?\s*'(\.[^']*)'/g)].map(([, path]) =>
    relative('src', join('src', dirname(file), path)),
  )
  return imports
    .filter(imported => !mayImport(file, imported))
    .map(imported => `src/${file} must not import ${imported}`)
})

/** Only `app` knows all features; a feature never uses another. Tests and demos may use the development host and test tools. */
function mayImport(file, imported) {
  const [folder, feature] = file.split(sep)
  const [importedFolder, importedFeature] = imported.split(sep)
  if (importedFolder === '..' || importedFeature === 'testing')
    return /\.(test|demo)\.tsx?$/.test(file) || file.includes('testing')
  if (!file.includes(sep)) return true
  if (folder === 'features' && importedFolder === 'features') return feature === importedFeature
  return order.indexOf(importedFolder) <= order.indexOf(folder)
}

if (faults.length > 0) {
  console.error(faults.join('\n'))
  process.exit(1)
}
