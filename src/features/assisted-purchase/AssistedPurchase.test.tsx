/*
 * Drives the help flow through rendered screens, with a fresh store, a pretended server and mocked
 * pickers, links and toasts before each test. A request stays open until a test settles it: its
 * resolver waits in `replies`, and `answer` calls it by index, so a case can choose the order in
 * which uploads and leads end. Tests press buttons by their label, then look at the screen, at the
 * bodies in `sent` and at the events in `told`. Indexes count uploads and leads together, so an
 * added request in the middle of a test shifts the later ones.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEvent, fireEventAsync, renderAsync, screen, waitFor } from '@testing-library/react-native'
import { createContext, use, type ReactNode } from 'react'
import { logoutUser } from '@/core/auth/authSlice'
import { Toast } from '@/core/messages/toast'
import type { RouteParams } from '@/core/navigation/routes'
import { getPatientDetails, getUserDetails } from '@/core/user/userOperations'
import { AssistedNeedHelpFAB } from '@/features/assisted-purchase/AssistedNeedHelpFAB'
import { AssistedPurchase } from '@/features/assisted-purchase/AssistedPurchase'
import { TEMP_PRESCRIPTION_UPLOAD } from '@/features/assisted-purchase/prescriptionPhoto'
// On a first run this import compiles the sheets, at a place where no test's time is running.
import '@/features/assisted-purchase/sheets/HelpSheets'
import { formFiles } from '@/platform/device/files/formFiles'
import { pickers } from '@/platform/device/files/pickers'
import { links } from '@/platform/device/other-apps/links'
import { slowStore } from '@/platform/storage/slowStore'
import { listenToServices, told, whenSent } from '@/testing/analyticsServices'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { lightTheme } from '@/ui/theme'

const HOME_ROW = <AssistedPurchase pageType="Home" />
const PHOTO = { uri: '/photos/shot.jpg', type: 'image/jpeg', name: 'prescription-1.jpg' }

const Stack = createNativeStackNavigator()
const navigation = createNavigationContainerRef<RouteParams>()
const Content = createContext<ReactNode>(null)
/**
 * Reads its content from the context, so a test can rerender with another row, or with none, while
 * the navigator and its Home screen stay mounted.
 */
const Page = () => use(Content)
const Camera = () => null

const app = (content: ReactNode) => (
  <Content value={content}>
    <NavigationContainer ref={navigation} theme={lightTheme}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home" component={Page} />
        <Stack.Screen name="HealthProfileCameraScreen" component={Camera} />
      </Stack.Navigator>
    </NavigationContainer>
  </Content>
)

let store: ReturnType<typeof freshStore>
let sent: SentRequest[]
/** For each sent request a function that answers it, in order. */
let replies: ((answer: Answer) => void)[]

/**
 * Dispatches an operation's fulfilled action by hand, so the store learns the result without a
 * request that would shift the indexes in `sent`.
 */
const learn = (operation: { fulfilled: { type: string } }, result: object) =>
  store.dispatch({ type: operation.fulfilled.type, payload: { result }, meta: {} })

beforeAll(loadSheets)

beforeEach(async () => {
  // Has to come before the spies below, which it would otherwise undo. It also takes back what
  // single tests have mocked, such as the clock's hour.
  jest.restoreAllMocks()
  store = freshStore()
  learn(getUserDetails, { mobile_number: '9000000002' })
  listenToServices()
  replies = []
  // The promise has no time limit of its own: a request that a test never answers stays open to
  // its end.
  sent = pretendServer(() => new Promise(resolve => replies.push(resolve)))
  // Puts the file into the form as JSON text, so tests can read back its uri, type and name with
  // `part`.
  jest
    .spyOn(formFiles, 'append')
    .mockImplementation(async (form, name, file) => form.append(name, JSON.stringify(file)))
  jest.spyOn(pickers, 'pickDocument').mockResolvedValue({ uri: 'file:///papers/Dr%20Rao.pdf' })
  jest.spyOn(pickers, 'pickImage').mockResolvedValue({ path: 'file:///photos/one' })
  jest.spyOn(Toast, 'show').mockImplementation()
  jest.spyOn(links, 'canOpen').mockResolvedValue(true)
  jest.spyOn(links, 'open').mockResolvedValue()
  // The stored photo lies outside the Redux store, so a fresh store alone would let one test's
  // photo reach the next.
  await slowStore.clear()
})

