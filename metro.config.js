const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { splitCode } = require('./scripts/splitCode')

const config = getDefaultConfig(__dirname)
// Transformed modules name this checkout's folder, so no other checkout may find them.
const [{ constructor: FileStore }] = config.cacheStores
config.cacheStores = [new FileStore({ root: path.join(__dirname, '.cache', 'metro') })]
// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
})
config.transformer.asyncRequireModulePath = path.join(__dirname, 'scripts', 'importCode')
config.serializer.customSerializer = splitCode(config.serializer.customSerializer)

module.exports = config
