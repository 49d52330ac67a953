import {createHash} from 'node:crypto'
import {readFileSync, rmSync, writeFileSync} from 'node:fs'
import {join, posix} from 'node:path'

const parts = 3

/** Cuts a bundle between its modules into scripts of about the same length. */
export const splitBundle = (bundle: string) => {
  const scripts = Array.from({length: parts}, () => '')
  let position = 0
  for (const module of bundle.split(/^(?=__d\(function\()/m)) {
    scripts[Math.floor((parts * position) / bundle.length)] += module
    position += module.length
  }
  return scripts
}

/** A browser parses a script on one thread, but several side by side. It still runs them in their order. */
export const splitStartFile = (folder: string) => {
  const pageFile = join(folder, 'index.html')
  const page = readFileSync(pageFile, 'utf8')
  const [tag, address] = /<script src="([^"]+)" defer><\/script>/.exec(page) ?? []
  if (!tag || !address) throw new Error(`${pageFile} loads no script`)
  const tags = splitBundle(readFileSync(join(folder, address), 'utf8')).map((script, index) => {
    // Browsers keep these files for good, so each is named after its content.
    const hash = createHash('sha256').update(script).digest('hex').slice(0, 32)
    const part = posix.join(posix.dirname(address), `start-${index + 1}-${hash}.js`)
    writeFileSync(join(folder, part), script)
    return tag.replace(address, part)
  })
  rmSync(join(folder, address))
  writeFileSync(pageFile, page.replace(tag, tags.join('')))
}
