import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
// eslint-disable-next-line import/no-restricted-paths -- the screens rely on the root stack's way of navigating
import { returnToOpenScreens } from '@/app/routes/returnToOpenScreens'
import { logoutUser } from '@/core/auth/authSlice'
import { Toast, useShownToast } from '@/core/messages/toast'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteName } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { getFileMeta } from '@/features/health-uploads/getFileMeta'
import { ReportUploadScreen } from '@/features/health-uploads/report-upload/ReportUploadScreen'
import { UploadLoadingScreen } from '@/features/health-uploads/report-upload/UploadLoadingScreen'
import { waitIdOf } from '@/features/health-uploads/report-upload/waitId'
import { pickers } from '@/platform/device/files/pickers'
import { freshStore } from '@/testing/freshStore'
import { pretendServer, type Answer, type SentRequest } from '@/testing/pretendedServer'
import { openRoutes } from '@/testing/showScreen'
import { REST_MS } from '@/ui/buttons/useFirstTapOnly'
import { Text } from '@/ui/text/Text'

/**
 * The stacks in the expectations are written with these names from the bottom up, so the last name
 * is the screen in front.
 */
const HOME = 'HomeContainer'
const PAGE = 'HealthProfilePage'
const CAMERA = 'HealthProfileCameraScreen'
const PREVIEW = 'HealthProfileCameraPreviewScreen'
const PHOTOS = 'HealthProfileReportUploadScreen'
const FORM = 'HealthProfilePrescriptionUploadScreen'
const WAIT = 'HealthProfileLoadingScreen'
const NOTICE = 'HealthProfileLabReportScreen'
const VALUES = 'HealthProfileLabReportWithPdfScreen'
const REVIEW = 'HealthProfileReviewParametersScreen'

const GENERIC = 'Something went wrong, please try again'
/**
 * The id is a number here, while links carry '7'. Both must lead to the same member.
 */
const customer = { id: 7, name: 'Asha' }
const images = ['file:///a.png', 'file:///b.jpg', 'file:///c.jpg']

const Stack = createNativeStackNavigator<RouteParams>()
/**
 * The screens that show this are judged by their route's name and params alone, so they need no
 * content.
 */
const Elsewhere = () => null
/**
 * Shows the toast's text and its action as plain texts, so that tests can read the one and press
 * the other.
 */
function ShownToast() {
  const toast = useShownToast()
  return (
    <>
      <Text testID="toast">{toast?.text1}</Text>
      <Text onPress={toast?.action?.onPress}>{toast?.action?.text}</Text>
    </>
  )
}

/** Opens these screens, the last one in front. */
async function open(names: RouteName[], params?: object) {
  // Only the screen in front gets the params. Those below are there to be kept, removed or
  // returned to.
  const routes = names.map((name, at) => (at === names.length - 1 ? { name, params } : { name }))
  await renderAsync(
    <NavigationContainer ref={navigationRef} initialState={{ routes }}>
      <Stack.Navigator UNSTABLE_router={returnToOpenScreens} screenOptions={{ headerShown: false }}>
        <Stack.Screen name={PHOTOS} component={ReportUploadScreen} />
        <Stack.Screen name={WAIT} component={UploadLoadingScreen} getId={waitIdOf} />
        {([HOME, PAGE, CAMERA, PREVIEW, FORM, NOTICE, VALUES, REVIEW] as const).map(name => (
          <Stack.Screen key={name} name={name} component={Elsewhere} />
        ))}
      </Stack.Navigator>
      <ShownToast />
    </NavigationContainer>,
  )
}

const names = () => openRoutes()?.map(({ name }) => name)
const params = () => navigationRef.getCurrentRoute()?.params
const press = (name: string) => fireEventAsync.press(screen.getByRole('button', { name }))
/** Screen readers find only this photo. */
const photoInFront = () => screen.getByLabelText(/^Photo \d/).props['aria-label']
const toast = () => screen.getByTestId('toast')

// The toast is kept outside the rendered tree, so one left by a test would still show in the next.
beforeEach(() => Toast.hide())

