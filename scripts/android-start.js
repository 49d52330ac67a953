const {AndroidConfig, withAndroidManifest} = require('expo/config-plugins')

/** Before Android 12 the window's theme shows until the client has drawn: the template's is a placeholder's picture. */
module.exports = config =>
  withAndroidManifest(config, project => {
    const {$: activity} = AndroidConfig.Manifest.getMainActivityOrThrow(project.modResults)
    activity['android:theme'] = '@style/AppTheme'
    return project
  })
