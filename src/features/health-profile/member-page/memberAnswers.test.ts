/*
 * Checks that answers which arrive late or out of order don't reach the page of another member.
 * The tests render the hooks with one member's id, switch to another and then answer the waiting
 * requests by their number, in an order that they choose. After each answer they compare what the
 * hook returns.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { useState } from 'react'
import type { RecordRow } from '@/features/health-profile/member-page/records/recordRows'
import { useRecords } from '@/features/health-profile/member-page/records/useRecords'
import { sampleSnapshotData } from '@/features/health-profile/member-page/snapshot/sample/sampleSnapshotData'
import { useMemberValues } from '@/features/health-profile/member-page/snapshot/useMemberValues'
import { useMemberState } from '@/features/health-profile/member-page/useMemberState'
import { pretendServer, type Answer } from '@/testing/pretendedServer'

const ANNA = 1
const BEN = 2
const followers = { onLoad: () => {}, onLoaded: () => {} }

/** Each request waits here until the test answers it. */
function answerByHand() {
  // The resolvers stand in the order of the requests, so `answer(2, …)` answers the third one.
  const waiting: ((answer: Answer) => void)[] = []
  pretendServer(() => new Promise<Answer>(resolve => waiting.push(resolve)))
  return async (request: number, answer: Answer) => {
    // A request may start only after some asynchronous steps, so this waits until it is there.
    await waitFor(() => expect(waiting.length).toBeGreaterThan(request))
    await act(async () => waiting[request]?.(answer))
  }
}

test('the outcome of the last member’s request is never shown for the next one', async () => {
  const answer = answerByHand()
  const { result, rerender } = renderHook((id: number) => useMemberValues(id, false, followers), {
    initialProps: ANNA,
  })
  await answer(0, [200, sampleSnapshotData])
  expect(result.current.sections).not.toEqual([])

  // This function comes from Anna's render and is kept to be called after the switch to Ben.
  const reloadAnna = result.current.reload
  rerender(BEN)
  expect(result.current).toMatchObject({ sections: [], reportDetails: null, isLoading: true })
  // Only now has Anna's bookmark been saved.
  await act(async () => reloadAnna())
  // Request 0 was Anna's first, 1 is Ben's and 2 is Anna's late reload. It is answered before
  // Ben's, and its sections must not appear on his page.
  await answer(2, [200, sampleSnapshotData])
  expect(result.current).toMatchObject({ sections: [], isLoading: true })
  await answer(1, [500])
  expect(result.current).toMatchObject({ sections: [], isLoading: false, hasFailed: true })
})

test('back with the first member, the page doesn’t say “no records” before it knows', async () => {
  const answer = answerByHand()
  const timeline = { timeline: [{ id: 7, type: 'self_notes' }], self_notes: [{ id: 7 }] }
  const useRows = (id: number) => {
    // The state keeps one empty array for all renders, where a plain `[]` would be a new one each
    // time.
    const [rows, setRows] = useMemberState<RecordRow[]>(id, useState([])[0])
    return { rows, ...useRecords(id, 'all', setRows) }
  }
  const { result, rerender } = renderHook(useRows, { initialProps: ANNA })
  await answer(0, [200, timeline])
  expect(result.current).toMatchObject({ isLoading: false, rows: [{ id: 7 }, { id: 'fake' }] })
  rerender(BEN)
  rerender(ANNA)
  expect(result.current).toMatchObject({ isLoading: true, rows: [] })
  // This is Ben's answer. Anna's second request is number 2, so her page has to go on loading.
  await answer(1, [200, timeline])
  expect(result.current).toMatchObject({ isLoading: true, rows: [] })
  await answer(2, [200, timeline])
  expect(result.current).toMatchObject({ isLoading: false, rows: [{ id: 7 }, { id: 'fake' }] })
})
