/*
 * Tests the prescription form in a real navigation stack against a pretended server. `open`
 * renders the form above chosen screens, holds back each POST until the test answers it, and
 * answers other requests at once. A test can therefore decide what the server has stored apart
 * from what the app is told: it fills `consultations` and then answers 500, as if the success had
 * been lost. Most checks count the uploads, or look at the open routes and the toast.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
// eslint-disable-next-line import/no-restricted-paths -- the form relies on the root stack's way of navigating
import { returnToOpenScreens } from '@/app/routes/returnToOpenScreens'
import { Toast, useShownToast } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteName } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { HealthProfileUploadPrescription } from '@/features/health-uploads/prescription/HealthProfileUploadPrescription'
import { ReportUploadScreen } from '@/features/health-uploads/report-upload/ReportUploadScreen'
import { formFiles } from '@/platform/device/files/formFiles'
import { pickers } from '@/platform/device/files/pickers'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { openRoutes } from '@/testing/showScreen'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { Text } from '@/ui/text/Text'

/**
 * `PHOTOS` and `FORM` show their real screens. The other three are empty and matter only as places
 * in the stack.
 */
const HOME = 'HomeContainer'
const PAGE = 'HealthProfilePage'
const CAMERA = 'HealthProfileCameraScreen'
const PHOTOS = 'HealthProfileReportUploadScreen'
const FORM = 'HealthProfilePrescriptionUploadScreen'

const customer = { id: 7, name: 'Asha' }
const images = ['file:///a.png', 'file:///b.jpg']
const rao = { id: 3, name: 'Dr. Rao' }
const DATE = '2024-06-07T08:09:10.123'
/**
 * The ids in `under` are added to the end of the path: `tag(12, 'Type 2', 10)` has the path 1, 2,
 * 10, and `tag(10, 'Diabetes')` has 1, 2.
 */
const tag = (master_tag_id: number, name: string, ...under: number[]) => ({
  master_tag_id,
  parent_path: [1, 2, ...under],
  is_potential_tag: false,
  name,
})
const MASTER_TAGS = [
  {
    id: 10,
    name: 'Diabetes',
    child_tags: [
      { id: 11, name: 'Type 1' },
      { id: 12, name: 'Type 2' },
    ],
  },
  { id: 20, name: 'Asthma' },
]

/** The prescriptions that the company has stored. */
let consultations: object[] = []

const Stack = createNativeStackNavigator<RouteParams>()
const Elsewhere = () => null
/**
 * Puts the toast's text into the tree, where `toast()` finds it.
 */
const ShownToast = () => <Text testID="toast">{useShownToast()?.text1}</Text>

/**
 * Starts with the form on top of the routes in `below`. The photos below get the same params as
 * the form, marked as a prescription, so that Back and Proceed work between the two.
 */
