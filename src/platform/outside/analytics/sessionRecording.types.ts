/** Both questions settle also when recording never started: analytics events wait for them. */
export type SessionRecording = {
  start(projectId: string): void
  sessionId(): Promise<string | undefined>
  sessionUrl(): Promise<string | undefined>
}
