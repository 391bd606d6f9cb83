/*
 * Generates the Android and iOS projects once, in a temporary copy of the app, and checks the text
 * of the generated files. No test compiles the projects. Settings and keys have made-up values
 * that are easy to recognise, so a test can follow one from the environment to the file where it
 * ends up. Most tests look at a generated file through `read`, while others ask the autolinking
 * tool through `linked`. All share the one copy, so a test must leave the generated folders as
 * they are.
 */
import { execFileSync } from 'node:child_process'
import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import path from 'node:path'
import known from '../settings.json'

/**
 * The copy gets nothing else from the repository except a link to `node_modules`. Whatever the
 * generation newly reads must be added here. The folders `android` and `ios` stay out, so that
 * they are made afresh.
 */
const SOURCES = [
  'app.config.ts',
  'react-native.config.js',
  'settings.json',
  'package.json',
  'tsconfig.json',
  'plugins',
  'modules',
  'assets',
]

/** The settings of a release. Every setting and every outside service's file has an invented value. */
const SETTINGS = {
  ...known.needed,
  ...Object.fromEntries(Object.keys(known.optional).map(key => [key, `made-up-${key}`])),
  OFFICE_ADDRESS: "1, St. John's Road, $HOME",
  ATTRIBUTION_LINK_DOMAIN: 'links.example.com',
  ATTRIBUTION_LINK_TEMPLATE_ID: 'aBcD',
  UPDATES_URL: 'https://updates.example.com',
  PAYMENT_REPOSITORY: 'https://payments.example.com/maven',
}
/** The key that signs an Android release. Only Gradle may know it. */
const SIGNING = {
  ANDROID_KEYSTORE: 'keys/release.keystore',
  ANDROID_KEYSTORE_PASSWORD: 'secret-of-the-keystore',
  ANDROID_KEY_ALIAS: 'secret-name-of-the-key',
  ANDROID_KEY_PASSWORD: 'secret-of-the-key',
}
/**
 * Both Firebase files have the same project name, so one search term serves both phones in the
 * test of the keys.
 */
const KEY_FILES = {
  'google-services.json': '{ "project_info": { "project_id": "made-up-firebase" } }',
  'GoogleService-Info.plist':
    '<plist version="1.0"><dict><key>PROJECT_ID</key><string>made-up-firebase</string></dict></plist>',
  'updates-certificate.pem': 'made-up-certificate',
}

const root = path.join(__dirname, '..')
let project: string

/**
 * Runs an installed tool inside the copy and returns what it prints. A tool that fails throws,
 * which fails the test. The made-up values come after the developer's own environment and so
 * replace real ones of the same name.
 */
function run(tool: string, ...words: string[]): string {
  const quiet = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }
  return execFileSync(path.join(root, 'node_modules/.bin', tool), words, {
    cwd: project,
    stdio: 'pipe',
    encoding: 'utf8',
    env: { ...process.env, ...SETTINGS, ...SIGNING, ...quiet, PATIENT_RELEASE: '1' },
  })
}

// Uses a copy, since a developer may have real keys, or may be working in the generated folders.
beforeAll(() => {
  project = mkdtempSync(path.join(tmpdir(), 'native-projects-'))
  for (const name of SOURCES) cpSync(path.join(root, name), path.join(project, name), { recursive: true })
  // This link leads to the real packages. Whatever a test wrote below it would change the
  // developer's installation.
  symlinkSync(path.join(root, 'node_modules'), path.join(project, 'node_modules'))
  mkdirSync(path.join(project, 'keys'))
  for (const [name, text] of Object.entries(KEY_FILES)) writeFileSync(path.join(project, 'keys', name), text)
  // Comes last, since it needs the sources, the packages and the keys in their places.
  run('expo', 'prebuild', '--no-install')
}, 120_000)

// Removes the link to `node_modules`, but not the packages behind it.
afterAll(() => rmSync(project, { recursive: true, force: true }))

