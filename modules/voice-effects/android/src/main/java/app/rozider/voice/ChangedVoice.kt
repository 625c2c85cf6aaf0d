package app.rozider.voice

import kotlin.math.PI
import kotlin.math.abs
import kotlin.math.roundToInt
import kotlin.math.sin

/** As src/platform/voiceEffects.types.ts tells it; whatever isn't named stays as it is. */
internal typealias VoiceEffect = Map<String, Double>

/** One voice that is changed sample by sample, to the same sound as src/platform/voiceEffects.ts makes. */
internal class ChangedVoice(effect: VoiceEffect, private val rate: Int) {
  private val steps = listOfNotNull(
    effect["pitch"]?.let(::shift),
    effect["hum"]?.let(::cut),
    effect["waver"]?.let(::sway),
    effect["echo"]?.let(::repeat),
  ).toTypedArray()

  fun next(sound: Short): Short {
    var next = sound.toDouble()
    for (step in steps) next = step.next(next)
    return next.roundToInt().coerceIn(-32768, 32767).toShort()
  }

  private fun interface Step {
    fun next(sound: Double): Double
  }

  /**
   * A voice that is heard ever later gets lower, one that catches up gets higher. Two take turns, each
   * silent while it jumps back.
   */
  private fun shift(pitch: Double): Step {
    val said = Memory(PIECE)
    val turn = Turn(abs(pitch - 1) / PIECE)
    fun heard(share: Double): Double {
      val fade = sin(PI * share)
      return fade * fade * said.ago(PIECE * if (pitch > 1) 1 - share else share)
    }
    return Step { sound ->
      said.add(sound)
      val share = turn.next()
      heard(share) + heard((share + 0.5) % 1)
    }
  }

  private fun cut(hertz: Double): Step {
    val turn = Turn(hertz)
    return Step { sound -> sound * sin(2 * PI * turn.next()) }
  }

  private fun sway(hertz: Double): Step {
    val said = Memory(0.008)
    val turn = Turn(hertz)
    return Step { sound ->
      said.add(sound)
      said.ago(0.006 + 0.002 * sin(2 * PI * turn.next()))
    }
  }

  private fun repeat(seconds: Double): Step {
    val said = Memory(seconds)
    return Step { sound -> (sound + 0.45 * said.ago(seconds)).also(said::add) }
  }

  /** How far it has come each time, from 0 to 1, so many times a second. */
  private inner class Turn(hertz: Double) {
    private val step = hertz / rate
    private var share = 0.0

    fun next(): Double {
      val now = share
      share = (share + step) % 1
      return now
    }
  }

  /** The last so many seconds. */
  private inner class Memory(seconds: Double) {
    private val sounds = FloatArray((seconds * rate).toInt() + 2)
    private var newest = 0

    fun add(sound: Double) {
      newest = (newest + 1) % sounds.size
      sounds[newest] = sound.toFloat()
    }

    /** Also between two samples. */
    fun ago(seconds: Double): Double {
      val back = seconds * rate
      val whole = back.toInt()
      val later = sounds[(newest - whole + sounds.size) % sounds.size]
      val earlier = sounds[(newest - whole - 1 + 2 * sounds.size) % sounds.size]
      return later + (earlier - later) * (back - whole)
    }
  }

  private companion object {
    /** Seconds of voice that are stretched or pressed together at a time. */
    const val PIECE = 0.08
  }
}
