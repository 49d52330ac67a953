/** @jest-environment node */
import {buildSync} from 'esbuild'
import {browserBuild} from './browser-build'

/** Who imports each module of the browser's first file, in which nothing is that is loaded later. */
const importersAtStart = () => {
  const entry = 'shared/index.native.tsx'
  const {metafile} = buildSync({
    ...browserBuild,
    entryPoints: [entry],
    loader: {'.gif': 'empty', '.png': 'empty', '.ttf': 'empty'},
    logLevel: 'error',
    metafile: true,
    outdir: 'dist/unused',
    packages: 'external',
    write: false,
  })
  const importers = new Map([[entry, '']])
  for (const file of importers.keys())
    for (const {kind, path} of metafile.inputs[file]?.imports ?? [])
      if (kind !== 'dynamic-import' && !importers.has(path)) importers.set(path, file)
  return importers
}

// One import of the kit's index would double the file.
test('the browser shows its tabs without the kit, its pictures or its animations', () => {
  const importers = importersAtStart()
  expect(importers.has('shared/router-v2/tab-bar.tsx')).toBe(true)
  const heavy =
    /^(shared\/common-adapters\/index|images\/index|react-native-(reanimated|gesture-handler)|lottie|@shopify)/
  expect([...importers].filter(([path]) => heavy.test(path))).toEqual([])
})
