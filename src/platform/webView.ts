export { WebView } from './webView.web'
