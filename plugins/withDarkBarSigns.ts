import { AndroidConfig, type ConfigPlugin, withAndroidStyles } from 'expo/config-plugins'

const THEMES = ['Theme.App.SplashScreen', 'AppTheme']
// A "light" bar is one with dark signs. Older Androids don't know these settings.
const LIGHT_BARS = [
  { name: 'android:windowLightStatusBar', targetApi: '23' },
  { name: 'android:windowLightNavigationBar', targetApi: '27' },
]

/**
 * Android draws its clock and buttons white unless the theme says otherwise, and our screens are light. An iPhone
 * follows `userInterfaceStyle`.
 */
const withDarkBarSigns: ConfigPlugin = config =>
  withAndroidStyles(config, change => {
    for (const name of THEMES) {
      for (const bar of LIGHT_BARS) {
        const item = { ...bar, value: 'true', add: true, parent: { name } }
        change.modResults = AndroidConfig.Styles.assignStylesValue(change.modResults, item)
      }
    }
    return change
  })

export default withDarkBarSigns
