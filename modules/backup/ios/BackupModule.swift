import ExpoModulesCore

/** What stays on this phone alone. */
public class BackupModule: Module {
  public func definition() -> ModuleDefinition {
    Name("Backup")

    /** With all that lies in it. */
    Function("leaveOut") { (folder: URL) in
      var folder = folder
      var values = URLResourceValues()
      values.isExcludedFromBackup = true
      try folder.setResourceValues(values)
    }
  }
}
