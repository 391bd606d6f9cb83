const files = new Map()

function fetchFile(address) {
  if (!files.has(address)) files.set(address, runScript(address))
  return files.get(address)
}

const runScript = address =>
  new Promise((resolve, reject) => {
    const script = document.createElement('script')
    script.src = address
    script.onload = resolve
    script.onerror = () => {
      script.remove()
      files.delete(address)
      reject(new Error(`A part of the app could not be fetched: ${address}`))
    }
    document.head.append(script)
  })

/** What import() becomes in the browser build, which lists the files that hold a module and all it needs. */
async function importCode(id) {
  await Promise.all((globalThis.codeFiles[id] ?? []).map(fetchFile))
  return require.importAll(id)
}

// Phones have all code from the start; the development server has a way of its own.
if (process.env.EXPO_OS === 'web' && !__DEV__) module.exports = importCode
else module.exports = require('expo/internal/async-require-module')
