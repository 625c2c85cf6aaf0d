package app.rozider.picture

import android.graphics.Bitmap
import android.graphics.Canvas
import android.graphics.Picture
import android.net.Uri
import android.os.Build
import android.view.View
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import java.io.File
import java.util.UUID
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

/** A picture of what a view shows, also of one that lies behind others. */
class ViewPictureModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("ViewPicture")
    AsyncFunction("take") Coroutine { tag: Int -> take(tag) }
  }

  /** Tells where it lies. */
  private suspend fun take(tag: Int): String {
    val context = appContext.reactContext ?: throw Exceptions.ReactContextLost()
    val bitmap = withContext(Dispatchers.Main) {
      drawn(appContext.findView(tag) ?: throw Exceptions.ViewNotFound(View::class.java, tag))
    }
    return withContext(Dispatchers.IO) {
      val file = File(context.cacheDir, "${UUID.randomUUID()}.jpg")
      file.outputStream().use { bitmap.compress(Bitmap.CompressFormat.JPEG, 100, it) }
      Uri.fromFile(file).toString()
    }
  }

  private fun drawn(view: View): Bitmap {
    val config = Bitmap.Config.ARGB_8888
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.P) {
      return Bitmap.createBitmap(Drawing(view), view.width, view.height, config)
    }
    return Bitmap.createBitmap(view.width, view.height, config).also { view.draw(Canvas(it)) }
  }
}

/**
 * From Android 9 on photos lie in the memory of the graphics chip, which alone can draw them: any
 * other canvas throws at the first.
 */
private class Drawing(private val view: View) : Picture() {
  override fun getWidth() = view.width

  override fun getHeight() = view.height

  override fun requiresHardwareAcceleration() = true

  override fun draw(canvas: Canvas) = view.draw(canvas)
}