/** Presses, and doesn't wait for the work that begins then. */
async function press(name: string) {
  // The same label can be on the page and on a sheet, or on two open sheets. The last match in the
  // tree is taken, which makes two presses on "Close" shut the form first and then the menu.
  const buttons = await screen.findAllByRole('button', { name })
  await act(async () => void fireEvent.press(buttons.at(-1)!))
}
const numberField = () => screen.findByLabelText('Contact Number')
const type = async (text: string) => fireEventAsync.changeText(await numberField(), text)
/**
 * Looks at the newest request unless given another; the default is worked out at each call. A
 * field that was not sent reads as null, not as an empty text.
 */
const part = (name: string, request = sent.at(-1)) => (request?.body as FormData).get(name)

async function answer(index: number, reply: Answer) {
  // A press returns before its request is sent, so the resolver may not be there yet.
  await waitFor(() => expect(replies[index]).toBeDefined())
  // Answers inside act, so that the state changes that follow are drawn before the test goes on.
  // An undefined reply stands for a request that got no answer.
  await act(async () => {
    replies[index]?.(reply)
    await whenSent()
  })
}

const stored = (name: string): Answer => [201, { file_url: `https://files/${name}` }]

async function events() {
  // Lets pending events go out first; a direct look at `told` could miss the last ones.
  await act(whenSent)
  return told.map(([, , name]) => name)
}

test('a request counts as placed only when the company has taken it, and is sent once at a time', async () => {
  await renderAsync(app(HOME_ROW))
  await press('Order on Call')
  await press('Attach Prescription')
  await press('Upload PDF')
  await answer(0, stored('a'))
  expect(JSON.parse(String(part('prescription')))).toEqual({
    uri: '/papers/Dr Rao.pdf',
    type: 'application/pdf',
    name: 'prescription.pdf',
  })

  // A 200, a refusal and no answer at all count as failures alike. Index 0 was the upload, so
  // rounds 0, 1 and 2 answer requests 1, 2 and 3 and show toasts 1, 2 and 3.
  for (const [index, failure] of ([[200, {}], [400, {}], undefined] as const).entries()) {
    await press('Place Request')
    // The second press falls while the first request is open and must send nothing. The count of
    // five further down proves it.
    await press('Place Request')
    expect(screen.getByRole('button', { name: 'Place Request' })).toBeBusy()
    await answer(index + 1, failure)
    expect(Toast.show).toHaveBeenNthCalledWith(
      index + 1,
      expect.objectContaining({ text1: 'Something went wrong, please try again', errorToast: true }),
    )
    // A failure leaves the form open with its attachment, so the customer can press again without
    // another upload.
    expect(screen.getByText('prescription.pdf')).toBeVisible()
    expect(screen.queryByText('Request Placed!')).toBeNull()
  }
  expect(await events()).not.toContain('callback_request_ap_request_placed')

  await press('Place Request')
  await answer(4, [201, {}])
  // One upload, three failed requests and the one that was taken.
  expect(sent).toHaveLength(5)
  expect([part('prescription_url'), part('city_code')]).toEqual(['https://files/a', 'BLR'])
  expect(screen.getByText('Request Placed!')).toBeVisible()
  expect(screen.queryByText('Request a Call Back')).toBeNull()

  // Closing the confirmation ends this request: the next form offers to attach a prescription
  // again, since the old one went with the lead.
  await press('Close')
  await press('Order on Call')
  expect(await screen.findByText('Attach Prescription')).toBeVisible()
})

/**
 * Picks a file and closes the sheet while the upload still has no answer. The upload takes the
 * next index in `replies`, and the caller decides when it ends.
 */
async function attachUnseen(source: string) {
  await press('Attach Prescription')
  await press(source)
  await screen.findByText('Uploading..')
  await press('Close')
}

