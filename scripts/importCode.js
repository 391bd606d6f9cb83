const scripts = new Map()

function fetchScript(address) {
  if (!scripts.has(address)) scripts.set(address, runScript(address))
  return scripts.get(address)
}

const runScript = address =>
  new Promise((resolve, reject) => {
    const script = document.createElement('script')
    script.src = address
    script.onload = resolve
    script.onerror = () => {
      script.remove()
      scripts.delete(address)
      reject(new Error(`A part of the app could not be fetched: ${address}`))
    }
    document.head.append(script)
  })

/**
 * Replaces import() in the browser build. Expo's own version notes the scripts' address when it first runs. That is too
 * late here, since a module runs only when it is first used.
 */
async function importCode(id, addresses) {
  const address = addresses?.[id]
  if (address) await fetchScript(address)
  return require.importAll(id)
}

// Phones have all code from the start, and the development server loads code in its own way.
if (process.env.EXPO_OS === 'web' && !__DEV__) module.exports = importCode
else module.exports = require('expo/internal/async-require-module')
