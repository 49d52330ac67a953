/**
 * Keeps the app's data on the phone by writing an Android rules file that excludes it from cloud
 * backup and from device transfer, and by naming that file in the manifest. Both steps are needed:
 * the file has no effect until the manifest refers to it.
 */
const {mkdir, writeFile} = require('node:fs/promises')
const {dirname, join} = require('node:path')
const {AndroidConfig, withAndroidManifest, withDangerousMod} = require('expo/config-plugins')

const domains = ['database', 'external', 'file', 'root', 'sharedpref']
/**
 * Storage that is readable before the first unlock has domains of its own, such as
 * `device_database`. There is none for `external`, so the list comes to five and four, nine
 * exclusions in all.
 */
const onDevice = ['database', 'file', 'root', 'sharedpref'].map(domain => `device_${domain}`)
const nothing = [...domains, ...onDevice]
  .map(domain => `<exclude domain="${domain}" path="." />`)
  .join('\n    ')

const rules = `<data-extraction-rules>
  <cloud-backup>
    ${nothing}
  </cloud-backup>
  <device-transfer>
    ${nothing}
  </device-transfer>
</data-extraction-rules>
`

const withRules = config =>
  withDangerousMod(config, [
    'android',
    async project => {
      const path = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml/stay_here.xml')
      await mkdir(dirname(path), {recursive: true})
      await writeFile(path, rules)
      return project
    },
  ])

/** `allowBackup` alone still lets the system copy the app's data when its user moves to a new phone. */
module.exports = config =>
  withAndroidManifest(withRules(config), project => {
    const {$: application} = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults)
    application['android:dataExtractionRules'] = '@xml/stay_here'
    return project
  })
