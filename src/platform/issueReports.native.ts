/** Off: no issue reporter is part of the app yet. */
export function nameReporter(_idUser: string, _tags: Record<string, string>): void {}
