/*
 * Exports the client for each platform named as an argument, one after another, and afterwards
 * makes the Android project if android is among them.
 */
import {exportClient, makeAndroidProject} from './export-client'

const build = async () => {
  const platforms = process.argv.slice(2)
  for (const platform of platforms) await exportClient(platform)
  if (platforms.includes('android')) await makeAndroidProject()
}

build().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
})