async function open(params: object, below: RouteName[] = [HOME, PAGE]) {
  // One entry for each POST that still waits, the oldest first. The timeline instead reads
  // `consultations` anew at each request, so a test can change what is stored halfway.
  const held: ((answer: Answer) => void)[] = []
  const sent = pretendServer(({ method, address }) => {
    if (method === 'POST') return new Promise(resolve => held.push(resolve))
    if (address.includes('/timeline/')) return [200, { timeline: [], consultations }]
    return [200, address.includes('/doctors/') ? [rao] : { results: MASTER_TAGS }]
  })
  await renderAsync(
    <Provider store={freshStore()}>
      <NavigationContainer
        ref={navigationRef}
        initialState={{
          routes: [
            ...below.map(name =>
              name === PHOTOS ? { name, params: { ...params, prescription: true } } : { name },
            ),
            { name: FORM, params },
          ],
        }}
      >
        <Stack.Navigator UNSTABLE_router={returnToOpenScreens} screenOptions={{ headerShown: false }}>
          <Stack.Screen name={FORM} component={HealthProfileUploadPrescription} />
          <Stack.Screen name={PHOTOS} component={ReportUploadScreen} />
          {([HOME, PAGE, CAMERA] as const).map(name => (
            <Stack.Screen key={name} name={name} component={Elsewhere} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <ShownToast />
    </Provider>,
  )
  // `uploads` filters the live list of requests, so each call sees the newest. `answer` settles
  // the oldest waiting POST and does nothing if none waits.
  return {
    uploads: () => sent.filter(({ method }) => method === 'POST').map(({ body }) => body as FormData),
    answer: (...answer: [number, unknown?]) => act(async () => held.shift()?.(answer)),
  }
}

const press = (name: string | RegExp) => fireEventAsync.press(screen.getByRole('button', { name }))
const tick = (name: string) => fireEventAsync.press(screen.getByRole('checkbox', { name }))
const upload = () => screen.getByRole('button', { name: 'Upload' })
const toast = () => screen.getByTestId('toast')
/**
 * The tags travel as JSON text in one field. Without a form the parse throws, and the test fails
 * there.
 */
const sentTags = (form?: FormData) => JSON.parse(String(form?.get('health_conditions')))

beforeAll(loadSheets)
// The toast and the stored prescriptions live outside the tests, so what one test leaves would
// reach the next.
beforeEach(() => {
  Toast.hide()
  consultations = []
})

test('a prescription needs a day and a doctor, is sent once, and can be sent again after a failure', async () => {
  const { uploads, answer } = await open({ images, customer }, [HOME, PAGE, PHOTOS])
  expect(upload()).toBeDisabled()
  await press(/^Date of Prescription/)
  await press(/^Consulting Doctor/)
  await fireEventAsync.press(screen.getByText('Dr. Rao'))
  await fireEventAsync.changeText(screen.getByLabelText('Notes (optional)'), 'After meals')
  await fireEventAsync.press(upload())
  // The first upload is still unanswered, so this press must not send another.
  await fireEventAsync.press(upload())
  expect(uploads()).toHaveLength(1)
  await answer(500)
  expect(toast()).toHaveTextContent('Something went wrong, please try again')

  // Nothing is stored, so this press leads to a second upload.
  await fireEventAsync.press(upload())
  await waitFor(() => expect(uploads()).toHaveLength(2))
  // The files share one field name, and `Object.fromEntries` would keep just the last of them.
  // They are counted separately below.
  const fields = [...uploads()[1]!].filter(([name]) => name !== 'files')
  expect(Object.fromEntries(fields)).toEqual({
    prescription_date: expect.stringMatching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}$/),
    customer_relation_id: '7',
    type: 'prescription',
    notes: 'After meals',
    doctor_id: '3',
    health_conditions: '[]',
  })
  expect(uploads()[1]!.getAll('files')).toHaveLength(2)
  // The company may send an empty answer.
  await answer(204)
  // Both the form and the photos below it are gone, and the page is told to show its records.
  expect(openRoutes()).toEqual([{ name: HOME }, { name: PAGE, params: { customer, recordView: true } }])
})

test('the entries come back from the camera, and the sheet knows their conditions', async () => {
  await open({ images, customer })
  await press(/^Date of Prescription/)
  await press(/^Consulting Doctor/)
  await fireEventAsync.press(screen.getByText('Dr. Rao'))
  await press(/^Tag Health Conditions/)
  await tick('Diabetes')
  await tick('Type 1')
  await tick('Type 2')
  await tick('Asthma')
  await press('Save')
  await press('Take another photo')
  // The form data is taken out and handed on as it is, while the other params are compared
  // exactly.
  const { formData, ...others } = navigationRef.getCurrentRoute()!.params as { formData: object }
  expect(others).toEqual({ images, prescription: true, customer })

  // A form that the camera opens gets only these entries.
  const { uploads } = await open({ images: [...images, 'file:///c.jpg'], customer, formData })
  await press('Remove Asthma')
  await press(/^Tag Health Conditions/)
  expect(screen.getByRole('checkbox', { name: 'Asthma' })).not.toBeChecked()
  // Each press on a master tag also folds it, or unfolds it.
  await tick('Diabetes')
  await tick('Type 1')
  await tick('Diabetes')
  await press('Save')
  await fireEventAsync.press(upload())
  // Diabetes was pressed twice and ends as it began. Type 1 was pressed once and lost its tick,
  // and Asthma was removed in the box, so two of the four tags remain.
  expect(sentTags(uploads()[0])).toEqual([tag(10, 'Diabetes'), tag(12, 'Type 2', 10)])
})

test('a second page and the typed texts go back to the photos, and come from there again', async () => {
  const { uploads, answer } = await open({ images: images.slice(0, 1), picker: true, customer }, [
    HOME,
    PAGE,
    PHOTOS,
  ])
  await press(/^Date of Prescription/)
  await press(/^Consulting Doctor/)
  await fireEventAsync.press(screen.getByText('Dr. Rao'))
  await press('Take another photo')
  const { formData } = navigationRef.getCurrentRoute()!.params as { formData: object }
  // Plays the camera's part: `popTo` goes back to the form in the stack and gives it new params,
  // now with two photos.
  await act(async () => navigationRef.dispatch(StackActions.popTo(FORM, { images, customer, formData })))
  await fireEventAsync.changeText(screen.getByLabelText('Notes (optional)'), 'After meals')
  await press('Back')
  // The photos were opened with one picture, so a count of two shows that Back took the new page
  // along.
  expect(screen.getByLabelText(/^Photo \d/)).toHaveProp('aria-label', 'Photo 1 of 2')

  await press('Proceed')
  await fireEventAsync.press(upload())
  // The answer to the first upload is lost.
  consultations = [{ id: 1, timestamp: uploads()[0]!.get('prescription_date') }]
  await answer(500)
  expect(uploads()[0]!.getAll('files')).toHaveLength(2)
  expect(uploads()[0]!.get('doctor_id')).toBe('3')
  expect(uploads()[0]!.get('notes')).toBe('After meals')

  await press('Back')
  await press('Proceed')
  await fireEventAsync.press(upload())
  await waitFor(() => expect(openRoutes()?.at(-1)?.name).toBe(PAGE))
  // The stored prescription has the date of the first upload, so the new try ends on the page
  // without sending.
  expect(uploads()).toHaveLength(1)
})

// Each row holds the end of the title, the status of the first answer, whether the server stored
// the upload, and how many uploads there must be in the end.
test.each<[string, number, boolean, number]>([
  ['ends well', 201, true, 1],
  ['loses its answer', 500, true, 1],
  ['is lost on its way', 500, false, 2],
])('an upload that is tried again from the photos, while it %s', async (_how, status, isStored, count) => {
  const formData = { date: DATE, selectedDoctor: rao }
  const { uploads, answer } = await open({ images, customer, formData }, [HOME, PAGE, PHOTOS])
  await fireEventAsync.press(upload())
  // Both new tries come while the first upload is unanswered. They have to wait for it, so the
  // count stays at one.
  for (let tries = 0; tries < 2; tries += 1) {
    await press('Back')
    await press('Proceed')
    await fireEventAsync.press(upload())
  }
  expect(uploads()).toHaveLength(1)
  // Set before the answer, because the waiting try may look for the stored prescription as soon as
  // the first has ended.
  if (isStored) consultations = [{ id: 1, timestamp: DATE }]
  await answer(status)
  await waitFor(() => expect(uploads()).toHaveLength(count))
  // The first upload was lost, so a second one is now waiting and needs its own answer.
  if (!isStored) await answer(201)
  await waitFor(() => expect(openRoutes()?.at(-1)?.name).toBe(PAGE))
  expect(uploads()).toHaveLength(count)
  // A failure of the first upload isn't shown, since a newer try has taken over.
  expect(toast()).toHaveTextContent('')
})

describe('an upload without an answer', () => {
  beforeEach(() => {
    jest.useFakeTimers()
    // Only a request with real files may take minutes.
    jest
      .spyOn(formFiles, 'append')
      .mockImplementation(async (form, part) => form.append(part, new Blob(['.'])))
  })
  // The other tests rely on real timers and on the real `append`, so both come back after each
  // test.
  afterEach(() => {
    jest.mocked(formFiles.append).mockRestore()
    jest.useRealTimers()
  })

  // Takes seconds: `pass(50)` moves the clock by 50,000 ms. The async form also lets promises
  // settle between the timers.
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1_000))
  async function uploadAgain() {
    await press('Back')
    await press('Proceed')
    await fireEventAsync.press(upload())
  }

  test.each([
    ['never arrives', false, 2],
    ['arrives after it was ended', true, 1],
  ])('holds up the next until it has had two minutes; it %s', async (notes, isStored, count) => {
    // The end of the title also serves as the notes, so the two cases send different forms.
    const formData = { date: DATE, selectedDoctor: rao, notes }
    const { uploads, answer } = await open({ images, customer, formData }, [HOME, PAGE, PHOTOS])
    await fireEventAsync.press(upload())
    await pass(50)
    await uploadAgain()
    await uploadAgain()
    // 50 and 75 seconds make 125, and the first upload still holds up the others.
    await pass(75)
    expect(uploads()).toHaveLength(1)
    if (isStored) consultations = [{ id: 4, timestamp: uploads()[0]!.get('prescription_date') }]
    // At 131 seconds the wait is over. If the first upload is stored by now, no other is sent; if
    // not, the second goes out.
    await pass(6)
    expect(uploads()).toHaveLength(count)
    // The third try waits for the second, which has only just been sent.
    await pass(115)
    expect(uploads()).toHaveLength(count)
    // Nobody hears the answer to the first.
    if (!isStored) for (const status of [500, 201]) await answer(status)
    // In the case that never arrives, the 500 belongs to the first upload and the 201 to the
    // second. The third try then has nothing left to send, and the page opens.
    await pass(1)
    expect(openRoutes()?.at(-1)?.name).toBe(PAGE)
    expect(toast()).toHaveTextContent('')
    expect(uploads()).toHaveLength(count)
  })

  test('is sent once over a slow line, however often the customer presses', async () => {
    const formData = { date: DATE, selectedDoctor: rao, notes: 'Slow line' }
    const { uploads, answer } = await open({ images, customer, formData }, [HOME, PAGE, PHOTOS])
    await fireEventAsync.press(upload())
    // Three rounds of 35 seconds make 105, which is within the time that the first upload is
    // given. Each new press therefore waits, and the one answer serves them all.
    for (let presses = 0; presses < 3; presses += 1) {
      await pass(35)
      await uploadAgain()
    }
    await answer(201)
    expect(openRoutes()?.at(-1)?.name).toBe(PAGE)
    expect(uploads()).toHaveLength(1)
  })

  test('isn’t told as failed when two newer ones have followed, one after the other', async () => {
    // A spy on `show` also notices a message that has been hidden again by the end.
    const show = jest.spyOn(Toast, 'show')
    const formData = { date: DATE, selectedDoctor: rao, notes: 'Three tries' }
    const { uploads, answer } = await open({ images, customer, formData }, [HOME, PAGE, PHOTOS])
    await fireEventAsync.press(upload())
    // Each round adds a try and lets 131 seconds pass, enough for the upload before it to run out.
    // The count grows to 2 and then to 3.
    for (const sent of [2, 3]) {
      await uploadAgain()
      await pass(131)
      expect(uploads()).toHaveLength(sent)
    }
    // Answers go to the oldest first, so the two failures belong to the uploads that were given
    // up, and the success to the newest.
    for (const status of [500, 500, 201]) await answer(status)
    expect(openRoutes()?.at(-1)?.name).toBe(PAGE)
    expect(show).not.toHaveBeenCalled()
  })
})

