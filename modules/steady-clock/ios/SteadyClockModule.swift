import Darwin
import ExpoModulesCore

/** Counts on while the phone sleeps, and nobody sets it. */
public class SteadyClockModule: Module {
  public func definition() -> ModuleDefinition {
    Name("SteadyClock")

    /** Milliseconds since the phone was turned on. */
    Function("now") { () -> Double in
      Double(clock_gettime_nsec_np(CLOCK_MONOTONIC_RAW)) / 1_000_000
    }
  }
}
