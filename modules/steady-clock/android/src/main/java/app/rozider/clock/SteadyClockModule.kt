package app.rozider.clock

import android.os.SystemClock
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Counts on while the phone sleeps, and nobody sets it. */
class SteadyClockModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("SteadyClock")
    /** Milliseconds since the phone was turned on. */
    Function("now") { SystemClock.elapsedRealtime().toDouble() }
  }
}
