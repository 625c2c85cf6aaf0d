package app.rozider.talk

import android.content.Intent
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** A call or a live that goes on while the member does something else. */
class OngoingTalkModule : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("OngoingTalk")
    Function("begin") { title: String, text: String -> begin(title, text) }
    Function("end") { end() }
    OnDestroy { end() }
  }

  private fun begin(title: String, text: String) {
    val talk = Intent(context, OngoingTalkService::class.java)
      .putExtra(OngoingTalkService.TITLE, title)
      .putExtra(OngoingTalkService.TEXT, text)
    try {
      context.startService(talk)
    } catch (_: IllegalStateException) {
      // The app is in the background already: from there Android lets nothing begin.
    }
  }

  private fun end() {
    appContext.reactContext?.let { it.stopService(Intent(it, OngoingTalkService::class.java)) }
  }
}