test('an upload that ends over the photos isn’t repeated from there, unless it was deleted since', async () => {
  const formData = { date: DATE, selectedDoctor: rao, notes: 'Over the photos' }
  const { uploads, answer } = await open({ images, customer, formData }, [HOME, PAGE, PHOTOS])
  await fireEventAsync.press(upload())
  await press('Back')
  await answer(201)
  await press('Proceed')
  await fireEventAsync.press(upload())
  // The first upload succeeded, but `consultations` is still empty, as after a deletion. So the
  // same form is sent again.
  expect(uploads()).toHaveLength(2)
  await press('Back')
  await answer(201)
  // This time the upload is still stored, so the next press goes to the page and the count stays
  // at two.
  consultations = [{ id: 2, timestamp: uploads()[1]!.get('prescription_date') }]
  await press('Proceed')
  await fireEventAsync.press(upload())
  await waitFor(() => expect(openRoutes()?.at(-1)?.name).toBe(PAGE))
  expect(uploads()).toHaveLength(2)
})

test('a correction that never arrived isn’t taken for the first try, which did', async () => {
  const { uploads, answer } = await open({ images, customer, formData: { date: DATE, selectedDoctor: rao } })
  await fireEventAsync.press(upload())
  // Only the first try, without notes, is stored. Finding it must not count as success for the
  // correction, so the third press has to send again.
  consultations = [{ id: 3, timestamp: uploads()[0]!.get('prescription_date') }]
  await answer(500)
  await fireEventAsync.changeText(screen.getByLabelText('Notes (optional)'), 'After meals')
  await fireEventAsync.press(upload())
  await answer(500)
  await fireEventAsync.press(upload())
  await waitFor(() => expect(uploads()).toHaveLength(3))
  expect(uploads()[2]!.get('notes')).toBe('After meals')
})

