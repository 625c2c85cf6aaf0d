package app.rozider.voice

import android.content.Context
import java.lang.reflect.Field
import java.nio.ByteBuffer
import java.nio.ByteOrder
import org.webrtc.audio.AudioDeviceModule
import org.webrtc.audio.JavaAudioDeviceModule
import org.webrtc.audio.JavaAudioDeviceModule.AudioSamples
import org.webrtc.audio.JavaAudioDeviceModule.SamplesReadyCallback

/**
 * The member's voice on its way to others. The engine shows what it has recorded only once that is sent.
 * So while a voice is changed it records into another buffer than its own. From its own it goes on
 * sending, and finds there what the other has brought, changed, 10 ms later.
 */
internal class SentVoice private constructor() : SamplesReadyCallback {
  private lateinit var microphone: Any
  private var detour: Detour? = null

  /** What the microphone is recorded into. */
  private var buffer: ByteBuffer
    get() = bufferOf!!.get(microphone) as ByteBuffer
    set(next) = bufferOf!!.set(microphone, next)

  /** On the engine's own thread, after each 10 ms of an open microphone. */
  override fun onWebRtcAudioRecordSamplesReady(samples: AudioSamples) {
    val chosen = effect
    if (detour?.isFor(chosen) == false) {
      detour?.end()
      detour = null
    }
    if (chosen == null) return
    val way = detour ?: Detour(chosen, samples.sampleRate)
    detour = way
    way.pass(samples.data)
  }

  private inner class Detour(private val effect: VoiceEffect, rate: Int) {
    private val voice = ChangedVoice(effect, rate)
    private val own = buffer
    private val other = ByteBuffer.allocateDirect(own.capacity())

    init {
      buffer = other
    }

    /** A microphone that is opened anew has a new buffer, and maybe another rate. */
    fun isFor(chosen: VoiceEffect?) = effect === chosen && buffer === other

    fun pass(recorded: ByteArray) {
      val from = ByteBuffer.wrap(recorded).order(ByteOrder.nativeOrder())
      val to = own.duplicate().order(ByteOrder.nativeOrder())
      for (at in recorded.indices step 2) to.putShort(at, voice.next(from.getShort(at)))
    }

    fun end() {
      if (buffer === other) buffer = own
    }
  }

  companion object {
    /** What becomes of all that is sent from now on; null: it stays as it is. */
    @Volatile var effect: VoiceEffect? = null

    // The engine keeps them to itself. One that is built otherwise leaves every voice as it is.
    private val microphoneOf = JavaAudioDeviceModule::class.java.part("audioInput")
    private val bufferOf = microphoneOf?.type?.part("byteBuffer")

    val canChange = bufferOf != null

    /** The engine's way to microphone and loudspeaker, set up as react-native-webrtc does it. */
    fun device(context: Context): AudioDeviceModule {
      val voice = SentVoice()
      val device = JavaAudioDeviceModule.builder(context)
        .setEnableVolumeLogger(false)
        .setSamplesReadyCallback(voice)
        .createAudioDeviceModule()
      voice.microphone = microphoneOf!!.get(device)!!
      return device
    }

    private fun Class<*>.part(name: String): Field? = try {
      getDeclaredField(name).apply { isAccessible = true }
    } catch (_: NoSuchFieldException) {
      null
    }
  }
}
