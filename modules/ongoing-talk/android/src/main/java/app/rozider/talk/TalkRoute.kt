package app.rozider.talk

import android.media.AudioDeviceCallback
import android.media.AudioDeviceInfo
import android.media.AudioManager
import android.os.Build
import android.os.PowerManager

/** Where a talk is heard: by a headset as soon as there is one, else by the phone itself. */
internal class TalkRoute(private val audio: AudioManager, power: PowerManager) : AudioDeviceCallback() {
  private var isLoud: Boolean? = null
  /** As long as it is held, the screen is dark at the ear and takes no touch of the cheek. */
  private val ear = power
    .takeIf { it.isWakeLockLevelSupported(PowerManager.PROXIMITY_SCREEN_OFF_WAKE_LOCK) }
    ?.newWakeLock(PowerManager.PROXIMITY_SCREEN_OFF_WAKE_LOCK, "rozider:ear")
    ?.apply { setReferenceCounted(false) }
  /** The talk goes on whatever else is played. */
  private val turns = AudioManager.OnAudioFocusChangeListener {}

  /** For all around, or at the ear. */
  @Suppress("DEPRECATION")
  fun begin(loud: Boolean) {
    if (isLoud == null) {
      audio.registerAudioDeviceCallback(this, null)
      // The member's own music rests: here nothing lowers it, as an iPhone does.
      audio.requestAudioFocus(turns, AudioManager.STREAM_VOICE_CALL, AudioManager.AUDIOFOCUS_GAIN_TRANSIENT)
    }
    isLoud = loud
    choose(loud)
  }

  @Suppress("DEPRECATION")
  fun end() {
    if (isLoud == null) return
    isLoud = null
    guard(false)
    audio.abandonAudioFocus(turns)
    audio.unregisterAudioDeviceCallback(this)
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.S) audio.clearCommunicationDevice()
    audio.mode = AudioManager.MODE_NORMAL
  }

  override fun onAudioDevicesAdded(addedDevices: Array<out AudioDeviceInfo>?) {
    isLoud?.let(::choose)
  }

  override fun onAudioDevicesRemoved(removedDevices: Array<out AudioDeviceInfo>?) {
    isLoud?.let(::choose)
  }

  private fun choose(loud: Boolean) {
    // A telephone call has the phone's sound to itself.
    if (audio.mode == AudioManager.MODE_IN_CALL) return
    if (Build.VERSION.SDK_INT < Build.VERSION_CODES.S) return chooseEarlier(loud)
    // So the phone's keys change how loud the talk is.
    audio.mode = AudioManager.MODE_IN_COMMUNICATION
    val own = if (loud) AudioDeviceInfo.TYPE_BUILTIN_SPEAKER else AudioDeviceInfo.TYPE_BUILTIN_EARPIECE
    val devices = audio.availableCommunicationDevices
    val best = devices.firstOrNull { it.type in headsets } ?: devices.firstOrNull { it.type == own }
    guard(best?.type == AudioDeviceInfo.TYPE_BUILTIN_EARPIECE)
    try {
      best?.let(audio::setCommunicationDevice)
    } catch (_: IllegalArgumentException) {
      // Taken off in this very moment, which is told as well.
    }
  }

  /** Until Android 11 a headset is only heard where the phone itself isn't asked for. */
  @Suppress("DEPRECATION")
  private fun chooseEarlier(loud: Boolean) {
    val hasHeadset = audio.getDevices(AudioManager.GET_DEVICES_OUTPUTS).any { it.type in headsets }
    audio.mode = if (hasHeadset) AudioManager.MODE_NORMAL else AudioManager.MODE_IN_COMMUNICATION
    audio.isSpeakerphoneOn = loud && !hasHeadset
    guard(!loud && !hasHeadset)
  }

  /** A talk that ends at the ear leaves the screen dark until the phone is taken down. */
  private fun guard(atEar: Boolean) {
    if (atEar) ear?.acquire() else ear?.release(PowerManager.RELEASE_FLAG_WAIT_FOR_NO_PROXIMITY)
  }

  private companion object {
    val headsets = setOf(
      AudioDeviceInfo.TYPE_WIRED_HEADSET,
      AudioDeviceInfo.TYPE_WIRED_HEADPHONES,
      AudioDeviceInfo.TYPE_USB_HEADSET,
      AudioDeviceInfo.TYPE_BLUETOOTH_A2DP,
      AudioDeviceInfo.TYPE_BLUETOOTH_SCO,
      AudioDeviceInfo.TYPE_BLE_HEADSET,
      AudioDeviceInfo.TYPE_HEARING_AID,
    )
  }
}