test('a PDF can be exchanged, and leads to the page without its records', async () => {
  const { uploads, answer } = await open({
    pdf: 'file:///old.pdf',
    customer,
    formData: {
      date: '2024-03-05T14:07:09.123',
      selectedDoctor: rao,
      selectHealthCondtionForUpload: [tag(12, 'Type 2', 10)],
    },
  })
  // The day comes from the form data and is shown with the day before the month: 5 March.
  expect(screen.getByText('05/03/2024')).toBeVisible()
  // This spy still calls the real `append` and merely records the files given to it. The picker is
  // replaced for one call.
  const appendFile = jest.spyOn(formFiles, 'append')
  jest.spyOn(pickers, 'pickDocument').mockResolvedValueOnce({ uri: 'file:///new.pdf' })
  await press(/^Prescription Attached/)
  await fireEventAsync.press(upload())
  const [form] = uploads()
  expect(form!.get('prescription_date')).toBe('2024-03-05T14:07:09.123')
  expect(sentTags(form)).toEqual([tag(12, 'Type 2', 10)])
  expect(appendFile.mock.calls.map(([, , file]) => file)).toEqual([
    expect.objectContaining({ uri: 'file:///new.pdf', name: 'new.pdf', type: 'application/pdf' }),
  ])
  await answer(201, {})
  // Here the page gets just the customer, without `recordView`, unlike after an upload of photos.
  expect(openRoutes()).toEqual([{ name: HOME }, { name: PAGE, params: { customer } }])
})

