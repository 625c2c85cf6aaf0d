package app.rozider.voice

import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Other voices for a member who talks to many. */
class VoiceEffectsModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("VoiceEffects")
    Constant("canChange") { SentVoice.canChange }
    Function("change") { effect: Map<String, Double>? -> SentVoice.effect = effect }
    OnDestroy { SentVoice.effect = null }
  }
}
