const { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } = require('node:fs')
const path = require('node:path')
const { replaceText } = require('./replaceText')

const root = path.dirname(__dirname)
const PDF_SOURCES = 'react-native-pdf/android/src/main/java'
const PDF_VIEWER = "'com.github.zacharee:AndroidPdfViewer:4.0.1'"
const ASKED = 'public void onPermissionRequest(final PermissionRequest request) {'

/** What no setting of the libraries changes. A file that holds the new text already stays as it is. */
const CHANGES = [
  {
    // Once the app may use the camera, the library lets every web page film without a question. None of ours needs to.
    file: 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
    old: ASKED,
    text: `${ASKED} if (true) { request.deny(); return; }`,
  },
  {
    file: `${PDF_SOURCES}/org/wonday/pdf/PdfView.java`,
    old: 'class PdfView extends PDFView ',
    text: 'class PdfView extends com.github.barteksc.pdfviewer.CarefulPDFView ',
  },
  // CarefulPDFView reaches into the viewer, so another version of it has to be read first.
  { file: 'react-native-pdf/android/build.gradle', old: PDF_VIEWER, text: PDF_VIEWER },
]

/** The files of Android's libraries that are ours in part or whole. Throws where a new version has changed. */
exports.readChanges = () => [
  ...CHANGES.map(({ file, old, text }) => {
    const place = path.join(root, 'node_modules', file)
    const contents = readFileSync(place, 'utf8')
    return { place, contents: contents.includes(text) ? contents : replaceText(contents, old, text) }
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
    // Another checkout may share the file.
    rmSync(place, { force: true })
    writeFileSync(place, contents)
  }
}
