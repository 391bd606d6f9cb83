/*
 * Checks that a bookmark and an edit of the same note don't undo each other. The edit is started
 * directly with sendEdit and held open while the test presses the bookmark and opens the editor on
 * the card.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { sendEdit } from '@/features/health-records/cards/note/noteEdits'
import { SelfNoteCard } from '@/features/health-records/cards/SelfNoteCard'
import { pretendServer } from '@/testing/pretendedServer'
import { saying } from '@/testing/saying'
import { openRoutes, showScreen } from '@/testing/showScreen'

test('a bookmark outlives the edit that is under way as it is set, and is in the next one', async () => {
  const sent = pretendServer(() => [200, {}])
  const draft = { title: 'Rash', discriptionText: 'Both arms', date: '2026-03-05', is_bookmarked: false }
  // Replaced as soon as the edit is being sent. The edit stays under way until the test calls it.
  let endEdit = () => {}
  const edit = sendEdit('31', { data: draft }, () => new Promise(resolve => (endEdit = resolve)))
  await showScreen(<SelfNoteCard item={{ key: 'rash', id: 31, title: 'Rash' }} />, {
    name: 'HealthProfilePage',
    leadsTo: ['HealthProfileSelfNoteScreen'],
  })
  await fireEventAsync.press(screen.getByRole('checkbox', { name: /^Bookmark ./ }))
  // The press has sent nothing yet, since the bookmark waits for the edit.
  expect(sent).toEqual([])
  await fireEventAsync.press(screen.getByRole('button', { name: saying('More actions') }))
  await fireEventAsync.press(screen.getByRole('menuitem', { name: 'Edit' }))
  // The draft says false, so the true can only come from the press.
  await waitFor(() =>
    expect(openRoutes()?.[1]?.params).toMatchObject({ data: { ...draft, is_bookmarked: true } }),
  )

  await act(async () => {
    endEdit()
    await edit
  })
  // The edit itself never calls the server here, so the one request is the bookmark.
  await waitFor(() => expect(sent).toHaveLength(1))
})