const generatedFiles = () =>
  ['android', 'ios']
    .flatMap(folder => readdirSync(path.join(project, folder), { recursive: true, withFileTypes: true }))
    .filter(file => file.isFile())
    .map(file => path.join(file.parentPath, file.name))

/** Reads the only generated file with this ending. */
function read(ending: string): string {
  // The separator in front makes the ending start at a whole name. So `Info.plist` finds
  // `/Info.plist` but not `/GoogleService-Info.plist`.
  const found = generatedFiles().filter(file => file.endsWith(path.join(path.sep, ending)))
  // With two matches a test could read the wrong file and still pass, so callers give enough of
  // the path to leave one.
  expect(found).toHaveLength(1)
  return readFileSync(found[0]!, 'utf8')
}

const manifest = () => read('main/AndroidManifest.xml')

/** The libraries that a phone's build would link. */
const linked = (kind: 'resolve' | 'react-native-config', platform = 'ios') =>
  JSON.parse(run('expo-modules-autolinking', kind, '--platform', platform, '--json'))

test('both phones start the component that the app registers', () => {
  // If the pattern finds nothing, the name is undefined, and the expectations below fail rather
  // than pass unnoticed.
  const registered = /register\('(\w+)'/.exec(readFileSync(path.join(root, 'index.ts'), 'utf8'))?.[1]
  expect(read('MainActivity.kt')).toContain(`getMainComponentName(): String = "${registered}"`)
  expect(read('AppDelegate.swift')).toContain(`let reactNativeFactoryModuleName = "${registered}"`)
})

test('an iPhone’s app is started by its scene, as new systems demand', () => {
  expect(read('Info.plist')).toMatch(/UISceneDelegateClassName<\/key>\s*<string>EXExpoAppSceneDelegate/)
  expect(read('AppDelegate.swift')).not.toContain('startReactNative')
  // With several scenes, modules/front-window would have to choose one.
  expect(read('Info.plist')).toMatch(/UIApplicationSupportsMultipleScenes<\/key>\s*<false\/>/)
})

test('a release can’t be built without its settings, and Xcode has them at hand', () => {
  expect(read('android/build.gradle')).toMatch(/if \(System.getenv\('PATIENT_RELEASE'\) != '1'\) throw/)
  expect(read('Podfile')).toMatch(/^raise .* unless ENV\['PATIENT_RELEASE'\] == '1'$/m)
  // Loads the file into a shell, as a build would, and lets Node print two of its values. The word
  // `sh` before the file becomes `$0`, so the file is `$1`.
  const script = `. "$1" && "$NODE_BINARY" -p 'process.env.PATIENT_RELEASE + " " + process.env.OFFICE_ADDRESS'`
  const file = path.join(project, 'ios/.xcode.env.local')
  // If Xcode is opened from the desktop, it knows neither the settings nor where Node is.
  const given = execFileSync('env', ['-i', 'sh', '-c', script, 'sh', file], { encoding: 'utf8' })
  // `env -i` starts with an empty environment, so both values can only come from the file. The
  // address has an apostrophe, a comma and a dollar sign, so it arrives whole only if it was
  // quoted well.
  expect(given).toBe(`1 ${SETTINGS.OFFICE_ADDRESS}\n`)
})

test('an Android release is signed with a key that only its environment holds', () => {
  // Looks only behind the opening of `buildTypes`, since the signing configurations are also named
  // where they are defined. If the block is missing, the empty default lets the next expectation
  // fail.
  const [, buildTypes = ''] = read('app/build.gradle').split('buildTypes {')
  // `[^}]*` can't pass a closing brace, so the line must stand in the release's own block.
  expect(buildTypes).toMatch(/ release \{[^}]*signingConfig signingConfigs\.release\n/)
  expect(buildTypes.match(/signingConfigs\.debug/g)).toHaveLength(1)

  for (const name of Object.keys(SIGNING)) expect(read('app/build.gradle')).toContain(`'${name}'`)
  // Three of the four signing values begin with `secret-`. Reading as Latin-1 turns each byte into
  // one character, so pictures and other binary files can be searched, too.
  expect(generatedFiles().filter(file => readFileSync(file, 'latin1').includes('secret-'))).toEqual([])
})

test('Google’s store is given a number that grows with the version', () => {
  // The line break at the end keeps a longer number from passing.
  expect(read('app/build.gradle')).toMatch(/versionCode 4002000\n/)
})

test('Android’s notifications have a picture, whichever service shows them', () => {
  // A PNG file has these letters among its first bytes, and they survive being read as text.
  expect(read('drawable-mdpi/notification_icon.png')).toContain('PNG')
  expect(manifest()).toContain('"CLEVERTAP_NOTIFICATION_ICON" android:value="notification_icon"')
  expect(manifest()).toMatch(
    /messaging.default_notification_icon" android:resource="@drawable\/notification_icon"/,
  )
  // The push library's manifest has another colour. Android's build fails unless we say which one counts.
  expect(manifest()).toMatch(/messaging.default_notification_color"[^>]* tools:replace="android:resource"/)
})

test.each([
  ['the chat app', 'whatsapp'],
  ['a payment app', 'phonepe'],
])('both phones tell whether %s is there', (_app, scheme) => {
  expect(manifest()).toContain(`<data android:scheme="${scheme}"/>`)
  expect(read('Info.plist')).toContain(`<string>${scheme}</string>`)
})

test('neither phone keeps the customer’s number in clear text for the messaging service', () => {
  expect(manifest()).toContain('"CLEVERTAP_ENCRYPTION_LEVEL" android:value="1"')
  expect(read('Info.plist')).toMatch(/CleverTapEncryptionLevel<\/key>\s*<string>1</)
})

test.each([
  ['made-up-BUGSNAG_KEY', 'main/AndroidManifest.xml', 'Info.plist'],
  ['made-up-CLEVERTAP_ACCOUNT_ID', 'main/AndroidManifest.xml', 'Info.plist'],
  ['made-up-MAP_KEY', 'main/AndroidManifest.xml', 'AppDelegate.swift'],
  ['made-up-certificate', 'main/AndroidManifest.xml', 'Expo.plist'],
  ['made-up-firebase', 'google-services.json', 'GoogleService-Info.plist'],
])('both phones know the %s', (key, ...files) => {
  // Each row gives the value first, then the file for Android and the one for the iPhone.
  for (const file of files) expect(read(file)).toContain(key)
})

test('an iPhone starts Firebase, and no framework shows React Native’s headers, which would stop the build', () => {
  const libraries: Record<string, { root: string; platforms: { ios: { podspecPath: string } } }> =
    linked('react-native-config').dependencies
  // Expo itself handles pods that name React-Core. A pod without Swift isn't compiled as a module.
  const isOverlooked = (root: string, podspec: string) =>
    !/s\.dependency ["']React-Core|install_modules_dependencies\(s\)/.test(readFileSync(podspec, 'utf8')) &&
    readdirSync(path.join(root, 'ios')).some(file => file.endsWith('.swift'))
  // Firebase's libraries are expected in any case. Another library counts only if its podspec has
  // neither of the two React Native lines and its `ios` folder holds a Swift file.
  const pods = Object.entries(libraries)
    .map(([name, { root, platforms }]) => ({ name, root, podspec: platforms.ios.podspecPath }))
    .filter(
      ({ name, root, podspec }) => name.startsWith('@react-native-firebase/') || isOverlooked(root, podspec),
    )
    .map(({ podspec }) => path.basename(podspec, '.podspec'))
  // The property is a list written as JSON inside a JSON string, so it is parsed twice.
  const named: string[] = JSON.parse(JSON.parse(read('Podfile.properties.json'))['ios.forceStaticLinking'])
  // The order doesn't matter, but the lists must be equal: a library that is missing fails, and so
  // does one that is named without need.
  expect(named.sort()).toEqual(pods.sort())
  expect(read('AppDelegate.swift')).toContain('FirebaseApp.configure()')
})

test('the app’s own settings don’t tell where the payment SDK comes from', () =>
  expect(run('expo', 'config', '--type', 'public', '--json')).not.toContain(SETTINGS.PAYMENT_REPOSITORY))

test('the payment SDK finds its client and its repository, and an iPhone fetches its pages', () => {
  const [, everywhere = ''] = read('android/build.gradle').split('allprojects {')
  expect(everywhere).toContain("maven { url 'https://payments.example.com/maven' }")
  expect(everywhere).toContain("ext.clientId = 'made-up-PAYMENT_CLIENT_ID'")
  expect(read('MerchantConfig.txt')).toBe('clientId = made-up-PAYMENT_CLIENT_ID\n')
  // The dot doesn't match a line break. So the script's path must end the first line of the hook,
  // and the call of Ruby must follow it.
  expect(read('Podfile')).toMatch(/post_install do \|installer\|\n.*HyperSDK\/Fuse\.rb'\)\n\s+system\('ruby'/)
  expect(linked('react-native-config').dependencies).toHaveProperty('hyper-sdk-react')
})

test.each([
  ['empties the web views and keeps no answer in a file', 'WebData', 'WebDataModule RequestCacheSubscriber'],
  ['finds the window to open a dialog on', 'FrontWindow', ''],
])('an iPhone gets our own native part that %s', (_what, podName, names) => {
  const part = linked('resolve').modules.find(
    ({ pods }: { pods: { podName: string }[] }) => pods[0]?.podName === podName,
  )
  expect(part).toBeDefined()
  const modules: string[] = part.modules.map((module: { class: string }) => module.class)
  // The expected names follow this order: first the modules, then the subscribers to the app
  // delegate. A part with neither gives an empty text.
  const classes = modules.concat(part.appDelegateSubscribers)
  expect(classes.join(' ')).toBe(names)
  for (const name of classes)
    expect(readFileSync(path.join(part.pods[0].podspecDir, `${name}.swift`), 'utf8')).toContain(
      `public class ${name}: `,
    )
})

test('Android gets our own native part that empties the web views', () => {
  const name = 'com.velzin.patient.webdata.WebDataModule'
  // Inside this test `project` is Android's part of the library, not the temporary folder.
  const [project] = linked('resolve', 'android').modules.flatMap(
    ({ packageName, projects }: { packageName: string; projects: object[] }) =>
      packageName === 'web-data' ? projects : [],
  )
  expect(project.modules).toEqual([expect.objectContaining({ classifier: name })])
  // The dots of the class name become folders, so `webdata.WebDataModule` ends as
  // `webdata/WebDataModule.kt`.
  const file = path.join(project.sourceDir, 'src/main/java', `${name.replaceAll('.', '/')}.kt`)
  expect(readFileSync(file, 'utf8')).toMatch(
    /^package com\.velzin\.patient\.webdata$[^]*^class WebDataModule : /m,
  )
})

test('Android gets our own native part, which ends the app after an uncaught error', () => {
  // Other modules may be in the list. The matching one must have exactly one project, and that
  // project exactly one package.
  expect(linked('resolve', 'android').modules).toContainEqual(
    expect.objectContaining({
      projects: [expect.objectContaining({ packages: ['com.velzin.patient.errors.UncaughtErrorsPackage'] })],
    }),
  )
  // Our part reads here whether updates are on, just like the updates' own library.
  expect(manifest()).toContain('"expo.modules.updates.ENABLED" android:value="true"')
})

test('Android neither backs anything up nor moves it to a new phone, whatever a library’s manifest allows', () => {
  const application = /<application [^>]*>/.exec(manifest())?.[0] ?? ''
  expect(application).toContain('android:allowBackup="false"')
  // Without this, Android's build would stop if a library's manifest had another value for one of
  // these attributes.
  expect(application).toContain('tools:replace="android:allowBackup,android:dataExtractionRules"')

  // Takes the name of the rules from the manifest, so the file that is checked is the one that
  // Android will use.
  const rules = /android:dataExtractionRules="@xml\/(\w+)"/.exec(application)?.[1]
  // Splits at the opening tags and drops what stands before the first. Each remaining piece starts
  // inside one section and ends before the next one opens.
  const [, ...sections] = read(`xml/${rules}.xml`).split(/<(?:cloud-backup|device-transfer)>/)
  expect(sections).toHaveLength(2)
  for (const section of sections) {
    const excluded = [...section.matchAll(/<exclude domain="(\w+)" path="\."\/>/g)].map(([, place]) => place)
    // There must be no other names, since some versions of a release's checks don't know them.
    expect(excluded.sort()).toEqual(['database', 'external', 'file', 'root', 'sharedpref'])
  }
})

test('the checks of an Android release have memory for all libraries', () => {
  // Collects all lines that set this property, since a second one would replace the first. Exactly
  // one may exist, and its limit needs four digits: `1024m` would pass, `512m` would not.
  const limits = read('gradle.properties').match(/^org\.gradle\.jvmargs=.*/gm)
  expect(limits).toEqual([expect.stringMatching(/ -XX:MaxMetaspaceSize=[1-9]\d{3}m$/)])
})

test('the attribution service’s links reach its library on both phones, also while the app runs', () => {
  // The lazy `.*?` stops at the first closing tag, so the link must be in this filter and not in a
  // later one.
  const verified = /<intent-filter android:autoVerify="true".*?<\/intent-filter>/s.exec(manifest())?.[0]
  expect(verified).toContain(
    'android:scheme="https" android:host="links.example.com" android:pathPrefix="/aBcD"',
  )
  // Without `setIntent`, the activity would go on handing out the intent that first started it,
  // and a link opened later would be lost.
  expect(read('MainActivity.kt')).toMatch(/fun onNewIntent\(intent: Intent\) \{[^}]*setIntent\(intent\)/)

  expect(read('Patient.entitlements')).toContain('applinks:links.example.com')
  // If the library's plugin can't write these lines, it only warns.
  expect(read('AppDelegate.swift')).toContain('AppsFlyerAttribution.shared().continue(userActivity')
  expect(read('AppDelegate.swift')).toContain('AppsFlyerAttribution.shared().handleOpen(url')
  expect(read('Patient-Bridging-Header.h')).toContain('RNAppsFlyer.h')
})

test.each(['Theme.App.SplashScreen', 'AppTheme'])('Android’s clock and buttons are dark in %s', name => {
  const themes = read('values/styles.xml').split('<style ')
  // The closing quote belongs to the search, so a style whose name merely begins with `AppTheme`
  // isn't taken for it.
  const own = themes.filter(theme => theme.startsWith(`name="${name}"`))
  expect(own).toHaveLength(1)
  // A light bar is one with dark signs on it, so `true` gives the dark clock.
  expect(own[0]).toMatch(/windowLightStatusBar"[^>]*>true/)
  expect(own[0]).toMatch(/windowLightNavigationBar"[^>]*>true/)
})

test('the contacts may be read on both phones, and Android is never asked to let them be written', () => {
  expect(read('Info.plist')).toMatch(/NSContactsUsageDescription<\/key>\s*<string>To fill in your doctor/)
  // The tag must close right after the name, so the permission has no further limits, such as a
  // highest Android version.
  expect(manifest()).toContain('android.permission.READ_CONTACTS"/>')
  // `remove` also takes the permission away when a library's manifest asks for it.
  expect(manifest()).toContain('android.permission.WRITE_CONTACTS" tools:node="remove"')
})

test.each([
  ['motion, which it never reads: the App Store refuses the position’s library without', 'NSMotion'],
  ['saving pictures: a web page’s offer to save one would end the app without', 'NSPhotoLibraryAdd'],
])('an iPhone has a text for %s', (_why, name) =>
  expect(read('Info.plist')).toMatch(new RegExp(`<key>${name}UsageDescription</key>\\s*<string>\\w`)),
)

test('Android sends no order twice and keeps no answer in a file', () => {
  const [, start = ''] = read('MainApplication.kt').split('override fun onCreate() {')
  const clients = start.indexOf('setOkHttpClientFactory')
  // `indexOf` gives -1 for a missing text, and -1 would pass as an early position in the next
  // line.
  expect(clients).toBeGreaterThan(0)
  // The factory must be set before React Native loads, or a client could be made without it.
  expect(clients).toBeLessThan(start.indexOf('loadReactNative(this)'))
  // If it got a context, it would use the cache, too.
  expect(start).toContain('OkHttpClientProvider.createClientBuilder()\n')
  // OkHttp sends a body that is marked as one-shot at most once, so it doesn't repeat the request
  // by itself when a connection breaks.
  expect(start).toContain('override fun isOneShot() = true')
})

test('each of Android’s builds changes the libraries that no setting can', () => {
  // Takes the command from the generated file, so the test runs the same script that Gradle would.
  const script = /commandLine\("node", "(.*changeLibraries.*)"\)/.exec(read('settings.gradle'))?.[1]
  // Uses a copy, since the build changes the installed libraries.
  const copy = path.join(project, 'copy')
  for (const name of ['plugins', 'modules'])
    cpSync(path.join(root, name), path.join(copy, name), { recursive: true })
  for (const name of ['react-native-blob-util', 'react-native-pdf', 'react-native-webview']) {
    const library = path.join('node_modules', name, 'android')
    cpSync(path.join(root, library), path.join(copy, library), { recursive: true })
  }
  mkdirSync(path.join(copy, 'android'))
  // Starts in the copy's own `android` folder, as Gradle would in the real one, so that the
  // changes land in the copy's packages.
  const build = () => execFileSync('node', [script!], { cwd: path.join(copy, 'android') })
  build()
  // The second run stands for a later build, which meets libraries that are already changed. It
  // must add nothing, or the counts below would be too high.
  build()

  const changed = (file: string) => readFileSync(path.join(copy, 'node_modules', file), 'utf8')
  const pages = changed(
    'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
  )
  // Java refuses statements that can't be reached. With `if (true)` around the return, the
  // library's old code may stay below it.
  expect(pages).toMatch(/onPermissionRequest\([^)]*\) \{ if \(true\) \{ request.deny\(\); return; \}/)
  const views = changed(
    'react-native-webview/android/src/newarch/com/reactnativecommunity/webview/RNCWebViewManager.java',
  )
  expect(views.match(/WebStorage\.getInstance\(\)\.deleteAllData\(\);/g)).toHaveLength(1)
  const downloads = changed(
    'react-native-blob-util/android/src/main/java/com/ReactNativeBlobUtil/ReactNativeBlobUtilReq.java',
  )
  // The three cases: a download has come, has gone, or was reported as ended.
  expect(downloads.match(/future\.cancel\(true\);/g)).toHaveLength(3)
  const pdfs = 'react-native-pdf/android/src/main/java'
  expect(changed(`${pdfs}/org/wonday/pdf/PdfView.java`)).toMatch(
    /class PdfView extends [\w.]+\.CarefulPDFView /,
  )
  expect(changed(`${pdfs}/com/github/barteksc/pdfviewer/CarefulPDFView.java`)).toContain('void recycle()')
})

test('downloaded files show in an iPhone’s Files app', () => {
  // iOS shows an app's documents there only if both keys are set.
  for (const key of ['UIFileSharingEnabled', 'LSSupportsOpeningDocumentsInPlace'])
    expect(read('Info.plist')).toMatch(new RegExp(`<key>${key}</key>\\s*<true/>`))
})
