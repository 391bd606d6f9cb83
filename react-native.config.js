const { existsSync } = require('node:fs')
const path = require('node:path')

// The native part of an outside service without a key stays out of the build: some fail the build, or stop the app
// at its start, without one. The made-up keys in settings.json don't count.
const leftOut = { platforms: { android: null, ios: null } }
const withKey = name => (process.env[name] ? {} : leftOut)
// The iPhone's part is put together from within its own folder.
const hasKey = name => existsSync(path.join(__dirname, 'keys', name))
const firebase = hasKey('google-services.json') && hasKey('GoogleService-Info.plist') ? {} : leftOut

module.exports = {
  dependencies: {
    '@bugsnag/react-native': withKey('BUGSNAG_KEY'),
    '@microsoft/react-native-clarity': withKey('CLARITY_PROJECT_ID'),
    '@react-native-firebase/analytics': firebase,
    '@react-native-firebase/app': firebase,
    '@react-native-firebase/database': firebase,
    '@react-native-firebase/messaging': firebase,
    '@react-native-firebase/remote-config': firebase,
    'clevertap-react-native': withKey('CLEVERTAP_ACCOUNT_ID'),
    'hyper-sdk-react': withKey('PAYMENT_CLIENT_ID'),
    'mixpanel-react-native': withKey('MIXPANEL_PROJECT_TOKEN'),
    'react-native-appsflyer': withKey('APPS_FLYER_DEV_KEY'),
    // It has nothing for an iPhone but a description of what isn't there.
    'react-native-otp-verify': { platforms: { ios: null } },
  },
}
