// The native half of the phones' fetch, over Node's HTTP. The JavaScript half is Expo's own.
const { Buffer } = require('node:buffer')
const http = require('node:http')

const { SharedObject } = globalThis.expo
const underWay = new Set()
const answers = new WeakMap()

class NativeResponse extends SharedObject {
  get status() {
    return answers.get(this).head.statusCode
  }
  get statusText() {
    return answers.get(this).head.statusMessage
  }
  get url() {
    return answers.get(this).url
  }
  get redirected() {
    return false
  }
  get _rawHeaders() {
    return Object.entries(answers.get(this).head.headers)
  }
  async text() {
    return (await bodyOf(this)).toString()
  }
  async arrayBuffer() {
    return new Uint8Array(await bodyOf(this)).buffer
  }
  async startStreaming() {
    return new Uint8Array(await bodyOf(this))
  }
  cancelStreaming() {}
}

/** If an answer breaks off, Android passes on the first part as if it were complete. An iPhone fails. */
async function bodyOf(response) {
  const { bytes, isWhole } = await answers.get(response).body
  if (!isWhole && process.env.EXPO_OS === 'ios') throw new Error('The network connection was lost.')
  return bytes
}

class NativeRequest extends SharedObject {
  constructor(response) {
    super()
    this.response = response
  }

  start(url, { method, headers }, body) {
    return new Promise((resolve, reject) => {
      const request = http.request(url, { method, headers: Object.fromEntries(headers), agent: false })
      this.request = request
      underWay.add(request)
      request.on('close', () => underWay.delete(request))
      request.on('error', error => underWay.has(request) && reject(new Error(error.message)))
      request.on('response', head => {
        answers.set(this.response, { url, head, body: collect(head) })
        resolve()
      })
      request.end(body ?? undefined)
    })
  }

  cancel() {
    this.request?.destroy()
  }
}

const collect = answer =>
  new Promise(resolve => {
    const chunks = []
    answer.on('data', chunk => chunks.push(chunk))
    answer.on('close', () => resolve({ bytes: Buffer.concat(chunks), isWhole: answer.complete }))
  })

module.exports = {
  ExpoFetchModule: { NativeRequest, NativeResponse },
  isNetworkQuiet: () => underWay.size === 0,
  /** Ends all open requests. The app never hears of them again. */
  hangUp() {
    const requests = [...underWay]
    underWay.clear()
    for (const request of requests) request.removeAllListeners('response').destroy()
  },
}
