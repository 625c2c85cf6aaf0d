package app.rozider.talk

import android.content.BroadcastReceiver
import android.content.Context
import android.content.Intent
import android.content.IntentFilter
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
  /** The headset is gone: what it has played would be heard by all around. */
  private val headset = object : BroadcastReceiver() {
    override fun onReceive(context: Context, intent: Intent) {
      sendEvent(UNPLUGGED)
    }
  }

  override fun definition() = ModuleDefinition {
    Name("OngoingTalk")
    Function("begin") { title: String, text: String -> begin(title, text) }
    Function("end") { end() }
    Function("hear") { loud: Boolean? -> hear(loud) }
    Function("isCalling") { audio.mode != AudioManager.MODE_NORMAL }
    Function("isPhoning") { audio.mode == AudioManager.MODE_IN_CALL }
    Events(UNPLUGGED)
    OnStartObserving(UNPLUGGED) {
      val gone = IntentFilter(AudioManager.ACTION_AUDIO_BECOMING_NOISY)
      context.applicationContext.registerReceiver(headset, gone)
    }
    OnStopObserving(UNPLUGGED) { context.applicationContext.unregisterReceiver(headset) }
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

  private companion object {
    const val UNPLUGGED = "unplugged"
  }
}