test('a request takes along the file that is still on its way, and nothing opens over its confirmation', async () => {
  await renderAsync(app(HOME_ROW))
  await press('Order on Call')
  await attachUnseen('Upload PDF')
  await press('Order on Call')
  await press('Place Request')
  expect(screen.getByRole('button', { name: 'Place Request' })).toBeBusy()
  // Only the upload has left. The lead waits for it, because it needs the address that the
  // upload's answer brings.
  expect(sent).toHaveLength(1)

  // A failed upload gives up the waiting lead too: the button is free again, and the customer has
  // to press once more.
  await answer(0, [500])
  expect(Toast.show).toHaveBeenCalledWith(expect.objectContaining({ text1: expect.stringMatching(/upload/) }))
  expect(screen.getByRole('button', { name: 'Place Request' })).not.toBeBusy()
  await attachUnseen('Upload Image')
  await press('Order on Call')
  await press('Place Request')
  await answer(1, stored('a'))
  // Request 0 is the failed upload, 1 the second upload and 2 the lead, which is sent by itself
  // once upload 1 has its address.
  await waitFor(() => expect(sent).toHaveLength(3))
  expect(part('prescription_url')).toBe('https://files/a')

  // While lead 2 is open, the attachment is exchanged for a new one, upload 3. The lead is then
  // taken, and the upload that ends after it must not cover the confirmation.
  await press('Remove prescription')
  await attachUnseen('Upload PDF')
  await answer(2, [201, {}])
  await answer(3, stored('b'))
  expect(screen.getByText('Request Placed!')).toBeVisible()
  await press('Close')
  await press('Order on Call')
  // The file attached after the lead had left isn't part of it, so it stays for the next request.
  expect(await screen.findByText('prescription.pdf')).toBeVisible()

  await press('Remove prescription')
  await attachUnseen('Upload Image')
  await press('Order on Call')
  await press('Place Request')
  // Changes the number while the lead waits for upload 4. Removing the file ends the wait, and the
  // number is checked as it is then: eight digits are refused.
  await type('98765432')
  await press('Remove prescription')
  expect(await screen.findByText('Please enter a valid 10-digit number')).toBeVisible()
  // Uploads 0, 1, 3 and 4 and lead 2; the refused request added nothing.
  expect(sent).toHaveLength(5)

  await type('9876543210')
  await press('Place Request')
  await waitFor(() => expect(sent).toHaveLength(6))
  // The lead goes without the removed file, although upload 4 was never answered.
  expect([part('number'), part('prescription_url')]).toEqual(['9876543210', null])
})

test('a request that is taken after its form and the menu were closed is still confirmed', async () => {
  await renderAsync(app(<AssistedNeedHelpFAB pageType="FilterPage" />))
  await press('Need Help?')
  await press('Request a Call Back')
  await press('Place Request')
  // The first press closes the form, the second the menu under it. The request goes on without
  // either.
  await press('Close')
  await press('Close')
  expect(screen.queryByRole('button', { name: 'Request a Call Back' })).toBeNull()
  await answer(0, [201, {}])
  // With no sheet left to show the confirmation, the good news comes as a toast.
  expect(Toast.show).toHaveBeenCalledWith(
    expect.objectContaining({ type: 'success', text1: 'Request Placed!' }),
  )
  expect((await events()).slice(-2)).toEqual([
    'callback_request_ap_place_request_clicked',
    'callback_request_ap_request_placed',
  ])
})

test('the next customer on the phone doesn’t hear how the last one’s request ended', async () => {
  await renderAsync(app(HOME_ROW))
  await press('Order on Call')
  await press('Place Request')
  // Signs out while the lead is open. The 400 that follows would show an error toast if the same
  // customer were still there.
  await act(async () => void store.dispatch(logoutUser()))
  await answer(0, [400, {}])
  expect(Toast.show).not.toHaveBeenCalled()
})

test('the field takes digits alone, and a request wants ten', async () => {
  await renderAsync(app(HOME_ROW))
  await press('Order on Call')
  // Each row holds the typed text, the text that the field keeps and the error, if one is due.
  // Rows without a third entry expect undefined, which is also what the query gives when no error
  // is drawn. '6-' keeps its digit and complains about the dash, while a pasted '+91 98450 11223'
  // loses prefix and spaces without complaint.
  for (const [text, value, error] of [
    ['', ''],
    ['5', '', 'Number must start with digits between 6 and 9'],
    ['6', '6'],
    ['6-', '6', 'Only numbers are allowed'],
    ['+91 98450 11223', '9845011223'],
    ['123456789', '123456789'],
  ] as const) {
    await type(text)
    expect(await numberField()).toHaveDisplayValue(value)
    expect(screen.queryByText(/Number must|Only numbers/)?.props.children).toBe(error)
  }
  await press('Place Request')
  expect(screen.getByText('Please enter a valid 10-digit number')).toBeVisible()
  // Nine digits are stopped in the form, before a request is made.
  expect(sent).toEqual([])

  await type('1234567890')
  await press('Place Request')
  await answer(0, [201, {}])
  expect(part('number')).toBe('1234567890')
})