test('a prescription whose answer was lost is not stored a second time', async () => {
  const { uploads, answer } = await open({ images, customer, formData: { date: DATE, selectedDoctor: rao } })
  await fireEventAsync.press(upload())
  // The server has stored the upload, but the app hears of a failure. The next press must find the
  // prescription by its date and not send it again.
  consultations = [{ id: 1, timestamp: uploads()[0]!.get('prescription_date') }]
  await answer(500)
  await fireEventAsync.press(upload())
  await waitFor(() => expect(openRoutes()?.at(-1)?.name).toBe(PAGE))
  expect(uploads()).toHaveLength(1)
})

// The upload is still under way when the form is discarded. A late success must not navigate
// again, and a late failure must not show a toast, so routes and toast are checked after the
// answer.
test.each([201, 500])('after "Discard" nobody hears of an upload that ends with %i', async status => {
  const { answer } = await open({
    images,
    customer,
    formData: { date: '2024-03-05T14:07:09.123', selectedDoctor: rao },
  })
  await fireEventAsync.press(upload())
  await press('Discard')
  const left = [{ name: HOME }, { name: PAGE, params: { customer } }]
  expect(openRoutes()).toEqual(left)
  await answer(status, {})
  expect(openRoutes()).toEqual(left)
  expect(toast()).toHaveTextContent('')
})
