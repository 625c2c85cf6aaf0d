package app.rozider.talk

import android.content.Intent
import android.media.AudioManager
import android.os.PowerManager
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** A call or a live that goes on while the member does something else. */
class OngoingTalkModule : Module() {
  private val context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()
  private val audio
    get() = context.getSystemService(AudioManager::class.java)
  private var route: TalkRoute? = null

  override fun definition() = ModuleDefinition {
    Name("OngoingTalk")
    Function("begin") { title: String, text: String -> begin(title, text) }
    Function("end") { end() }
    Function("hear") { loud: Boolean? -> hear(loud) }
    Function("isCalling") { audio.mode != AudioManager.MODE_NORMAL }
    Function("isPhoning") { audio.mode == AudioManager.MODE_IN_CALL }
    OnDestroy {
      end()
      hear(null)
    }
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

  private fun hear(loud: Boolean?) {
    if (loud == null) {
      route?.end()
      return
    }
    val talk = route ?: TalkRoute(audio, context.getSystemService(PowerManager::class.java))
    route = talk
    talk.begin(loud)
  }
}
