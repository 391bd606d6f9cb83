/*
 * Tests the note screen from the outside, inside a real navigator with the app's own way of
 * returning to open screens. Only the requests, the analytics and the rich text editor are
 * replaced. A test opens the note above a chosen stack of screens, presses and writes by label,
 * then checks what was sent, which screens are open and which message is shown. Some tests hold
 * back the service's answer, to see what happens when the customer leaves first.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { useImperativeHandle, type ComponentType } from 'react'
import { TextInput } from 'react-native'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
// eslint-disable-next-line import/no-restricted-paths -- the camera comes back by the root stack's way of navigating
import { returnToOpenScreens } from '@/app/routes/returnToOpenScreens'
import { deleteSelfNote, updateSelfNote, uploadSelfNote } from '@/core/api/health/selfNotesApi'
import { noAnswerText, refusalText } from '@/core/http/apiError'
import { Toast, useShownToast } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import { cardState, changeCard } from '@/features/health-records/cards/cardState'
import { recordKeyOf } from '@/features/health-records/timeline/timelineItems'
import { SelfNoteScreen } from '@/features/health-uploads/self-note/SelfNoteScreen'
import type { NoteParams } from '@/features/health-uploads/self-note/useNote'
import type { RichTextEditorProps } from '@/platform/views/rich-text/richTextEditor.types'
import { Text } from '@/ui/text/Text'

jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/core/api/health/selfNotesApi')
// Jest moves this call above the imports and lets the factory use an outside variable only if its
// name begins with "mock", in any case. Hence the name MockEditor.
jest.mock('@/platform/views/rich-text/richTextEditor', () => ({
  RichTextEditor: (props: RichTextEditorProps) => <MockEditor {...props} />,
}))

/** The editor has this text already, but hasn't reported it yet. */
const LAST_KEYSTROKE = '<p>.</p>'

/**
 * A plain text field in place of the editor. Writing into it passes the text to onChange as the
 * note's HTML, so the tests write tags themselves.
 */
function MockEditor({ ref, accessibilityLabel, getContent, onChange }: RichTextEditorProps) {
  useImperativeHandle(ref, () => ({
    ...{ run() {}, link() {}, focus() {}, blur() {} },
    // Adds the unreported keystroke to the text the screen knows. A saved note that ends with it
    // proves that the screen asked the editor instead of using its own copy.
    read: async () => getContent() + LAST_KEYSTROKE,
  }))
  return <TextInput accessibilityLabel={accessibilityLabel} onChangeText={onChange} />
}

const NOTE = 'HealthProfileSelfNoteScreen'
const PAGE = 'HealthProfilePage'
const CAMERA = 'HealthProfileCameraScreen'

const customer = { id: 7, name: 'Asha' } as NoteParams['customer']
/**
 * The addresses have a query, and a photo to be deleted must be named with it, exactly as it came.
 */
const stored = ['https://files.test/a.jpg?key=1', 'https://files.test/b.png?key=2']
const editing: NoteParams = {
  edit: true,
  notesData: {
    id: 31,
    title: 'Rash',
    note: '<p>Gone</p>',
    self_note_date: '2024-05-06T22:10:00.000',
    asset_urls: stored,
    is_bookmarked: true,
  },
  customerRelationId: 7,
  customer,
}

const Stack = createNativeStackNavigator()
/**
 * Stands for each of the other screens. The tests look only at their names and params.
 */
const Elsewhere = () => null

/**
 * Puts the current message and its action into the tree as text, so that tests can find and press
 * them. Without a message both texts are empty.
 */
function ShownToast() {
  const toast = useShownToast()
  return (
    <>
      <Text>{toast?.text1}</Text>
      <Text onPress={toast?.action?.onPress}>{toast?.action?.text}</Text>
    </>
  )
}

/**
 * Starts with the note on top of the screens named in below, the lowest first. By default these
 * are the tabs and the member's page, so going back leads to the page.
 */
