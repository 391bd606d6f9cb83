/*
 * Turns a trouble's name into a disturbance that lasts until the caller runs the function it got
 * back: either a fault added to the company, or the whole browser context cut off from the
 * network.
 */
import type { BrowserContext } from '@playwright/test'
import type { Company } from '../services/company'
import type { Fault } from '../services/server/faults'

const FAULTS: Record<string, Fault> = {
  'every request is slow': { harm: { kind: 'slow', ms: 2_500 } },
  'every third request is refused': { every: 3, harm: { kind: 'refused', status: 500 } },
  'every fourth answer breaks off': { every: 4, harm: { kind: 'broken' } },
  'every third request stays unanswered': { every: 3, harm: { kind: 'unanswered' } },
  // Only the app's requests: web pages would lose their scripts.
  'a Wi-Fi portal answers every second request': { host: 'API_HOST', every: 2, harm: { kind: 'portal' } },
}
const OFFLINE = 'the connection is gone'

export const TROUBLES = [...Object.keys(FAULTS), OFFLINE]

/** Returns the function that ends the trouble. */
export async function startTrouble(name: string, company: Company, context: BrowserContext) {
  // Any name without an entry in FAULTS, as OFFLINE is, takes the connection away instead.
  const fault = FAULTS[name]
  if (!fault) await context.setOffline(true)
  const endFault = fault && company.faults.add(fault)
  return async () => {
    endFault?.()
    // Only the offline case touched the context, so only it restores the network.
    if (!fault) await context.setOffline(false)
  }
}
