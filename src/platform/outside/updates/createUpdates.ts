import { appState } from '@/platform/device/appState'
import type { AppStateName } from '@/platform/device/appState.types'
import { fastStore } from '@/platform/storage/fastStore'
import { UPDATE_STATUS, type InstallMode, type OverTheAirUpdates, type UpdatePackage } from './updates.types'
import { mayTry, trialAfterStart, type UpdateTrial } from './updateTrials'

const TRIAL_KEY = 'update-trial'

/** The part that differs between phones and browser: where packages come from, and how they get into the app. */
type UpdateSource<Offer extends UpdatePackage & { id: string }> = {
  /** The package that the service offers, if it is signed for our key and isn't running already. */
  findOffer(): Promise<Offer | undefined>
  download(offer: Offer): Promise<void>
  running(): Promise<{ id: string; description?: string } | undefined>
  restart(): Promise<void>
  askCustomer(offer: Offer): Promise<boolean>
}

function readTrial(): UpdateTrial | undefined {
  const text = fastStore.getText(TRIAL_KEY)
  return text ? (JSON.parse(text) as UpdateTrial) : undefined
}

const saveTrial = (trial: UpdateTrial | undefined) =>
  trial ? fastStore.setText(TRIAL_KEY, JSON.stringify(trial)) : fastStore.remove(TRIAL_KEY)

/**
 * The app also goes to the background under the phone's own dialogs, and while the customer picks a file or pays in the
 * bank's app. A restart would lose what they were doing.
 */
const LONGEST_ERRAND_MS = 10 * 60 * 1_000

/** Runs the action when the customer has been away for longer than that: at once, or when they return. */
function onceAwayForLong(mode: Exclude<InstallMode, 'immediate'>, action: () => void) {
  let leftAt: number | undefined
  let limit: ReturnType<typeof setTimeout> | undefined

  function end() {
    clearTimeout(limit)
    stop()
    action()
  }
  function follow(state: AppStateName) {
    if (state === 'background' && leftAt === undefined) {
      leftAt = Date.now()
      if (mode === 'nextSuspend') limit = setTimeout(end, LONGEST_ERRAND_MS)
    } else if (state === 'active' && leftAt !== undefined) {
      if (Date.now() - leftAt >= LONGEST_ERRAND_MS) return end()
      clearTimeout(limit)
      leftAt = undefined
    }
  }
  const stop = appState.onChange(follow)
  follow(appState.current())
}

export function createUpdates<Offer extends UpdatePackage & { id: string }>(
  source: UpdateSource<Offer>,
): OverTheAirUpdates {
  let pendingId: string | undefined
  let trial: Promise<UpdateTrial | undefined> | undefined

  const restart = () => void source.restart().catch(() => undefined)

  async function settleTrial() {
    const settled = trialAfterStart(readTrial(), (await source.running())?.id, Date.now())
    saveTrial(settled)
    return settled
  }

  async function findOffer(): Promise<Offer | undefined> {
    // Once after each start, before a new package replaces the stored trial.
    trial ??= settleTrial()
    const [offer, lastTrial] = await Promise.all([source.findOffer(), trial])
    return (
      offer && {
        ...offer,
        isPending: offer.isPending || offer.id === pendingId,
        failedInstall: offer.failedInstall || !mayTry(lastTrial, offer.id, Date.now()),
      }
    )
  }

  async function startTrial(packageId: string, retry: UpdateTrial['retry']) {
    const last = await trial
    const earlier = last?.packageId === packageId ? last : { rollbacks: 0, rolledBackAtMs: 0 }
    const started = { ...earlier, packageId, retry, awaitsStart: true }
    trial = Promise.resolve(started)
    saveTrial(started)
  }

  return {
    check: findOffer,
    async install({ mode, asksFirst, rollbackRetry, onStatus }) {
      const offer = await findOffer()
      if (!offer || offer.failedInstall) return
      if (asksFirst && !(await source.askCustomer(offer))) return
      onStatus(UPDATE_STATUS.downloading)
      await source.download(offer)
      onStatus(UPDATE_STATUS.installing)
      await startTrial(offer.id, rollbackRetry)
      pendingId = offer.id
      onStatus(UPDATE_STATUS.installed)
      if (mode === 'immediate') restart()
      else onceAwayForLong(mode, restart)
    },
    async restart({ onlyIfPending = false } = {}) {
      if (pendingId || !onlyIfPending) await source.restart()
    },
    running: source.running,
  }
}
