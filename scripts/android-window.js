/**
 * Patches the Android project's MainActivity with two overrides: one recolours the system bars
 * when the theme changes, the other leaves the registration for screenshots without effect. The
 * methods go in right behind the line that opens the class, and the imports before the first
 * import.
 */
const {withMainActivity} = require('expo/config-plugins')

/**
 * `setSystemBarsAppearance` takes values and a mask. The mask covers both bars, so 0 clears both
 * flags in the dark theme and gives light icons, while `light` sets both. Before Android 11 there
 * is no such controller, hence the early return.
 */
const methods = `  // React Native sets the bars' colours only when it gets the window, and the theme can change later.
  override fun onConfigurationChanged(newConfig: Configuration) {
    super.onConfigurationChanged(newConfig)
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.R) return
    // newConfig tells the phone's theme, also where the user has chosen another for the app.
    val uiMode = resources.configuration.uiMode
    val isDark = (uiMode and Configuration.UI_MODE_NIGHT_MASK) == Configuration.UI_MODE_NIGHT_YES
    val light = WindowInsetsController.APPEARANCE_LIGHT_STATUS_BARS or
      WindowInsetsController.APPEARANCE_LIGHT_NAVIGATION_BARS
    window.insetsController?.setSystemBarsAppearance(if (isDark) 0 else light, light)
  }

  // expo-screen-capture asks for it at each start. The system then says at each screenshot that the app noticed.
  @RequiresApi(34)
  override fun registerScreenCaptureCallback(executor: Executor, callback: Activity.ScreenCaptureCallback) {}

`

const imports = [
  'android.app.Activity',
  'android.content.res.Configuration',
  'android.view.WindowInsetsController',
  'androidx.annotation.RequiresApi',
  'java.util.concurrent.Executor',
]
  .map(name => `import ${name}\n`)
  .join('')

/** Has the Android project's window follow the theme, and not watch for screenshots. */
module.exports = config =>
  withMainActivity(config, project => {
    const activity = project.modResults
    // One of the added methods serves as the mark of a patched file, since adding them twice would
    // not compile.
    if (activity.contents.includes('registerScreenCaptureCallback')) return project
    // The whole line must match, with its line break, so that the methods begin on a line of their
    // own.
    const start = /^class MainActivity : ReactActivity\(\) \{\n/m
    if (!start.test(activity.contents)) throw new Error('MainActivity has changed its shape.')
    activity.contents = activity.contents
      .replace(/^import /m, `${imports}$&`)
      .replace(start, found => found + methods)
    return project
  })
