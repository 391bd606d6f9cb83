/*
 * Follows one createNewestRun through two overlapping runs, an end and a fresh start, watching the
 * signals that begin hands out.
 */
import { createNewestRun } from '@/core/newestRun'

test('of several runs only the newest counts, until it is ended', () => {
  const run = createNewestRun()
  const first = run.begin()
  const cutShort = jest.fn()
  first.addEventListener('abort', cutShort)
  expect(first.aborted).toBe(false)

  const second = run.begin()
  expect(cutShort).toHaveBeenCalledTimes(1)
  expect([first.aborted, second.aborted]).toEqual([true, false])

  run.end()
  expect(second.aborted).toBe(true)
  // An ended run doesn't block later ones, since begin makes a new controller.
  expect(run.begin().aborted).toBe(false)
})
