import { type ConfigPlugin, withMainApplication } from 'expo/config-plugins'
import { replaceText } from './replaceText'

const START = '    loadReactNative(this)\n'

const CLIENTS = `    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .addInterceptor { chain -> chain.proceed(sentOnce(chain.request())) }
        .build()
    }
`

const SENT_ONCE = `
private fun sentOnce(request: Request): Request {
  val body = request.body ?: return request
  return request.newBuilder().method(request.method, BodySentOnce(body)).build()
}

private class BodySentOnce(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()
  override fun contentLength() = body.contentLength()
  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)
  override fun isOneShot() = true
}
`

const IMPORTS = `import com.facebook.react.modules.network.OkHttpClientProvider
import okhttp3.Request
import okhttp3.RequestBody
import okio.BufferedSink
`

/**
 * If a connection breaks, Android's network library sends a request again by itself, and an order could be placed
 * twice. It also stores every answer in a file. The answers are health data, and the next customer's request might get
 * one of them.
 */
const withCarefulRequests: ConfigPlugin = config =>
  withMainApplication(config, change => {
    const imported = replaceText(
      change.modResults.contents,
      'import com.facebook.react.PackageList\n',
      `${IMPORTS}import com.facebook.react.PackageList\n`,
    )
    change.modResults.contents = replaceText(imported, START, CLIENTS + START) + SENT_ONCE
    return change
  })

export default withCarefulRequests
