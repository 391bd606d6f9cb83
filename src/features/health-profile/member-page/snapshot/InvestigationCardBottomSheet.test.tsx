/*
 * Checks that a bookmark request which is answered after the logout does not reach the sheet's
 * callback. The test holds the server's answer back, presses the button, logs out and then lets
 * the answer arrive.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { logoutUser } from '@/core/auth/authSlice'
import { InvestigationCardBottomSheet } from '@/features/health-profile/member-page/snapshot/InvestigationCardBottomSheet'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { showScreen } from '@/testing/showScreen'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

beforeAll(loadSheets)

test('a bookmark that is saved after the logout fetches nothing of the last customer', async () => {
  let answer!: (answer: Answer) => void
  // The promise stays open until the test calls `answer`. That leaves room for the logout between
  // the request and its reply.
  const sent = pretendServer(() => new Promise(resolve => (answer = resolve)))
  const store = freshStore()
  const sheet = createRef<SheetMethods>()
  const handleBookmark = jest.fn()
  await showScreen(
    <InvestigationCardBottomSheet
      innvestigationCardRef={sheet}
      reportDetails={null}
      selectedCard={{ master_investigation_detail: { investigation_id: 1, investigation_name: 'TSH' } }}
      customerRelationId={7}
      handleBookmark={handleBookmark}
      setInvestigationCardBottomSheetVisible={jest.fn()}
    />,
    { name: 'HealthProfilePage', store },
  )
  await act(async () => sheet.current?.expand())
  await fireEventAsync.press(screen.getByRole('button', { name: 'Add to bookmarks' }))
  // One request has to be under way here. Without this check the last expectation would also pass
  // if the press had sent nothing.
  expect(sent).toHaveLength(1)
  await act(async () => void store.dispatch(logoutUser()))
  await act(async () => answer([200, {}]))
  expect(handleBookmark).not.toHaveBeenCalled()
})
