import { createSheetControl } from '@/ui/sheets/sheetControl'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

// "+" joins orders that come at the same moment. "closed" and "arrived" are the library's reports, and "wait" lets all
// timers end.
test.each([
  ['close+present', ['to 0'], 'open'],
  ['close closed present+close', ['leave'], 'resting'],
  ['close present closed', ['leave', 'to 0'], 'open'],
  ['close present close closed', ['leave'], 'resting'],
  ['close close closed', ['leave'], 'resting'],
  ['expand present', ['to Infinity'], 'open'],
  // The sheet hadn't moved yet when it was told to close. So it went on to open, and has to be told again.
  ['close arrived closed', ['leave', 'leave'], 'resting'],
  ['close wait', ['leave'], 'resting'],
  ['close closed present wait', ['leave', 'to 0'], 'open'],
])('an open sheet after "%s" was told %j and is %s', async (steps, moves, stage) => {
  const control = createSheetControl({ position: 0, startsOpen: true, keepsContent: true })
  const told: string[] = []
  control.attach({ moveTo: position => told.push(`to ${position}`), leave: () => told.push('leave') }, 0)
  const actions = { ...control, wait: jest.runAllTimers }
  for (const tick of steps.split(' ')) {
    for (const step of tick.split('+')) actions[step as 'close']()
    await Promise.resolve()
  }
  expect([told, control.stage()]).toEqual([moves, stage])
})
