/**
 * Patches the Android project's MainApplication while Expo generates it, so that the app emits
 * `earphonesUnplugged` when Android announces that the sound is about to become noisy. The Kotlin
 * text and its imports are put in by searching the file for known lines.
 */
const {withMainApplication} = require('expo/config-plugins')

const receiver = `
    // No player of the client hears of it.
    val unplugged = object : BroadcastReceiver() {
      override fun onReceive(context: Context, intent: Intent) {
        reactHost.currentReactContext?.emitDeviceEvent("earphonesUnplugged")
      }
    }
    registerReceiver(unplugged, IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY))`

const imports = ['BroadcastReceiver', 'Context', 'Intent', 'IntentFilter']
  .map(name => `import android.content.${name}\n`)
  .join('')

/** Tells the client when the sound is about to go from unplugged earphones to the loudspeaker. */
module.exports = config =>
  withMainApplication(config, project => {
    const application = project.modResults
    // The event's name marks a file that is already patched, so a second run doesn't register the
    // receiver twice.
    if (application.contents.includes('earphonesUnplugged')) return project
    const creation = 'ApplicationLifecycleDispatcher.onApplicationCreate(this)'
    // `replace` would silently change nothing if this call were gone, so the build stops here
    // instead.
    if (!application.contents.includes(creation))
      throw new Error("MainApplication's onCreate has changed its shape.")
    application.contents = application.contents
      .replace(/^import android\.app/m, `${imports}import android.media.AudioManager\n$&`)
      .replace(creation, found => found + receiver)
    return project
  })
