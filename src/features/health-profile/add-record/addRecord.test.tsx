/*
 * Presses through the upload sheet and the tutorial as a customer would, and checks which route
 * opens with which parameters. The file pickers are replaced by spies and the event broadcaster by
 * a mock, so a test decides what is picked and can read what was sent. `openSheet` renders and
 * expands the sheet, and `press` then finds buttons by their accessible name. The tutorial tests
 * run on fake timers and move the clock by hand.
 */
import { act, fireEventAsync, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import { EventNames } from '@/analytics/eventNames'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { QuickActionsButton } from '@/features/health-profile/add-record/QuickActionsButton'
import { UploadBottomSheet } from '@/features/health-profile/add-record/UploadBottomSheet'
import { pickers } from '@/platform/device/files/pickers'
import { openRoutes, showScreen } from '@/testing/showScreen'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

jest.mock('@/analytics/EventBroadcaster')

/**
 * The route names are written out as text and not taken from `RouteNames`, so a changed value
 * there shows up as a failure here.
 */
const HOST = 'HealthProfilePage'
const CAMERA = 'HealthProfileCameraScreen'
const CAROUSEL = 'HealthProfileReportUploadScreen'
const FORM = 'HealthProfilePrescriptionUploadScreen'
const LOADING = 'HealthProfileLoadingScreen'
const TEST = 'HealthProfileSelfTestScreen'
const NOTE = 'HealthProfileSelfNoteScreen'

const customer: CustomerRelation = { id: 7, name: 'Asha' }
const pdf = { uri: 'file:///report.pdf', name: 'report.pdf', type: 'application/pdf' }
const setIsBottomSheetOpen = jest.fn()

// Clearing the mocks forgets calls but keeps replaced results. The pickers therefore get their
// results anew before each test, which also undoes the rejection that one test sets.
beforeEach(() => {
  jest.clearAllMocks()
  // The paths are deliberately out of alphabetical order: a sort on the way to the upload screen
  // would break the comparison with `images`.
  const photos = ['/c.jpg', '/a.jpg', '/b.jpg'].map(path => ({ path }))
  jest.spyOn(pickers, 'pickPhotos').mockResolvedValue(photos)
  jest.spyOn(pickers, 'pickDocument').mockResolvedValue(pdf)
})

const press = async (name: string) => fireEventAsync.press(await screen.findByRole('button', { name }))
/**
 * The event is the first constructor argument of the mocked broadcaster, so it is read from the
 * recorded constructor calls.
 */
const sentEvents = () => jest.mocked(EventBroadcaster).mock.calls.map(([event]) => event)

/**
 * Returns the function that expands the sheet, so that a test can close the sheet and open the
 * same one again.
 */
async function openSheet() {
  const sheet = createRef<SheetMethods>()
  await showScreen(
    <UploadBottomSheet
      uploadSheetRef={sheet}
      customer={customer}
      memberId={7}
      selectedTab="records"
      setIsBottomSheetOpen={setIsBottomSheetOpen}
    />,
    { name: HOST, leadsTo: [CAMERA, CAROUSEL, FORM, LOADING, TEST, NOTE] },
  )
  const open = () => act(async () => sheet.current!.expand())
  await open()
  return open
}

const images = ['/c.jpg', '/a.jpg', '/b.jpg']
const REPORT = 'Upload a Lab Report'
const PRESCRIPTION = 'Upload a Prescription'

// Each row holds the buttons to press in order, the route, its parameters and the name of the last
// event. The PDF rows differ in more than the route: a lab report passes the whole file object, a
// prescription just its `uri`.
test.each([
  [[REPORT, 'Take a Photo'], CAMERA, { customer }, 'takeReportPhotoClicked'],
  [
    [REPORT, 'Upload Image'],
    CAROUSEL,
    { images, picker: true, prescription: false, customer },
    'uploadImageReportClicked',
  ],
  [[REPORT, 'Upload PDF'], LOADING, { pdf, customer }, 'uploadPdfReportClicked'],
  [[PRESCRIPTION, 'Take a Photo'], CAMERA, { prescription: true, customer }, 'takePrescriptionPhotoClicked'],
  [
    [PRESCRIPTION, 'Upload Image'],
    CAROUSEL,
    { images, picker: true, prescription: true, customer },
    'uploadPrescriptionImageClicked',
  ],
  [
    [PRESCRIPTION, 'Upload PDF'],
    FORM,
    { pdf: pdf.uri, picker: true, customer },
    'uploadPrescriptionPdfClicked',
  ],
  [['Log a Self Test Value'], TEST, { customer }, 'addSelfTestClicked'],
  [['Write a Self Note'], NOTE, { customer }, 'addSelfNoteClicked'],
] as const)('%j opens %s', async (presses, name, params, event) => {
  await openSheet()
  for (const each of presses) await press(each)
  // The first route is the host page itself, so it is cut off before the comparison.
  expect(openRoutes()?.slice(1)).toEqual([{ name, params }])
  // Comparing the whole list of calls also proves that the sheet reported its closing exactly
  // once.
  expect(setIsBottomSheetOpen.mock.calls).toEqual([[false]])
  expect(sentEvents().at(-1)).toMatchObject({
    eventNameObject: EventNames[event],
    eventParameters: { memberId: 7, section: 'records' },
  })
})

test('nothing opens when nothing is picked', async () => {
  // A picker that is left without a choice rejects. The host must then remain the sole open route.
  jest.mocked(pickers.pickDocument).mockRejectedValue(new Error('The customer went back.'))
  await openSheet()
  await press(REPORT)
  await press('Upload PDF')
  expect(openRoutes()).toHaveLength(1)
})

// Unfolding the second row folds the first. The choice outlives closing the sheet, and pressing an
// unfolded row folds it, which leaves none.
test('one row at a time is unfolded, and is so when the sheet opens again', async () => {
  const open = await openSheet()
  const unfolded = () =>
    [REPORT, PRESCRIPTION].filter(
      name => screen.getByRole('button', { name }).props.accessibilityState.expanded,
    )
  await press(REPORT)
  await press(PRESCRIPTION)
  expect(unfolded()).toEqual([PRESCRIPTION])
  await press('Close')
  await open()
  expect(unfolded()).toEqual([PRESCRIPTION])
  await press(PRESCRIPTION)
  expect(unfolded()).toEqual([])
})

describe('the tutorial', () => {
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())

  const onCloseTutorial = jest.fn()
  const button = (isTutorialVisible: boolean) => (
    <QuickActionsButton
      onPress={jest.fn()}
      isTutorialVisible={isTutorialVisible}
      onCloseTutorial={onCloseTutorial}
    />
  )
  // The async callback lets `act` also wait for promises that the timers set off.
  const pass = (ms: number) => act(async () => void jest.advanceTimersByTime(ms))

  test('goes on every three seconds, and closes after the last step', async () => {
    await showScreen(button(true), { name: HOST })
    for (const title of [
      'Upload Any Lab Report',
      'Upload Prescription',
      'Log Self Test',
      'Write a Self Note',
    ]) {
      expect(screen.getByText(title)).toBeOnTheScreen()
      // Checks both sides of the limit: at 2,900 ms the step is still there, and 100 ms later the
      // next one is. After four steps, at 12,000 ms, the tutorial closes.
      await pass(2_900)
      expect(screen.getByText(title)).toBeOnTheScreen()
      expect(onCloseTutorial).not.toHaveBeenCalled()
      await pass(100)
    }
    expect(onCloseTutorial).toHaveBeenCalledTimes(1)
  })

  test('an arrow leads to another step, which has its full time', async () => {
    await showScreen(button(true), { name: HOST })
    // There is nothing before the first step, so this press must leave it in place.
    await press('Previous')
    expect(screen.getByText('Upload Any Lab Report')).toBeOnTheScreen()
    await pass(2_000)
    await press('Next')
    // 4,900 ms have passed since the start. The second step is still shown because its 3,000 ms
    // began with the press and not with the first step.
    await pass(2_900)
    expect(screen.getByText('Upload Prescription')).toBeOnTheScreen()
    await press('Previous')
    expect(screen.getByText('Upload Any Lab Report')).toBeOnTheScreen()
  })
})