async function open(params: NoteParams, below = ['HomeContainer', PAGE]) {
  const routes = [...below.map(name => ({ name })), { name: NOTE, params }]
  await renderAsync(
    <>
      <NavigationContainer ref={navigationRef} initialState={{ routes }}>
        <Stack.Navigator UNSTABLE_router={returnToOpenScreens} screenOptions={{ headerShown: false }}>
          <Stack.Screen name={NOTE} component={SelfNoteScreen as ComponentType} />
          {['HomeContainer', PAGE, CAMERA, 'Records'].map(name => (
            <Stack.Screen key={name} name={name} component={Elsewhere} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <ShownToast />
    </>,
  )
}

const SIGNAL = expect.any(AbortSignal)
const openNames = () => navigationRef.getRootState()?.routes.map(({ name }) => name)
/**
 * With hidden set, elements that are hidden from accessibility are found too, such as those of a
 * screen that another one covers.
 */
const press = (name: string, role = 'button') =>
  fireEventAsync.press(screen.getByRole(role, { name, hidden: true }))
const write = (field: string, text: string) =>
  fireEventAsync.changeText(screen.getByLabelText(field, { hidden: true }), text)
const remove = async () => {
  await press('More actions')
  await press('Delete', 'menuitem')
}

/** The service answers only when the test tells it to. */
function savesLater() {
  // These do nothing until the request is made, which puts the real pair in their place. So a test
  // must press Save before it calls succeed or fail, and only the latest request is answered.
  let settle = { resolve: (_: unknown) => {}, reject: (_: unknown) => {} }
  jest
    .mocked(updateSelfNote)
    .mockImplementation(() => new Promise((resolve, reject) => (settle = { resolve, reject })))
  return {
    succeed: () => act(async () => settle.resolve(undefined)),
    fail: (error: unknown = new Error('refused')) => act(async () => settle.reject(error)),
  }
}

beforeEach(() => {
  // This forgets the calls but keeps the implementations. The loop below therefore sets the
  // answers again, or a request held back in one test would hang in the next.
  jest.clearAllMocks()
  for (const request of [uploadSelfNote, updateSelfNote, deleteSelfNote])
    jest.mocked(request).mockResolvedValue(undefined)
})

// The message lives outside the rendered tree, so it would still be there for the next test.
afterEach(Toast.hide)

// The title is a single space at first, which counts as one. So the first two refusals are due to
// the body: it is empty, then has a list with nothing but blanks.
test('a new note can be saved once it has a title and words', async () => {
  await open({ customer })
  const canSave = () => !screen.getByRole('button', { name: 'Save' }).props.accessibilityState?.disabled
  await write('Title', ' ')
  expect(canSave()).toBe(false)
  await write('Note', '<p></p><ul><li><p>&nbsp; </p></li></ul>')
  expect(canSave()).toBe(false)
  await write('Note', '<p>x</p>')
  expect(canSave()).toBe(true)
  await write('Title', '')
  expect(canSave()).toBe(false)
})

test('an edited note sends the photos that are new, and names those that are gone', async () => {
  const added = 'file:///cache/new.png'
  // The same new photo is there twice, and both must be sent. Of the two stored ones the first is
  // removed, so only its address may be in deletion_files.
  await open({ ...editing, images: [...stored, added, added] })
  await press('Remove photo 1')
  await press('Save')
  expect(updateSelfNote).toHaveBeenCalledWith(
    {
      customer_relation_id: 7,
      title: 'Rash',
      note: `<p>Gone</p>${LAST_KEYSTROKE}`,
      self_note_date: '2024-05-06T00:00:00.000',
      is_bookmarked: true,
      files: [added, added].map(uri => expect.objectContaining({ uri, name: 'new.png', type: 'image/jpeg' })),
      deletion_files: [stored[0]],
    },
    31,
    SIGNAL,
  )
})

test('an unchanged one sends no photo and an empty list', async () => {
  await open(editing)
  await press('Save')
  expect(updateSelfNote).toHaveBeenCalledWith(
    expect.objectContaining({ files: [], deletion_files: [] }),
    31,
    SIGNAL,
  )
})

test('the camera brings a photo back, and the texts written in the meantime stay', async () => {
  await open({ ...editing, customer: undefined })
  await press('Take a photo')
  // The test plays the camera: it takes the params the camera screen was given and returns them
  // with one more photo.
  const { data, images, edit, notesData } = navigationRef.getCurrentRoute()!.params as NoteParams
  // This is written after the draft was handed to the camera. The draft that comes back is older,
  // so it must not replace the text.
  await write('Note', '<p>Written late</p>')
  await act(async () =>
    navigationRef.navigate(NOTE, { images: [...images!, 'file:///shot.jpg'], data, edit, notesData }),
  )
  expect(openNames()).toEqual(['HomeContainer', PAGE, NOTE])
  expect(screen.getByLabelText('Photo 3 of 3')).toBeOnTheScreen()
  await press('Save')
  expect(updateSelfNote).toHaveBeenCalledWith(
    expect.objectContaining({ note: `<p>Written late</p>${LAST_KEYSTROKE}`, customer_relation_id: 7 }),
    31,
    SIGNAL,
  )
})

// The lists name the screens above the tabs: before, after saving and after deleting. Saving
// leaves the member's page alone above the tabs, so 'Records' is gone. Deleting keeps what was
// below and puts the page on top, which gives two pages in the first case. Without a member there
// is no page to open.
test.each<[string, NoteParams, string[], string[], string[]]>([
  ['from the member’s page', editing, [PAGE], [PAGE], [PAGE, PAGE]],
  ['from another screen', editing, ['Records'], [PAGE], ['Records', PAGE]],
  ['from the tabs', editing, [], [PAGE], [PAGE]],
  ['from a timeline without a member', { ...editing, customer: undefined }, [], [], []],
])('opened %s, a note leads to the records', async (_from, params, below, afterSaving, afterDeleting) => {
  await open(params, ['HomeContainer', ...below])
  await press('Save')
  expect(openNames()).toEqual(['HomeContainer', ...afterSaving])
  if (afterSaving.length > 0)
    expect(navigationRef.getCurrentRoute()?.params).toEqual({ customer, recordView: true })

  // Saving has closed the note, so it is opened anew for the deletion.
  await screen.unmountAsync()
  await open(params, ['HomeContainer', ...below])
  await remove()
  expect(deleteSelfNote).toHaveBeenCalledWith(31)
  expect(openNames()).toEqual(['HomeContainer', ...afterDeleting])
})

test('a note that another phone has deleted leads to the records, which tell whether it is gone', async () => {
  jest.mocked(deleteSelfNote).mockRejectedValue(refusalText(404, ''))
  // The tests above delete note 31, which marks its card as gone. Another id keeps that mark out
  // of the last check here.
  const notesData = { ...editing.notesData!, id: 33 }
  await open({ ...editing, notesData })
  await remove()
  expect(openNames()).toEqual(['HomeContainer', PAGE, PAGE])
  // The refusal alone must not hide the card. Only the reloaded records decide that.
  expect(cardState(recordKeyOf('self_notes', notesData)).isGone).toBeUndefined()
})

test('a note that was never saved is deleted by going back', async () => {
  await open({ customer })
  await remove()
  expect(deleteSelfNote).not.toHaveBeenCalled()
  expect(openNames()).toEqual(['HomeContainer', PAGE])
})

test('a note without a sound date can be saved, also at a second try', async () => {
  // Only the first save is refused. The screen must stay open after it, so that the second can go
  // through.
  jest.mocked(updateSelfNote).mockRejectedValueOnce(new Error('refused'))
  await open({ ...editing, notesData: { ...editing.notesData!, self_note_date: 'lately' } })
  await press('Save')
  await press('Save')
  expect(updateSelfNote).toHaveBeenLastCalledWith(
    expect.objectContaining({ self_note_date: expect.stringMatching(/^20\d\d-/) }),
    31,
    SIGNAL,
  )
  expect(openNames()).toEqual(['HomeContainer', PAGE])
})

test('an answer that comes after the customer has left changes no screen, and still counts', async () => {
  const saving = savesLater()
  // Collects the status of each event in the order sent. Events without one add nothing to the
  // list.
  const outcomes = () =>
    jest.mocked(EventBroadcaster).mock.calls.flatMap(([{ eventParameters }]) => eventParameters?.status ?? [])

  await open(editing)
  await press('Save')
  await press('Back')
  await saving.succeed()
  expect(openNames()).toEqual(['HomeContainer', PAGE])
  expect(outcomes()).toEqual(['Success'])

  await screen.unmountAsync()
  await open(editing)
  await press('Save')
  await press('Back')
  await saving.fail()
  expect(openNames()).toEqual(['HomeContainer', PAGE])
  // The mocks are cleared between tests only, so the first half's 'Success' is still in the list.
  expect(outcomes()).toEqual(['Success', 'Failed'])
  expect(screen.getByText('Value out-of-range. Please verify your entered value.')).toBeOnTheScreen()
})

// Going back removes the note's screen, while the link leaves it open below 'Records'. 'Show note'
// must lead to the same stack in both cases.
test.each([
  ['gone back', () => press('Back')],
  ['followed a link', () => act(async () => navigationRef.navigate('Records' as never))],
])('a note that fails after the customer has %s is found again as it was', async (_how, leave) => {
  const saving = savesLater()
  await open(editing)
  await write('Title', 'Both arms')
  // The second photo goes first, because removing the first would renumber the other.
  await press('Remove photo 2')
  await press('Remove photo 1')
  await press('Save')
  await leave()
  await saving.fail()
  await fireEventAsync.press(screen.getByText('Show note'))
  expect(openNames()).toEqual(['HomeContainer', PAGE, NOTE])
  expect(screen.getByLabelText('Title')).toHaveProp('value', 'Both arms')
  // An empty list of photos has to be kept as well. Falling back to the stored ones would bring
  // both photos back.
  expect(screen.queryByLabelText(/^Photo/)).toBeNull()
  expect(screen.queryByText('Show note')).toBeNull()
})

test('a customer who deletes a note while it is being saved gets no message about that', async () => {
  const saving = savesLater()
  const notesData = { ...editing.notesData!, id: 32 }
  await open({ ...editing, notesData })
  await press('Save')
  await press('Back')
  // Stands for a deletion elsewhere in the app. The 404 that follows is then expected, and no news
  // for the customer.
  changeCard(recordKeyOf('self_notes', notesData), { isGone: true })
  await saving.fail(refusalText(404, ''))
  expect(screen.queryByText(/^Value out-of-range/)).toBeNull()
})

test('a deleted note isn’t offered again when the answer to its last edit is lost', async () => {
  const saving = savesLater()
  const note = { ...editing, notesData: { ...editing.notesData!, id: 33 } }
  await open(note)
  await press('Save')
  await press('Back')
  // The same note is opened a second time while its first save is still waiting for an answer.
  await act(async () => navigationRef.navigate(NOTE, note))
  await remove()
  expect(deleteSelfNote).toHaveBeenCalledWith(33)
  // Unlike a 404, a lost answer doesn't tell that the note is gone. The message can be held back
  // only because the deletion has ended the note's edits.
  await saving.fail(noAnswerText('ERR_NETWORK'))
  expect(screen.queryByText('Show note')).toBeNull()
})
