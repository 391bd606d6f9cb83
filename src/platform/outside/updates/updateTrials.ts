const HOUR_MS = 60 * 60 * 1_000

/** The state of an installed package. Its first start shows whether it runs or was rolled back. */
export type UpdateTrial = {
  packageId: string
  awaitsStart: boolean
  rollbacks: number
  rolledBackAtMs: number
  retry: { delayHours: number; maxAttempts: number }
}

/** The trial after a start with the package `runningId`. undefined once the installed package runs. */
export function trialAfterStart(
  trial: UpdateTrial | undefined,
  runningId: string | undefined,
  nowMs: number,
): UpdateTrial | undefined {
  if (!trial || trial.packageId === runningId) return undefined
  if (!trial.awaitsStart) return trial
  return { ...trial, awaitsStart: false, rollbacks: trial.rollbacks + 1, rolledBackAtMs: nowMs }
}

/** A package that was rolled back may be tried again some hours later, and not for ever. */
export function mayTry(trial: UpdateTrial | undefined, packageId: string, nowMs: number): boolean {
  if (trial?.packageId !== packageId || trial.rollbacks === 0) return true
  const { delayHours, maxAttempts } = trial.retry
  return trial.rollbacks <= maxAttempts && nowMs - trial.rolledBackAtMs >= delayHours * HOUR_MS
}
