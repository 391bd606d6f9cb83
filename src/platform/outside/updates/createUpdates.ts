import { appState } from '@/platform/device/appState'
import { slowStore } from '@/platform/storage/slowStore'
import { UPDATE_STATUS, type InstallMode, type OverTheAirUpdates, type UpdatePackage } from './updates.types'
import { mayTry, trialAfterStart, type UpdateTrial } from './updateTrials'

const TRIAL_KEY = 'update-trial'

/** What differs between phones and browser: where packages come from and how they get into the app. */
type UpdateSource<Offer extends UpdatePackage & { id: string }> = {
  /** The package that waits at the service, when it is signed for our key and doesn't run already. */
  findOffer(): Promise<Offer | undefined>
  download(offer: Offer): Promise<void>
  running(): Promise<{ id: string; description?: string } | undefined>
  restart(): Promise<void>
  askCustomer(offer: Offer): Promise<boolean>
}

async function readTrial(): Promise<UpdateTrial | undefined> {
  const text = await slowStore.getText(TRIAL_KEY)
  return text ? (JSON.parse(text) as UpdateTrial) : undefined
}

const saveTrial = (trial: UpdateTrial | undefined) =>
  trial ? slowStore.setText(TRIAL_KEY, JSON.stringify(trial)) : slowStore.remove(TRIAL_KEY)

/** Runs the action when the app next goes to the background, or next comes back from there. */
function onceAppIs(mode: Exclude<InstallMode, 'immediate'>, action: () => void) {
  let wasInBackground = appState.current() === 'background'
  const stop = appState.onChange(state => {
    const isDue = mode === 'nextSuspend' ? state === 'background' : wasInBackground && state === 'active'
    wasInBackground ||= state === 'background'
    if (!isDue) return
    stop()
    action()
  })
}

export function createUpdates<Offer extends UpdatePackage & { id: string }>(
  source: UpdateSource<Offer>,
): OverTheAirUpdates {
  let pendingId: string | undefined
  let trial: Promise<UpdateTrial | undefined> | undefined

  const restart = () => void source.restart().catch(() => undefined)

  async function settleTrial() {
    const settled = trialAfterStart(await readTrial(), (await source.running())?.id, Date.now())
    await saveTrial(settled)
    return settled
  }

  async function findOffer(): Promise<Offer | undefined> {
    // The last trial is judged by the first question after a start, before a new package changes the record.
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
    await saveTrial(started)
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
      else onceAppIs(mode, restart)
    },
    async restart({ onlyIfPending = false } = {}) {
      if (pendingId || !onlyIfPending) await source.restart()
    },
    running: source.running,
  }
}