describe('the photos before an upload', () => {
  // Each row gives the stack before Proceed and the one after it. The camera, its previews and the
  // photo screen go, however often they were opened, and the wait takes their place. Pages of
  // members stay, even two in a row.
  test.each<[string, RouteName[], RouteName[]]>([
    ['of the camera', [HOME, PAGE, PHOTOS], [HOME, PAGE, WAIT]],
    ['retaken and added to', [HOME, PAGE, PREVIEW, CAMERA, PREVIEW, PHOTOS], [HOME, PAGE, WAIT]],
    ['above the page of another member', [HOME, PAGE, PAGE, PREVIEW, PHOTOS], [HOME, PAGE, PAGE, WAIT]],
    ['without any page', [HOME, PREVIEW, PHOTOS], [HOME, WAIT]],
  ])('%s leave nothing but what was there before', async (_what, before, after) => {
    // The upload is never answered, so the wait stays in front and its params can be examined.
    pretendServer(() => new Promise(() => undefined))
    await open(before, { images, customer })
    await press('Proceed')
    expect(names()).toEqual(after)
    const files = [
      { uri: images[0], filename: 'a.png', name: 'a.png', type: 'image/jpeg', mime: 'image/jpeg' },
      expect.objectContaining({ name: 'b.jpg' }),
      expect.objectContaining({ name: 'c.jpg' }),
    ]
    // `toEqual` passes over keys that are undefined, so the `picker` that Proceed hands on without
    // a value needs no mention.
    expect(params()).toEqual({ imagesPayload: { customer_relation_id: 7, files }, customer })
  })

  test('from the gallery they are added to, and the last one that goes leads back', async () => {
    await open([HOME, PAGE, PHOTOS], {
      images: images.slice(0, 1),
      picker: true,
      prescription: true,
      customer,
    })
    // A cancelled choice rejects. The screen has to survive that with its one photo still in
    // front.
    const pick = jest.spyOn(pickers, 'pickPhotos').mockRejectedValueOnce(new Error('cancelled'))
    await press('Add Another Image')
    expect(photoInFront()).toBe('Photo 1 of 1')

    pick.mockResolvedValueOnce([{ path: 'd' }, { path: 'e' }])
    await press('Add Another Image')
    // One photo was held and two were added, and the carousel moves to the first of the new ones:
    // the second of three.
    expect(photoInFront()).toBe('Photo 2 of 3')
    await press('Proceed')
    expect(names()).toEqual([HOME, PAGE, PHOTOS, FORM])
    expect(params()).toEqual({ images: [images[0], 'd', 'e'], prescription: true, customer })

    await act(async () => navigationRef.goBack())
    // Three photos are held by now, as many as in `images`, though not the same ones. `left` runs
    // through 3, 2 and 1, and the last removal closes the screen, which is why no second press
    // follows it.
    for (let left = images.length; left > 0; left--) {
      expect(photoInFront()).toMatch(` of ${left}`)
      await press('Remove photo')
      // The second press of a double tap would take the next photo away.
      if (left > 1) await press('Remove photo')
      // Presses count again only after REST_MS, so the test waits a little longer than that before
      // it removes the next photo.
      await act(() => new Promise(resolve => setTimeout(resolve, REST_MS + 50)))
    }
    expect(names()).toEqual([HOME, PAGE])
  })

  // A camera is open below, so the photo screen gives way to it instead of opening a second one,
  // and the photos travel in its params. Removing the only photo that comes back leads to the same
  // camera, since no `picker` is set.
  test('the camera gets all of them, and what it brings back replaces them', async () => {
    await open([HOME, PAGE, CAMERA, PHOTOS], { images, customer })
    await press('Add Another Image')
    expect(names()).toEqual([HOME, PAGE, CAMERA])
    expect(params()).toEqual({ images, customer })

    await act(async () => navigationRef.navigate(PHOTOS, { images: images.slice(0, 1), customer } as never))
    await press('Remove photo')
    expect(names()).toEqual([HOME, PAGE, CAMERA])
  })

  // Here no camera is open below, so one takes the place of the photo screen. If the removed 'a'
  // had been handed along or kept, the last line would find three photos instead of two.
  test('photos that were removed do not come back with new ones', async () => {
    await open([HOME, PAGE, PHOTOS], { images: ['a'], customer })
    await press('Remove photo')
    expect(names()).toEqual([HOME, PAGE, CAMERA])
    await act(async () => navigationRef.navigate(PHOTOS, { images: ['b', 'c'], customer } as never))
    expect(photoInFront()).toBe('Photo 1 of 2')
  })
})

/**
 * The value's `page_number` of 2 belongs to the second picture, so a mix-up of the pages would
 * show in the expected `imageUrl`.
 */
const REPORT = {
  status: 'processing',
  assets: [
    { asset_type: 'image/jpeg', link: 'first' },
    { asset_type: 'image/jpeg', link: 'second' },
  ],
  investigation_results: [{ id: 31, page_number: 2 }],
}
/**
 * The ending is there on purpose: a status counts as complete by how it starts, not by being equal
 * to 'complete'.
 */
