/**
 * Patches the Android project's MainActivity so that links and shares reach the client in a form
 * it can read. One piece of Kotlin goes into `onCreate`, for the intent that starts the window,
 * and the other adds `onNewIntent` for those that come later. Both call the same `retypeShare`.
 */
const {withMainActivity} = require('expo/config-plugins')

const onCreate = `// The system repeats the first link or share whenever it brings the window back.
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) setIntent(Intent(Intent.ACTION_MAIN))
    retypeShare(intent)
    `

/**
 * The scheme is filled in from the app's config, so a share that comes later turns into a link of
 * the app's own.
 */
const methods = scheme => `
  override fun onNewIntent(intent: Intent) {
    retypeShare(intent)
    super.onNewIntent(intent)
    // If the client's code doesn't run yet, it finds this as what the app was opened with.
    val isShare = intent.action == Intent.ACTION_SEND
    setIntent(if (isShare) Intent(Intent.ACTION_VIEW, Uri.parse("${scheme}://expo-sharing")) else intent)
  }

  // expo-sharing looks only for a text in "text/plain", and only for a file in every other type.
  private fun retypeShare(intent: Intent) {
    if (intent.action != Intent.ACTION_SEND) return
    // It also passes over a text with formatting.
    intent.getCharSequenceExtra(Intent.EXTRA_TEXT)?.let { intent.putExtra(Intent.EXTRA_TEXT, it.toString()) }
    if (!intent.hasExtra(Intent.EXTRA_STREAM)) intent.setType("text/plain")
    else if (intent.type == "text/plain") intent.setType("application/octet-stream")
  }
`

/** Makes the Android project's window hand each link and share to the client, whole and once. */
module.exports = config =>
  withMainActivity(config, project => {
    const activity = project.modResults
    if (activity.contents.includes('retypeShare')) return project
    // The match takes in both the call and the brace that closes `onCreate`. One replacement can
    // thus put the first piece before `super.onCreate`, which must already find the corrected
    // intent, and the methods after the brace, at class level.
    const creation = /super\.onCreate\(null\)\n {2}\}\n/
    if (!creation.test(activity.contents)) throw new Error("MainActivity's onCreate has changed its shape.")
    activity.contents = activity.contents
      .replace(/^import /m, 'import android.content.Intent\nimport android.net.Uri\n$&')
      .replace(creation, found => onCreate + found + methods(config.scheme))
    return project
  })
