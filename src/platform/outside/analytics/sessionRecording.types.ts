/** Where recording never started, both questions are answered with undefined. */
export type SessionRecording = {
  start(projectId: string): void
  sessionId(): Promise<string | undefined>
  sessionUrl(): Promise<string | undefined>
}
