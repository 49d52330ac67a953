import {spawnSync} from 'node:child_process'
import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import {buildSync} from 'esbuild'
import {root} from './expo'

const wanted = process.argv.slice(2)
const files = readdirSync(join(root, 'bench')).filter(
  name => name.endsWith('.bench.ts') && (wanted.length === 0 || wanted.some(part => name.includes(part)))
)

const passes = (name: string) => {
  const outfile = join(root, 'dist/bench', name.replace(/\.ts$/, '.js'))
  // The browser's halves, built as for production, run in plain Node.
  buildSync({
    alias: {'react-native': 'react-native-web'},
    bundle: true,
    define: {__DEV__: 'false', 'process.env.NODE_ENV': '"production"'},
    entryPoints: [join(root, 'bench', name)],
    logLevel: 'warning',
    minifySyntax: true,
    outfile,
    platform: 'node',
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
  })
  return spawnSync(process.execPath, [outfile], {stdio: 'inherit'}).status === 0
}

const failed = files.filter(name => !passes(name))
if (failed.length > 0) {
  console.log(`Too slow or broken: ${failed.join(', ')}`)
  process.exitCode = 1
}
