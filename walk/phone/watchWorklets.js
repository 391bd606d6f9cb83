// On a phone, a worklet runs beside the app's code. If it calls a function that isn't a worklet, the app stops. In a
// browser and under Jest, a worklet runs like any other function.

const libraries = ['react-native-worklets', 'react-native-reanimated']

const isLibrarys = (name, value) => libraries.some(library => require(library)[name] === value)

function check({ name, __closure: closure = {} }, code) {
  const body = code.slice(code.indexOf('=this.__closure'))
  for (const [own, value] of Object.entries(closure)) {
    const isPlain = typeof value === 'function' && !value.__workletHash && !isLibrarys(own, value)
    if (isPlain && new RegExp(`(?<![.\\w$])${own.replaceAll('$', '\\$')}\\(`).test(body))
      console.error(`The worklet ${name} calls "${own}", which isn't one.`)
  }
}

// The last thing that the compiled code notes at a new worklet.
// eslint-disable-next-line no-extend-native -- functions have nothing else in common
Object.defineProperty(Function.prototype, '__initData', {
  configurable: true,
  set(value) {
    Object.defineProperty(this, '__initData', { value, writable: true, configurable: true })
    if (value && !value.location.includes('node_modules')) check(this, value.code)
  },
})
