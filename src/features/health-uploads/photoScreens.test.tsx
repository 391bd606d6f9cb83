/*
 * Runs the camera and the preview in a real stack with the router of the app, and judges them
 * mostly by the screens that are open afterwards and the parameters of the top one. `open` starts
 * a screen above a host, `press` works its buttons, and `stack` reads the outcome. The camera, the
 * permissions and the photo editor answer with fixed values that are set anew before each test.
 * Photos are plain strings, and an edit adds to the string, so a result such as "b+270+90 cropped"
 * tells its own history.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen, waitFor } from '@testing-library/react-native'
import { Alert } from 'react-native'
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils'
import { Carousel } from 'react-native-reanimated-carousel'
import { Camera, getDefaultCameraDevice, usePhotoOutput } from 'react-native-vision-camera'
// eslint-disable-next-line import/no-restricted-paths -- the screens rely on the root stack's way of navigating
import { returnToOpenScreens } from '@/app/routes/returnToOpenScreens'
import { navigationRef } from '@/core/navigation/navigationRef'
import type { RouteParams } from '@/core/navigation/routes'
import { CameraScreen } from '@/features/health-uploads/camera/CameraScreen'
import type { CameraParams, PreviewParams } from '@/features/health-uploads/photoRouteParams'
import { ImagePreviewScreen } from '@/features/health-uploads/preview/ImagePreviewScreen'
import { appState } from '@/platform/device/appState'
import { photoEditor } from '@/platform/device/files/photoEditor'
import { permissions } from '@/platform/device/permissions'
import { system } from '@/platform/device/system'
import { slowStore } from '@/platform/storage/slowStore'

/**
 * Lies below the tested screen, so that going back has a target. `stack` leaves it out, which is
 * why an empty list of names means that the customer has left.
 */
const HOST = 'HealthProfilePage'
const CAMERA = 'HealthProfileCameraScreen'
const PREVIEW = 'HealthProfileCameraPreviewScreen'
const NOTE = 'HealthProfileSelfNoteScreen'
const FORM = 'HealthProfilePrescriptionUploadScreen'
const REPORT = 'HealthProfileReportUploadScreen'

const customer = { id: 7, name: 'Asha' } as CameraParams['customer']
const formData = { notes: 'Twice a day' }
/**
 * Spread into both the given and the expected parameters, to show that these four pass through
 * unchanged.
 */
const forPrescription = { prescription: true, customer, formData, from: 'form' }
/**
 * Has to equal the tag with which `CameraScreen` compares `from`. Otherwise the cases about
 * ordering would show the thumbnail and "Save".
 */
const from = 'assisted-purchase'
const images = ['a', 'b', 'c']
/**
 * The capture answers with "/shot.jpg", and on Android the camera view puts the scheme in front.
 * On iOS the bare path is expected.
 */
const SHOT = 'file:///shot.jpg'

// eslint-disable-next-line react-hooks/rules-of-hooks -- the stand-in is no hook
const capture = jest.mocked(usePhotoOutput().capturePhotoToFile)

beforeEach(() => {
  // Set before each test, so one that switches to "ios" doesn't affect the next.
  jest.replaceProperty(system, 'os', 'android')
  // The reset also drops answers that an earlier test queued but never used.
  capture.mockReset().mockResolvedValue({ filePath: '/shot.jpg' })
  jest.spyOn(permissions, 'check').mockResolvedValue('granted')
  // The calls are cleared because a test counts them. "blocked" means that asking never helps by
  // itself: access has to come from `check`.
  jest.spyOn(permissions, 'request').mockClear().mockResolvedValue('blocked')
  jest.spyOn(photoEditor, 'rotate').mockImplementation(async (photo, degrees) => `${photo}+${degrees}`)
  // A square photo, from which the expected crop can be worked out by hand.
  jest.spyOn(photoEditor, 'measure').mockResolvedValue({ width: 3000, height: 3000 })
  jest.spyOn(photoEditor, 'crop').mockImplementation(async photo => `${photo} cropped`)
  jest.spyOn(Alert, 'alert').mockClear()
})

const Stack = createNativeStackNavigator<RouteParams>()
/**
 * Stands for the screens whose own content doesn't matter here. Their names and parameters are
 * enough.
 */
const Elsewhere = () => null