const complete = { ...REPORT, status: 'complete_with_remarks' }
const pdfReport = { ...complete, assets: [{ asset_type: 'application/pdf', link: 'whole' }] }
const [value] = REPORT.investigation_results

/** The end of a request's path decides the answer. All other requests get a 404. */
const serve = (answers: Record<string, Answer | Promise<Answer>>): SentRequest[] =>
  pretendServer(({ address }) => answers[address.split('/').slice(-2).join('')] ?? [404])

describe('the wait for a report', () => {
  // A row holds the wait's params, the report that the server returns, and the screen with the
  // params that must follow. A value is found by its id as a text, so '31' and 31 both find it.
  // The id 32 is not in the report: the review opens all the same, without an `item`.
  test.each<[string, object, object, RouteName, object]>([
    [
      'one that is being read',
      { customer },
      REPORT,
      NOTICE,
      { reportDetails: REPORT, customer, report_id: 5 },
    ],
    [
      'one that is complete',
      { customer, shouldShowDigitalByDefault: true },
      complete,
      VALUES,
      { reportDetails: complete, customer, report_id: 5, shouldShowDigitalByDefault: true },
    ],
    [
      'a link, which names the member by the id',
      { customer_id: '7' },
      complete,
      VALUES,
      { reportDetails: complete, customer, report_id: 5 },
    ],
    [
      'a value on a photo',
      { dataPointId: '31', memberId: 7 },
      complete,
      REVIEW,
      {
        item: value,
        assetType: 'image',
        imageUrl: 'second',
        pdfUrl: 'first',
        pdfNumber: 2,
        customer: {},
        memberId: 7,
      },
    ],
    [
      'a value in a PDF',
      { dataPointId: 31, memberId: 7 },
      pdfReport,
      REVIEW,
      { item: value, assetType: 'pdf', pdfUrl: 'whole', pdfNumber: 2, customer: {}, memberId: 7 },
    ],
    [
      'a value that is gone',
      { dataPointId: 32 },
      complete,
      REVIEW,
      { assetType: 'image', pdfUrl: 'first', customer: {} },
    ],
  ])('leads for %s to its view', async (_what, given, data, name, expected) => {
    // The key is made of the path's last two parts: a path that ends in `5/` gives '5' and an
    // empty part, joined to '5'. The list of members is needed only where the params hold a
    // `customer_id` and no customer.
    serve({ '5': [200, { data }], relation: [200, { members: [{ id: 6 }, customer] }] })
    await open([HOME, PAGE, WAIT], { report_id: 5, ...given })
    expect(openRoutes()?.slice(2)).toEqual([{ name, params: expected }])
  })

  // The number at the end is the count of requests. It is 0 for '..', which is refused before it
  // can become part of a path, and for a null id, which counts as a new upload with no file. The
  // server's own words are told only when an upload fails: the 404 has some too, but the customer
  // reads the generic text.
  test.each<[string, object, Answer, string, number]>([
    ['a report that is gone', { report_id: 5 }, [404, { error: 'Not found' }], GENERIC, 1],
    ['a report without its state', { report_id: 5 }, [200, { data: {} }], GENERIC, 1],
    [
      'a value of a report without values',
      { report_id: 5, dataPointId: 3 },
      [200, { data: { status: 'complete' } }],
      GENERIC,
      1,
    ],
    ['an id that would lead elsewhere', { report_id: '..' }, [200, {}], GENERIC, 0],
    ['a value without an uploaded report', { report_id: null, dataPointId: 3 }, [200, {}], GENERIC, 0],
    [
      'a file that the company refuses',
      { pdf: { uri: 'file:///a.pdf' }, customer },
      [400, { error: 'Only pictures and PDFs.' }],
      'Only pictures and PDFs.',
      1,
    ],
    ['a lost connection', { pdf: { uri: 'file:///a.pdf' }, customer }, undefined, GENERIC, 1],
  ])('goes back from %s', async (_what, given, answer, said, requests) => {
    // An `undefined` answer plays the lost connection. In all rows the wait goes and the page
    // below it is in front again.
    const sent = pretendServer(() => answer)
    await open([HOME, PAGE, WAIT], given)
    expect(names()).toEqual([HOME, PAGE])
    expect(toast()).toHaveTextContent(said)
    expect(sent).toHaveLength(requests)
  })

  // The report is complete at once, yet its notice opens and not its values: an upload leads to
  // the notice whatever the status says. The GET that follows the POST only fills `reportDetails`.
  test('a new report opens with its notice, also when it has been read already', async () => {
    const sent = serve({ external_report: [201, { report_id: 5 }], '5': [200, { data: complete }] })
    const pdf = { uri: 'file:///cache/x.pdf', name: 'my scan.pdf', type: 'application/pdf' }
    await open([HOME, PAGE, WAIT], { pdf, customer })
    expect(openRoutes()?.slice(2)).toEqual([
      { name: NOTICE, params: { reportDetails: complete, customer, report_id: 5 } },
    ])
    expect(sent.map(({ method }) => method)).toEqual(['POST', 'GET'])
  })

  // The upload leaves a notice for report 5, a form covers it, and then a link opens a report. The
  // link's id is the text '5' and the notice's is the number 5, so the two match only when
  // compared as texts. With '6' nothing matches and the notice stays.
  test.each([
    ['a finished report takes the place of its own notice', '5', [HOME, PAGE, FORM, VALUES]],
    ['another report leaves the notice', '6', [HOME, PAGE, NOTICE, FORM, VALUES]],
  ])('%s, also from a message over other screens', async (_what, report_id, after) => {
    serve({
      external_report: [201, { report_id: 5 }],
      '5': [200, { data: complete }],
      '6': [200, { data: complete }],
    })
    await open([HOME, PAGE, WAIT], { pdf: { uri: 'file:///a.pdf' }, customer })
    await act(async () => navigationRef.navigate(FORM))
    await act(async () => navigationRef.navigate(WAIT, { report_id }))
    expect(names()).toEqual(after)
  })

  // Both waits ask for report 5, the upload's first. The answers are given in reverse, so the
  // link's wait opens the values before the upload learns its details. The upload then finds a
  // screen about its report in the stack and closes its wait without putting another in its place.
  test('an upload that ends below its finished report puts no notice there', async () => {
    const answers: ((answer: Answer) => void)[] = []
    pretendServer(({ method }) =>
      method === 'POST' ? [201, { report_id: 5 }] : new Promise(resolve => answers.push(resolve)),
    )
    await open([HOME, PAGE, WAIT], { pdf: { uri: 'file:///a.pdf' }, customer })
    await act(async () => navigationRef.navigate(WAIT, { report_id: '5' }))
    for (const answer of answers.toReversed()) await act(async () => answer([200, { data: complete }]))
    expect(names()).toEqual([HOME, PAGE, VALUES])
  })

  // Only the POST decides whether the upload has failed. The 500 comes from the request for the
  // details, so the notice opens without them and no failure is told.
  test('a report that has arrived is not told as lost when it can’t be read at once', async () => {
    serve({ external_report: [201, { report_id: 5 }], '5': [500] })
    await open([HOME, PAGE, WAIT], { pdf: { uri: 'file:///a.pdf' }, customer })
    expect(names()).toEqual([HOME, PAGE, NOTICE])
    expect(toast()).toHaveTextContent('')
  })

  // The failed wait turns back into the photo screen, with the same images, `picker` and customer.
  // The second Proceed begins a new upload, which removes the message about the first failure and
  // sends two requests: the POST and the GET for the details.
  test('photos that could not be sent are still there, to be sent again', async () => {
    pretendServer(() => undefined)
    await open([HOME, PAGE, PHOTOS], { images, picker: true, customer })
    await press('Proceed')
    expect(toast()).toHaveTextContent(GENERIC)
    expect(openRoutes()?.slice(1)).toEqual([
      { name: PAGE },
      { name: PHOTOS, params: { images, picker: true, customer } },
    ])
    const sentAgain = serve({ external_report: [201, { report_id: 5 }], '5': [200, { data: REPORT }] })
    await press('Proceed')
    expect(sentAgain).toHaveLength(2)
    expect(names()).toEqual([HOME, PAGE, NOTICE])
    expect(toast()).toHaveTextContent('')
  })

  // In the first row the upload's wait is still open below the other report, so the photos come
  // back there, under the values. In the second row the wait is gone and the stack stays as it is.
  // The toast's action is then the only way to the photos, and in both rows it brings them to the
  // front.
  test.each<[string, () => void, RouteName[]]>([
    [
      'a link has opened another report above them',
      () => navigationRef.navigate(WAIT, { report_id: 6 }),
      [HOME, PAGE, PHOTOS, VALUES],
    ],
    ['the customer has left the wait', () => navigationRef.goBack(), [HOME, PAGE]],
  ])('photos that can’t be sent are not lost when %s', async (_how, leave, after) => {
    // The promise's callback runs while `serve` gets its argument, so `answer` is set before any
    // screen opens.
    let answer!: (answer: Answer) => void
    serve({
      external_report: new Promise(resolve => (answer = resolve)),
      '6': [200, { data: complete }],
    })
    await open([HOME, PAGE, PHOTOS], { images, picker: true, customer })
    await press('Proceed')
    await act(async () => leave())
    await act(async () => answer(undefined))
    expect(names()).toEqual(after)
    expect(toast()).toHaveTextContent(GENERIC)

    await fireEventAsync.press(screen.getByText('Show photos'))
    expect(openRoutes()?.slice(1)).toEqual([
      { name: PAGE },
      { name: PHOTOS, params: { images, picker: true, customer } },
    ])
  })

  // Going to the page closes what was above it, the returned photos too. Another set is opened
  // then, and the offer must put its own photos above that set instead of overwriting its params.
  test('photos that can’t be sent are offered until they are seen, and never in the place of others', async () => {
    let answer!: (answer: Answer) => void
    serve({
      external_report: new Promise(resolve => (answer = resolve)),
      '6': [200, { data: complete }],
    })
    await open([HOME, PAGE, PHOTOS], { images, picker: true, customer })
    await press('Proceed')
    await act(async () => navigationRef.navigate(WAIT, { report_id: 6 }))
    await act(async () => answer(undefined))
    const others = { images: ['file:///other.png'], picker: true, customer }
    await act(async () => navigationRef.navigate(PAGE))
    await act(async () => navigationRef.navigate(PHOTOS, others))
    await fireEventAsync.press(screen.getByText('Show photos'))
    expect(openRoutes()?.slice(1)).toEqual([
      { name: PAGE },
      { name: PHOTOS, params: others },
      { name: PHOTOS, params: { images, picker: true, customer } },
    ])
    // Once the photos have been seen, the offer is withdrawn. Going back shows the other set,
    // still with its single photo.
    expect(screen.queryByText('Show photos')).toBeNull()
    await act(async () => navigationRef.goBack())
    expect(photoInFront()).toBe('Photo 1 of 1')
  })

  // This upload is a PDF and has no photos to offer, so the toast is shown by hand. The logout has
  // to take it away. The upload's answer comes after that and must not start the request for the
  // details, so the count of requests stays at 1.
  test('after a logout nothing more is asked about an upload, and no photos are offered', async () => {
    let answer!: (answer: Answer) => void
    const sent = pretendServer(() => new Promise(resolve => (answer = resolve)))
    await open([HOME, PAGE, WAIT], { pdf: { uri: 'file:///a.pdf' }, customer })
    const action = { text: 'Show photos', onPress: () => undefined }
    await act(async () => Toast.show({ type: 'tomatoToast', errorToast: true, text1: GENERIC, action }))
    await act(async () => freshStore().dispatch(logoutUser()))
    expect(screen.queryByText('Show photos')).toBeNull()
    await act(async () => answer([201, { report_id: 5 }]))
    expect(sent).toHaveLength(1)
  })

  // The second link reuses the wait of the first, which then belongs to report 6. When the answer
  // for 5 arrives, its effect has been cleaned up and may no longer exchange screens.
  test('an answer that comes after the customer has moved on changes no screen', async () => {
    let answer!: (answer: Answer) => void
    serve({ '5': new Promise(resolve => (answer = resolve)), '6': [200, { data: complete }] })
    await open([HOME, PAGE, WAIT], { report_id: 5 })
    await act(async () => navigationRef.navigate(WAIT, { report_id: 6 }))
    expect(names()).toEqual([HOME, PAGE, VALUES])
    await act(async () => answer([200, { data: REPORT }]))
    expect(names()).toEqual([HOME, PAGE, VALUES])
  })
})

// The name is the last part of the uri, with its escapes left as they are. A uri that ends in a
// slash has none, so the name is made from the time and the kind. The type follows the kind and
// not the ending, which is why a .png goes out as image/jpeg.
test.each([
  ['file:///cache/a%20scan.png', 'image', 'a%20scan.png', 'image/jpeg'],
  ['scan.pdf', 'pdf', 'scan.pdf', 'application/pdf'],
  ['blob:http://localhost/', 'image', 'file-1700000000000.jpg', 'image/jpeg'],
  ['content://documents/', 'pdf', 'file-1700000000000.pdf', 'application/pdf'],
] as const)('%s goes out under a name and as its kind', (uri, kind, name, type) => {
  // The clock stands still so that the made-up names can be foretold. It is set going again at the
  // end of the test.
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000)
  expect(getFileMeta(uri, kind)).toEqual({ uri, filename: name, name, type, mime: type })
  jest.mocked(Date.now).mockRestore()
})
