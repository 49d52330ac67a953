import {exportClient} from './export-client'

const build = async () => {
  for (const platform of process.argv.slice(2)) await exportClient(platform)
}

build().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
})