async function open(name: typeof CAMERA | typeof PREVIEW, params?: CameraParams | PreviewParams) {
  await renderAsync(
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: HOST }, { name, params }] }}>
      <Stack.Navigator UNSTABLE_router={returnToOpenScreens} screenOptions={{ headerShown: false }}>
        <Stack.Screen name={CAMERA} component={CameraScreen} />
        <Stack.Screen name={PREVIEW} component={ImagePreviewScreen} />
        {([HOST, NOTE, FORM, REPORT] as const).map(name => (
          <Stack.Screen key={name} name={name} component={Elsewhere} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  )
}

/**
 * Gives null for a missing button instead of throwing, so absence can be tested too.
 */
const button = (name: string) => screen.queryByRole('button', { name })
/**
 * Waits for the button, since the camera shows its controls only after the device and the
 * permission have answered.
 */
const press = async (name: string) => fireEventAsync.press(await screen.findByRole('button', { name }))
/** The names of the screens above the first one, and the parameters of the top one. */
const stack = () => ({
  names: navigationRef
    .getRootState()!
    .routes.slice(1)
    .map(({ name }) => name),
  params: navigationRef.getCurrentRoute()?.params,
})

/**
 * A promise that the test ends by hand, to look at the screen while work is still running. The
 * executor runs at once, so `resolve` is set before `end` can be called. `act` lets the updates
 * that follow finish first.
 */
function later<Value>() {
  let resolve!: (value: Value) => void
  const promise = new Promise<Value>(given => (resolve = given))
  return { promise, end: (value: Value) => act(async () => resolve(value)) }
}

describe('the camera', () => {
  const note = { customer, data: { title: 'Rash' }, edit: true, notesData: { id: 3 } }

  // Each row holds a name, the given parameters, the button, the open screens and the exact
  // parameters of the top one. PREVIEW alone means that it replaced the camera; CAMERA before it
  // means that it was opened above. The retake uses index 0, which a careless test for truth would
  // skip, and a retake with index null is treated as a further shot, so three photos become four
  // and the index is 3.
  test.each<[string, CameraParams | undefined, string, string[], object]>([
    ['a first shot', undefined, 'Take photo', [PREVIEW], { images: [SHOT], index: 0 }],
    [
      'a further shot',
      { images, ...forPrescription },
      'Take photo',
      [PREVIEW],
      { images: [...images, SHOT], index: 3, ...forPrescription },
    ],
    [
      'a retake',
      { images, mode: 'retake', index: 0, ...forPrescription },
      'Take photo',
      [CAMERA, PREVIEW],
      { images: [SHOT, 'b', 'c'], index: 0, ...forPrescription },
    ],
    [
      'a retake of no photo',
      { images, mode: 'retake', index: null },
      'Take photo',
      [PREVIEW],
      { images: [...images, SHOT], index: 3 },
    ],
    [
      'a shot for a note',
      { images, selfNotes: true, mode: 'retake', index: 0, ...note },
      'Take photo',
      [CAMERA, NOTE],
      { images: [...images, SHOT], ...note },
    ],
    [
      'the thumbnail',
      { images, ...forPrescription },
      'Photos so far',
      [CAMERA, PREVIEW],
      { images, index: 2, prescription: true, customer, formData },
    ],
    [
      'the thumbnail during a retake',
      { images, mode: 'retake', index: 0 },
      'Photos so far',
      [CAMERA, PREVIEW],
      { images, index: 0 },
    ],
    [
      'saving a prescription',
      { images, ...forPrescription },
      'Save',
      [CAMERA, FORM],
      { images, customer, formData, from: 'form' },
    ],
    ['saving a report', { images, customer, formData }, 'Save', [CAMERA, REPORT], { images, customer }],
  ])('the next screen and its parameters after %s', async (_name, given, pressed, names, params) => {
    await open(CAMERA, given)
    await press(pressed)
    // `toEqual` ignores keys that are undefined, so parameters that were merely passed on empty
    // needn't be listed. A key too many that has a value still fails.
    expect(stack()).toEqual({ names, params })
  })

  // The first case has no last photo to show. The other two have photos, but their purpose hides
  // them.
  test.each<[string, CameraParams]>([
    ['without photos', { customer }],
    ['for a note', { images, selfNotes: true }],
    ['for help with ordering', { images, from }],
  ])('the shutter stands alone %s', async (_name, params) => {
    await open(CAMERA, params)
    expect(button('Take photo')).toBeOnTheScreen()
    expect([button('Photos so far'), button('Save')]).toEqual([null, null])
  })

  test('after a shot that fails the next is taken, with the flash as it is then', async () => {
    // Fails once. The second shot gets the normal answer from `beforeEach`.
    capture.mockRejectedValueOnce(new Error('busy'))
    await open(CAMERA)
    await press('Take photo')
    expect(stack().names).toEqual([CAMERA])

    // Finding the switch by `checked: false` also proves that the flash starts off.
    await fireEventAsync.press(screen.getByRole('switch', { name: 'Flash', checked: false }))
    await press('Take photo')
    expect(capture.mock.calls.map(([{ flashMode }]) => flashMode)).toEqual(['off', 'on'])
    expect(stack().names).toEqual([PREVIEW])
  })

  test('a second tap takes no second photo, and a shot that ends after the customer left opens nothing', async () => {
    const shot = later<{ filePath: string }>()
    capture.mockReturnValue(shot.promise)
    await open(CAMERA, { selfNotes: true })
    await press('Take photo')
    // The shutter isn't disabled during a shot, so this tap does reach `shoot` and has to be held
    // off there.
    await press('Take photo')
    expect(capture).toHaveBeenCalledTimes(1)

    // Leaves while the shot is still open. When it ends, a screen above the host would show up in
    // the names.
    await press('Cancel')
    await shot.end({ filePath: '/late.jpg' })
    expect(stack().names).toEqual([])
  })

  test('an iPhone takes no shot before its camera runs, nor while that is interrupted', async () => {
    jest.replaceProperty(system, 'os', 'ios')
    const view = jest.mocked(Camera as unknown as (props: object) => null)
    // For the length of the second function the camera draws nothing and reports nothing by
    // itself. The test calls its handlers and so decides when it starts and stops.
    await view.withImplementation(
      () => null,
      async () => {
        await open(CAMERA)
        await press('Take photo')
        const { props } = screen.UNSAFE_getByType(Camera)
        props.onStarted()
        props.onInterruptionStarted()
        await press('Take photo')
        // Covers both presses so far, the one before the start and the one during the
        // interruption.
        expect(capture).not.toHaveBeenCalled()

        props.onInterruptionEnded()
        await press('Take photo')
        expect(stack().params).toMatchObject({ images: ['/shot.jpg'] })
      },
    )
  })

  test('a missing camera is told before a missing permission', async () => {
    // The device is missing and the permission is blocked at the same time, so the order of the
    // checks in `useCameraAccess` decides which text appears.
    jest.mocked(getDefaultCameraDevice).mockResolvedValueOnce(undefined)
    jest.mocked(permissions.check).mockResolvedValue('blocked')
    await open(CAMERA)
    expect(screen.getByText('No Camera Found')).toBeOnTheScreen()
    await press('Go Back')
    expect(stack().names).toEqual([])
  })

  test('the permission is asked for once, and noticed when it was given in the settings', async () => {
    const watch = jest.spyOn(appState, 'onChange')
    // Calls the listener that the screen registered last, as if the app had come back to the
    // front. It is looked up at the time of the call, after `open` has registered it.
    const comeBack = () => act(async () => watch.mock.lastCall![0]('active'))
    jest.mocked(permissions.check).mockResolvedValue('denied')
    await open(CAMERA)
    // On Android the system's question itself sends the app to the background.
    await comeBack()
    expect(screen.getByText('Please grant camera permission from settings')).toBeOnTheScreen()
    // Coming back only checks the permission. Asking there as well would bring up the question
    // again after each answer.
    expect(permissions.request).toHaveBeenCalledTimes(1)

    jest.mocked(permissions.check).mockResolvedValue('granted')
    await comeBack()
    expect(button('Take photo')).toBeOnTheScreen()
  })
})

describe('the preview', () => {
  // No real layout happens in the test, so the crop area gets its size by hand before a crop can
  // be worked out.
  async function crop() {
    await press('Crop')
    const layout = { width: 248, height: 600 }
    await fireEventAsync(screen.getByTestId('crop-area'), 'layout', { nativeEvent: { layout } })
  }

  test('edits change the photo on show, and all go on to the report', async () => {
    await open(PREVIEW, { images, index: 1, customer })
    await press('Rotate left')
    await press('Rotate right')
    await crop()
    await press('Done')
    // A left turn is asked for as 270 degrees and a right turn as 90, each on the result of the
    // one before. The crop is 2000 wide in a photo of 3000, and the 1000 left over are split
    // evenly, so x is 500.
    expect(photoEditor.crop).toHaveBeenCalledWith(
      'b+270+90',
      { x: 500, y: 0, width: 2000, height: 3000 },
      { width: 2000, height: 3000, quality: 0.8 },
    )
    await press('Save')
    expect(stack()).toEqual({
      names: [PREVIEW, REPORT],
      params: { images: ['a', 'b+270+90 cropped', 'c'], customer },
    })
  })

  test('typed texts and edited photos survive "Retake" and "Add more"', async () => {
    await open(PREVIEW, { images, index: 1, ...forPrescription })
    await press('Retake')
    await press('Take photo')
    // The older preview is still open below the camera, so the router goes back to it instead of
    // adding a second one.
    expect(stack().names).toEqual([PREVIEW])
    await press('Rotate right')
    await press('Add more')
    await press('Take photo')
    await press('Save')
    // The retake took the place of "b" and was then turned, while the photo from "Add more" stands
    // at the end.
    expect(stack()).toEqual({
      names: [PREVIEW, FORM],
      params: { images: ['a', `${SHOT}+90`, 'c', SHOT], customer, formData },
    })
  })

  test('nothing leaves while a photo is being turned', async () => {
    const turn = later<string>()
    jest.mocked(photoEditor.rotate).mockReturnValue(turn.promise)
    await open(PREVIEW, { images })
    await press('Rotate right')
    // Each of these would carry on with the photo as it was before the turn.
    for (const name of ['Save', 'Retake', 'Add more', 'Crop']) expect(button(name)).toBeDisabled()
    await turn.end('turned')
    await press('Save')
    // Without an index the first photo is on show, so the turned one replaces "a".
    expect(stack().params).toEqual({ images: ['turned', 'b', 'c'] })
  })

  test('a failed turn is told, a failed or cancelled crop is not, and the photo stays', async () => {
    const cut = later<string>()
    jest.mocked(photoEditor.rotate).mockRejectedValue(new Error('full'))
    // The first crop fails, and the second stays open until the test ends it.
    jest.mocked(photoEditor.crop).mockRejectedValueOnce(new Error('full')).mockReturnValueOnce(cut.promise)
    await open(PREVIEW, { images })
    await press('Rotate left')
    await crop()
    await press('Done')
    await crop()
    await press('Done')
    await press('Cancel')
    // The crop was cancelled before this result arrives, so it must not replace the photo.
    await cut.end('too late')
    await press('Save')
    // Compares the whole list of alerts, which also proves that the failed crop raised none.
    expect(jest.mocked(Alert.alert).mock.calls).toEqual([['Error', 'Failed to rotate the image.']])
    expect(stack().params).toEqual({ images })
  })

  test('the marks and the tools follow the pages before these rest', async () => {
    await open(PREVIEW, { images })
    const { progress } = screen.UNSAFE_getByType(Carousel).props
    // Between two pages, nearer to page 1. The expected widths fit a mark of 8 that grows by up to
    // 28 as its page comes near: a quarter of a page away gives 29, three quarters give 15, and
    // more than one page leaves 8.
    await act(async () => progress.set(0.75))
    const marker = (page: number) => screen.getByTestId(`marker-${page}`, { includeHiddenElements: true })
    await waitFor(() => expect(marker(1)).toHaveAnimatedStyle({ width: 29, marginHorizontal: 7 }))
    expect(marker(0)).toHaveAnimatedStyle({ width: 15, opacity: 0.4 })
    expect(marker(2)).toHaveAnimatedStyle({ width: 8, height: 8, opacity: 0.2 })
    // The tools already act on page 1, although the carousel hasn't come to rest there.
    await press('Retake')
    expect(stack().params).toMatchObject({ mode: 'retake', index: 1 })
  })

  test('a page that is dragged past the middle goes on, although the finger rested before it let go', async () => {
    await open(PREVIEW, { images, index: 1 })
    const { progress, itemSize } = screen.UNSAFE_getByType(Carousel).props
    // Past the middle of the page but without speed, so the distance alone has to decide. The same
    // point is sent twice, as from a finger that rests.
    const far = { translationX: -0.7 * itemSize, velocityX: 0 }
    await act(async () => fireGestureHandler(getByGestureTestId('rnrc-gesture-handler'), [{}, {}, far, far]))
    await waitFor(() => expect(progress.get()).toBe(2), { timeout: 4_000 })
  })

  // The same address is stored as it is on Android, but without its scheme and with real spaces on
  // iOS.
  test.each([
    ['android', 'file:///my%20photos/b.jpg'],
    ['ios', '/my photos/b.jpg'],
  ] as const)('for help with ordering %s leaves the photo on show, and goes back', async (os, uri) => {
    jest.replaceProperty(system, 'os', os)
    await open(PREVIEW, { images: ['a', 'file:///my%20photos/b.jpg'], index: 1, from })
    expect([button('Save'), button('Add more')]).toEqual([null, null])
    await press('Upload')
    // The photo is handed over through the store and not through parameters, because the screen
    // that goes on with it is reached by going back.
    expect(JSON.parse((await slowStore.getText('TEMP_PRESCRIPTION_UPLOAD'))!)).toEqual({
      uri,
      type: 'image/jpeg',
      name: expect.stringMatching(/^prescription-\d{13}\.jpg$/),
    })
    expect(stack().names).toEqual([])
  })
})
