const { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } = require('node:fs')
const path = require('node:path')
const { replaceText } = require('./replaceText')

const root = path.dirname(__dirname)
const PDF_SOURCES = 'react-native-pdf/android/src/main/java'
const WEB_PAGES =
  'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java'
const WEB_VIEWS =
  'react-native-webview/android/src/newarch/com/reactnativecommunity/webview/RNCWebViewManager.java'
const DOWNLOADS =
  'react-native-blob-util/android/src/main/java/com/ReactNativeBlobUtil/ReactNativeBlobUtilReq.java'

const PAGE_ASKS = 'public void onPermissionRequest(final PermissionRequest request) {'
const CLEARS_CACHE = 'view.getWebView().clearCache(includeDiskFiles);'
const DOWNLOAD_FOUND = 'if (cursor != null && cursor.moveToFirst()) {'
const DOWNLOAD_ENDS = 'releaseTaskResource(); // remove task ID from task map'
const PDF_VIEWER = "'com.github.zacharee:AndroidPdfViewer:4.0.1'"

/** What no setting of the libraries changes: in each file, texts and what takes their place. */
const CHANGES = {
  // Once the app may use the camera, the library lets every web page film without a question. None of ours needs to.
  [WEB_PAGES]: [[PAGE_ASKS, `${PAGE_ASKS} if (true) { request.deny(); return; }`]],
  // A logout has emptied this already: see modules/web-data. But a page that was still open may have stored more.
  [WEB_VIEWS]: [[CLEARS_CACHE, `android.webkit.WebStorage.getInstance().deleteAllData(); ${CLEARS_CACHE}`]],
  // The library asks how far a download is ten times a second, and would never stop if it was cancelled or has failed.
  [DOWNLOADS]: [
    [
      DOWNLOAD_FOUND,
      'if (cursor != null && !cursor.moveToFirst()) { cursor.close(); future.cancel(true); } else if (cursor != null) {',
    ],
    [DOWNLOAD_ENDS, `if (future != null) future.cancel(true); ${DOWNLOAD_ENDS}`],
  ],
  [`${PDF_SOURCES}/org/wonday/pdf/PdfView.java`]: [
    ['class PdfView extends PDFView ', 'class PdfView extends com.github.barteksc.pdfviewer.CarefulPDFView '],
  ],
  // CarefulPDFView reaches into the viewer, so another version of it has to be read first.
  'react-native-pdf/android/build.gradle': [[PDF_VIEWER, PDF_VIEWER]],
}

/** A text that has been changed already stays as it is. */
const change = (contents, [old, text]) =>
  contents.includes(text) ? contents : replaceText(contents, old, text)

/** The files that we change in Android's libraries, or add. Throws where a new version differs. */
exports.readChanges = () => [
  ...Object.entries(CHANGES).map(([file, changes]) => {
    const place = path.join(root, 'node_modules', file)
    return { place, contents: changes.reduce(change, readFileSync(place, 'utf8')) }
  }),
  {
    place: path.join(root, 'node_modules', PDF_SOURCES, 'com/github/barteksc/pdfviewer/CarefulPDFView.java'),
    contents: readFileSync(path.join(root, 'modules/careful-pdf-view/CarefulPDFView.java'), 'utf8'),
  },
]

if (require.main === module) {
  for (const { place, contents } of exports.readChanges()) {
    if (existsSync(place) && readFileSync(place, 'utf8') === contents) continue
    mkdirSync(path.dirname(place), { recursive: true })
    // Another checkout may have a hard link to the same file.
    rmSync(place, { force: true })
    writeFileSync(place, contents)
  }
}
