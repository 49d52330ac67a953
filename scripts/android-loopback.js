const {mkdir, writeFile} = require('node:fs/promises')
const {dirname, join} = require('node:path')
const {withDangerousMod} = require('expo/config-plugins')

// Only for a release: a debug build allows plain HTTP everywhere, which it needs to reach the bundler.
const files = {
  'AndroidManifest.xml': `<manifest xmlns:android="http://schemas.android.com/apk/res/android">
  <application android:networkSecurityConfig="@xml/loopback" />
</manifest>
`,
  'res/xml/loopback.xml': `<network-security-config>
  <domain-config cleartextTrafficPermitted="true">
    <domain includeSubdomains="false">127.0.0.1</domain>
    <domain includeSubdomains="false">localhost</domain>
  </domain-config>
</network-security-config>
`,
}

/** Android refuses plain HTTP, in which the service on the same phone hands out its pictures, videos and files. */
module.exports = config =>
  withDangerousMod(config, [
    'android',
    async project => {
      for (const [name, text] of Object.entries(files)) {
        const path = join(project.modRequest.platformProjectRoot, 'app/src/release', name)
        await mkdir(dirname(path), {recursive: true})
        await writeFile(path, text)
      }
      return project
    },
  ])
