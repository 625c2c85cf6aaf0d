package app.rozider.once

import android.app.Application
import android.content.Context
import com.facebook.react.modules.network.OkHttpClientProvider
import expo.modules.core.interfaces.ApplicationLifecycleListener
import expo.modules.core.interfaces.Package
import java.io.File
import okhttp3.Cache
import okhttp3.Interceptor
import okhttp3.RequestBody
import okhttp3.Response
import okio.BufferedSink

/**
 * What members pay, send and write leaves the phone once. By itself Android's network sends a request
 * again when a connection that it has used before closes without an answer, though the service may have
 * done it.
 */
class SentOncePackage : Package {
  override fun createApplicationLifecycleListeners(context: Context) = listOf(Start())
}

class Start : ApplicationLifecycleListener {
  override fun onCreate(application: Application) {
    val cache = Cache(File(application.cacheDir, "http-cache"), 10L * 1024 * 1024)
    OkHttpClientProvider.setOkHttpClientFactory {
      OkHttpClientProvider.createClientBuilder()
        .cache(cache)
        .addInterceptor(SendOnce)
        .build()
    }
  }
}

private object SendOnce : Interceptor {
  override fun intercept(chain: Interceptor.Chain): Response {
    val request = chain.request()
    val body = request.body ?: return chain.proceed(request)
    return chain.proceed(request.newBuilder().method(request.method, OneShot(body)).build())
  }
}

/** Can't be read a second time: so the network says. */
private class OneShot(private val body: RequestBody) : RequestBody() {
  override fun contentType() = body.contentType()

  override fun contentLength() = body.contentLength()

  override fun writeTo(sink: BufferedSink) = body.writeTo(sink)

  override fun isOneShot() = true
}
