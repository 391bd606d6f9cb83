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

/**
 * Changes that no setting of the libraries can make. For each file there are texts, and new texts that replace them.
 */
const CHANGES = {
  // After the app has got the camera permission, the library lets every web page film without asking. None of our pages
  // needs that.
  [WEB_PAGES]: [[PAGE_ASKS, `${PAGE_ASKS} if (true) { request.deny(); return; }`]],
  // A logout clears this data at once: see modules/web-data. But a page that was still open may have stored more.
  [WEB_VIEWS]: [[CLEARS_CACHE, `android.webkit.WebStorage.getInstance().deleteAllData(); ${CLEARS_CACHE}`]],
  // Ten times a second the library asks about a download's progress. It would never stop after the download was
  // cancelled or failed.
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
  // CarefulPDFView uses internal parts of the viewer. If the viewer's version changes, read its source first.
  'react-native-pdf/android/build.gradle': [[PDF_VIEWER, PDF_VIEWER]],
}

/** If a text has been changed already, it stays as it is. */
const change = (contents, [old, text]) =>
  contents.includes(text) ? contents : replaceText(contents, old, text)

/** The files that we change in Android's libraries, or add to them. Throws if a new version has other texts. */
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
