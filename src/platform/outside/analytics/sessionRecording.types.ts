/** If recording never started, the session has neither id nor address. */
export type SessionRecording = {
  start(projectId: string): void
  sessionId(): Promise<string | undefined>
  sessionUrl(): Promise<string | undefined>
}
