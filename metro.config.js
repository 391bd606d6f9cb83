const { mkdirSync } = require('node:fs')
const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')

const config = getDefaultConfig(__dirname)
// Transformed modules name this checkout's folder, so no other checkout may find them.
const [{ constructor: FileStore }] = config.cacheStores
const cache = path.join(__dirname, '.cache')
mkdirSync(cache, { recursive: true })
config.cacheStores = [new FileStore({ root: path.join(cache, 'metro') })]
config.fileMapCacheDirectory = cache
// What builds and tests leave behind is not searched for modules.
config.resolver.blockList.push(/^(\.cache|\.company|dist|test-results)$/)
// The navigators freeze hidden screens our way, here and in jest.config.js. Freeze.tsx says why.
const freeze = path.join(__dirname, 'src', 'platform', 'views', 'Freeze.tsx')
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'react-freeze' ? freeze : name, platform)
// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
})
config.transformer.asyncRequireModulePath = path.join(__dirname, 'scripts', 'importCode')
// "npm run dev" adds what the local company has for the browser, such as the app's settings.
const pages = JSON.parse(process.env.PATIENT_PAGES ?? '{}')
config.server.enhanceMiddleware = serve => (request, response, next) => {
  const text = pages[request.url]
  if (!text) return serve(request, response, next)
  const type = request.url.endsWith('.js') ? 'text/javascript' : 'text/html'
  response.setHeader('content-type', `${type}; charset=utf-8`)
  response.end(text)
}

module.exports = config
