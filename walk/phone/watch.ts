// Around every step of the walk. Jest itself fails a step in which a rejection goes unhandled.
import { cleanupAsync } from '@testing-library/react-native/pure'
import { format } from 'node:util'
import { hangUp } from './nativeFetch'
import { faults } from './steps'

// Real answers come when they come, and React draws at its own pace: the walk waits instead of using act().
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })

// React reports here too what an error boundary has caught.
for (const level of ['error', 'warn'] as const)
  console[level] = (...words) => void faults.add(`console.${level}: ${format(...words)}`)

function judge() {
  const found = [...faults]
  faults.clear()
  if (found.length > 0) throw new Error(found.join('\n\n'))
}

afterEach(judge)

afterAll(async () => {
  await cleanupAsync()
  hangUp()
  judge()
})
