/** Helps to understand a crash. Nothing here throws, or makes anybody wait. */
export interface CrashReports {
  setUser(idUser: string): void;
  /** Where the member is; the parameters already free of anything personal. */
  setScreen(name: string, params: string): void;
  /** An error that the app lived through. */
  record(error: unknown): void;
}
