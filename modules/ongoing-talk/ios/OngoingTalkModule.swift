import AVFoundation
import ExpoModulesCore
import UIKit

/** A talk at the ear: there the screen goes dark, and takes no touch of the cheek. */
public class OngoingTalkModule: Module {
  private var isTalking = false

  public func definition() -> ModuleDefinition {
    Name("OngoingTalk")

    OnCreate {
      // A headset that comes or goes changes where the talk is heard.
      NotificationCenter.default.addObserver(
        self,
        selector: #selector(self.guardEar),
        name: AVAudioSession.routeChangeNotification,
        object: nil
      )
    }

    Function("hear") { (loud: Bool?) in
      self.isTalking = loud != nil
      self.guardEar()
    }

    OnDestroy {
      NotificationCenter.default.removeObserver(self)
      DispatchQueue.main.async { UIDevice.current.isProximityMonitoringEnabled = false }
    }
  }

  @objc
  private func guardEar() {
    DispatchQueue.main.async {
      let outputs = AVAudioSession.sharedInstance().currentRoute.outputs
      let isAtEar = outputs.contains { $0.portType == .builtInReceiver }
      UIDevice.current.isProximityMonitoringEnabled = self.isTalking && isAtEar
    }
  }
}