test('the form reads the clock each time it opens', async () => {
  await renderAsync(app(HOME_ROW))
  const BY_DAY = 'We will call you within 10 mins.'
  const AT_NIGHT = 'Agents are currently unavailable.'
  // The hours lie on both sides of each edge: 10 and 20 still promise a call, 9 and 21 don't. The
  // page is rendered once, before the loop, so an hour read at render time would fail the later
  // rounds.
  for (const [hour, notice] of [
    [20, BY_DAY],
    [21, AT_NIGHT],
    [9, AT_NIGHT],
    [10, BY_DAY],
  ] as const) {
    jest.spyOn(Date.prototype, 'getHours').mockReturnValue(hour)
    await press('Order on Call')
    expect(await screen.findByText(notice)).toBeVisible()
    await press('Close')
  }
})

test('a number that is learned only after the page has opened still fills the form', async () => {
  // Replaces the store from beforeEach, which already knows a number. The new one learns its
  // number only after the render.
  store = freshStore()
  await renderAsync(app(HOME_ROW))
  learn(getUserDetails, { mobile_number: '9000000004' })
  await press('Order on Call')
  expect(await numberField()).toHaveDisplayValue('9000000004')
})

// The trimmed first name comes first, then the full name. A blank first name with nothing to
// replace it differs from a record without names: the one gives 'UNKNOWN_NAME', the other 'Valued
// Customer'.
test.each([
  [{ first_name: ' Meera ', name: 'M. Raghavan' }, 'Meera'],
  [{ first_name: '  ', name: 'M. Raghavan' }, 'M. Raghavan'],
  [{ first_name: '  ' }, 'UNKNOWN_NAME'],
  [{}, 'Valued Customer'],
])('the lead of %j is named %s', async (record, name) => {
  learn(getPatientDetails, record)
  await renderAsync(app(HOME_ROW))
  await press('Order on Call')
  await press('Place Request')
  await answer(0, [201, {}])
  expect(part('name')).toBe(name)
})

test('the home page’s row comes back as it was when its list dropped it; another sign-in starts afresh', async () => {
  await renderAsync(app(HOME_ROW))
  await press('Order on Call')
  await type('9876543210')
  await press('Attach Prescription')
  await press('Take a Photo')
  expect(navigation.getCurrentRoute()?.params).toEqual({ from: 'assisted-purchase' })

  // Takes the row away while the camera is open, as a list does with rows out of view. The photo
  // is then stored by hand, in place of the camera screen, before going back.
  await screen.rerenderAsync(app(null))
  await slowStore.setText(TEMP_PRESCRIPTION_UPLOAD, JSON.stringify(PHOTO))
  await act(async () => navigation.goBack())
  await screen.rerenderAsync(app(HOME_ROW))
  await screen.findByText('Uploading..')
  // The row is gone again when the upload's answer arrives, so the answer has to reach state that
  // lives longer than the row.
  await screen.rerenderAsync(app(null))
  await answer(0, stored('a'))
  await screen.rerenderAsync(app(HOME_ROW))
  expect(await numberField()).toHaveDisplayValue('9876543210')
  expect(screen.getByText(PHOTO.name)).toBeVisible()

  // Unmounting the whole tree ends the page, and the kept data with it. The form falls back to the
  // number in the store.
  await screen.unmountAsync()
  await renderAsync(app(HOME_ROW))
  await press('Order on Call')
  expect(await numberField()).toHaveDisplayValue('9000000002')
  expect(screen.queryByText(PHOTO.name)).toBeNull()
})

test('of two flows one uploads the stored photo, and an entry that is none is left alone', async () => {
  await renderAsync(
    app(
      <>
        {HOME_ROW}
        <AssistedPurchase pageType="Search" channelCalledFrom="search" />
      </>,
    ),
  )
  // Broken JSON, a record without a uri, and a real photo. Each round visits the camera and
  // returns, since coming back is what makes the flows look at the store.
  for (const entry of ['{', '{"name":"a.jpg"}', JSON.stringify(PHOTO)]) {
    await act(async () => navigation.navigate('HealthProfileCameraScreen', {}))
    await slowStore.setText(TEMP_PRESCRIPTION_UPLOAD, entry)
    await act(async () => navigation.goBack())
    await act(whenSent)
    // Only the third entry contains 'uri'. It is removed once taken, while the other two must
    // still be there unchanged.
    expect(await slowStore.getText(TEMP_PRESCRIPTION_UPLOAD)).toBe(entry.includes('uri') ? undefined : entry)
  }
  await answer(0, stored('a'))
  // Both flows saw the same return, yet a single upload was sent.
  expect(sent.map(request => part('prescription', request))).toHaveLength(1)
  expect(JSON.parse(String(part('prescription')))).toEqual(PHOTO)
})

