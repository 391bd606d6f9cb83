// This file runs around every step of the walk. Jest itself fails a step if nobody handles a rejection.
import { cleanupAsync } from '@testing-library/react-native/pure'
import { format } from 'node:util'
import { hangUp } from './nativeFetch'
import { faults } from './steps'

// The company's answers take their time, and React draws at its own pace. So the walk waits, and doesn't use act().
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })

// React also reports errors here that an error boundary has caught.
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
