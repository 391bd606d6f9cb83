module.exports = function (api) {
  const isBrowser = api.caller(caller => caller?.platform) === 'web'
  const isTest = api.env('test')
  const plugins = []
  // Metro turns import() into a lazy load by itself; Jest has only require.
  if (isTest) plugins.push('@babel/plugin-transform-dynamic-import')
  // By default a text copy of every worklet lands in the bundle, of no use to a browser.
  if (isBrowser)
    plugins.push([
      'react-native-worklets/plugin',
      { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
    ])
  return { presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]], plugins }
}