test('an upload goes on when its sheet is closed, and of two the later one counts', async () => {
  await renderAsync(app(HOME_ROW))
  for (const source of ['Upload PDF', 'Upload Image']) {
    await press('Upload Prescription')
    await press(source)
    await screen.findByText('Uploading..')
    await press('Close')
  }
  // The image, picked second, is answered first. The PDF's answer comes last and must not replace
  // it, in the form or in the chat's link.
  await answer(1, stored('later'))
  await answer(0, stored('earlier'))
  await press('Order on Call')
  expect(await screen.findByText('prescription.jpg')).toBeVisible()

  await press('Back')
  await press('Chat on WhatsApp')
  expect(links.open).toHaveBeenCalledWith(expect.stringContaining(encodeURIComponent('https://files/later')))
})

test('each source and each removal is reported under the name of its road', async () => {
  await renderAsync(app(HOME_ROW))
  await press('Upload Prescription')
  await press('Upload Image')
  await answer(0, stored('a'))
  await press('Order on Call')
  await press('Remove prescription')
  await press('Attach Prescription')
  await press('Upload PDF')
  await answer(1, stored('b'))
  // The customer came by uploading, so the form and the second attachment are still reported under
  // the upload's names, even though both happen inside the call-back form.
  expect(await events()).toEqual([
    'prescription_upload_ap_clicked',
    'prescription_upload_options_ap_view',
    'prescription_upload_ap_upload_image_clicked',
    'prescription_upload_ap_prescription_uploaded',
    'prescription_upload_ap_connection_channels_viewed',
    'prescription_upload_ap_callback_request_clicked',
    'prescription_upload_ap_callback_request_form_viewed',
    'prescription_upload_ap_callback_request_form_attachment_cancelled',
    'prescription_upload_options_ap_view',
    'prescription_upload_ap_upload_pdf_clicked',
    'prescription_upload_ap_prescription_uploaded',
    'prescription_upload_ap_callback_request_form_viewed',
  ])

  await press('Close')
  // Empties the shared array in place, as an imported binding can't be assigned anew. The list
  // below then starts with the second road.
  told.length = 0
  await press('Order on Call')
  await press('Remove prescription')
  await press('Attach Prescription')
  await press('Upload Image')
  await answer(2, stored('c'))
  await press('Remove prescription')
  await press('Attach Prescription')
  await press('Take a Photo')
  // These four steps come twice: once for the file left over from the first road, and again after
  // the new upload has led back to the form.
  const attaching = [
    'callback_request_ap_form_viewed',
    'callback_request_ap_form_attachment_cancelled',
    'callback_request_ap_attach_prescription clicked',
    'callback_request_ap_prescription_upload_options_view',
  ]
  expect(await events()).toEqual([
    'callback_request_ap_clicked',
    ...attaching,
    'callback_request_ap_prescription_upload_upload_image_clicked',
    'callback_request_ap_prescription_uploaded',
    ...attaching,
    'callback_request_ap_prescription_upload_take_photo_clicked',
  ])
  expect(new Set(told.map(([service]) => service))).toEqual(new Set(['mixpanel']))
})

// The heading gets into the text only on the product page, and only when there is one; the filter
// page leaves 'Heart' out.
test.each([
  ['NewProductPage', 'Lipid Profile', 'Hi, I need some help with Lipid Profile.'],
  ['NewProductPage', undefined, 'Hi, I need some help.'],
  ['FilterPage', 'Heart', 'Hi, I need some help.'],
])('"Need Help?" on %s about %s opens the chat with "%s"', async (pageType, heading, text) => {
  // Opens the menu under a first heading and changes it before the chat is pressed, so the text
  // must come from the heading at that moment.
  await renderAsync(app(<AssistedNeedHelpFAB pageType={pageType} heading="Still loading" />))
  await press('Need Help?')
  await screen.rerenderAsync(app(<AssistedNeedHelpFAB pageType={pageType} heading={heading} />))
  await press('Chat on WhatsApp')
  // Comparing the whole list of calls also shows that the link was opened just once.
  expect(
    jest.mocked(links.open).mock.calls.map(([link]) => decodeURIComponent(link.split('text=')[1]!)),
  ).toEqual([text])
})
