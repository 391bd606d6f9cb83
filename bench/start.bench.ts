import { bench, SLOWED_TIMES } from './support/bench'
import { CYCLE_MS, start } from './support/start'

const RUNS = 5

const EMPTY_APP = { build: 'dist/empty', usable: '[data-testid=ready]' }
const PATIENT = { usable: '[role=tab]' }

for (const slowedTimes of [1, SLOWED_TIMES, 6])
  bench(
    `a returning customer’s start, processor slowed ${slowedTimes}×`,
    async ({ browser, company, note }) => {
      const atMost = (limit: number) => (slowedTimes === SLOWED_TIMES ? { atMost: limit } : undefined)
      for (let run = 0; run <= RUNS; run++) {
        // Starts both apps in turn, so that a busy machine slows both.
        const empty = await start(browser, company, EMPTY_APP, slowedTimes)
        const app = await start(browser, company, PATIENT, slowedTimes)
        // In the first run the server still compresses the files.
        if (run === 0) continue
        note('empty app: script (KB)', empty.scriptKb)
        note('empty app: first picture (ms)', empty.firstPictureMs)
        note('script before the first picture (KB)', app.scriptBeforePictureKb)
        note('script before the tabs (KB)', app.scriptKb)
        note('first picture (ms)', app.firstPictureMs)
        note('first picture (times the empty app’s)', app.firstPictureMs / empty.firstPictureMs, atMost(1.5))
        note('tabs usable (ms)', app.usableMs)
        // The tabs must be usable in the frame in which the first cycle ends.
        note('tabs usable (cycles of the dots)', (app.usableMs - app.firstPictureMs) / CYCLE_MS, atMost(1.01))
      }
    },
  )
