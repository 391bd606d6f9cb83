/*
 * Checks the words of the details sheet for several collection numbers, that its button closes it,
 * and how a tag fills in its placeholder. The sheet is rendered with a real store of two patients
 * and an owner that keeps its visibility, so the tests cover the path from patient data to text.
 */
import { ThemeProvider } from '@react-navigation/native'
import { fireEventAsync, renderAsync, screen } from '@testing-library/react-native'
import { useRef, useState } from 'react'
import { Provider } from 'react-redux'
import { CollectionDetailBottomSheet } from '@/features/slots/collections/CollectionDetailBottomSheet'
import { CollectionTag } from '@/features/slots/collections/CollectionTag'
import { aPatient, bookingStore, FULL_BODY, THYROID, VITAMIN_D } from '@/testing/bookingStore'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { lightTheme } from '@/ui/theme'

/**
 * Asha takes part in sequences 1 and 3. The first has just the flag for the medic's visit. In the
 * second, 12 is the id of a test and of a package, so the expected text holds both "Thyroid" and
 * "Full body". The icon's name is unknown on purpose: the label must appear regardless.
 */
const ASHA = aPatient('1', {
  name: 'Asha',
  testIds: [VITAMIN_D.id, THYROID.id],
  checkupIds: [FULL_BODY.id],
  collectionDetails: [
    { sequence: 1, needs_drop: true },
    {
      sequence: 3,
      master_test_ids: [5, 12],
      master_package_ids: [12],
      pre_requisites: [{ icon: 'unheard of', label: 'Sit still' }],
    },
  ],
})
/**
 * Ravi has sequence 3 alone, so the first group counts one patient and the other two.
 */
const RAVI = aPatient('2', {
  name: 'Ravi',
  testIds: [THYROID.id],
  collectionDetails: [{ sequence: 3, master_test_ids: [12] }],
})

/**
 * Stands in for the screen: it holds the state and the ref, without which pressing "Got it"
 * couldn't remove the sheet.
 */
function Owner({ collectionNumber }: { collectionNumber: number }) {
  const [isShown, setShow] = useState(true)
  const ref = useRef<SheetMethods>(null)
  return (
    <CollectionDetailBottomSheet
      showCollectionDetails={isShown}
      setShow={setShow}
      collectionBottomSheetRef={ref}
      collectionNumber={collectionNumber}
      type={collectionNumber ? 'collection' : 'why'}
      collectionReason="A can comes first."
    />
  )
}

/**
 * Both patients are in the store for each case; only the requested number differs.
 */
const openSheet = (collectionNumber: number) =>
  renderAsync(
    <Provider store={bookingStore(ASHA, RAVI)}>
      <ThemeProvider value={lightTheme}>
        <Owner collectionNumber={collectionNumber} />
      </ThemeProvider>
    </Provider>,
  )

/**
 * The text of neighbouring elements is joined without spaces, hence "collectedAsha".
 */
const DROP =
  'Samples for 1 patient will be collectedAshaVisit:Medic will provide necessary apparatus/substance for the collection.'
const SAMPLES =
  'Samples for 2 patients will be collectedAshaSit stillTest/Checkup:• Vitamin D• Thyroid• Full bodyRaviTest/Checkup:• Thyroid'

// The sheet library has to be loaded before the first sheet is rendered.
beforeAll(loadSheets)

// Nobody belongs to 2 or 4, so just the heading is expected, without a count. The whole text is
// compared, so an extra sentence would fail the case.
test.each([
  [0, `Why multiple collections?A can comes first.1st Collection${DROP}2nd Collection${SAMPLES}`],
  [2, '2nd Collection'],
  [3, `3rd Collection${SAMPLES}`],
  [4, '4th Collection'],
])('the sheet for collection %d names people and samples until it is closed', async (number, text) => {
  await openSheet(number)
  expect(screen.getByTestId('CollectionDetailBottomSheet')).toHaveTextContent(`${text}Got it`)
  await fireEventAsync.press(screen.getByText('Got it'))
  expect(screen.queryByText('Got it')).toBeNull()
})

// "{0} and {12}." splits into "", " and " and "."; the value goes after the first piece, and the
// second placeholder vanishes. "$&" must come out unchanged, which a plain string replacement
// wouldn't ensure. "{x}" has no digits and therefore stays.
test.each([
  ['Fast for {0} before', '8 hours', 'Fast for 8 hours before'],
  ['{0} and {12}.', '$&', '$& and .'],
  ['Fast for ', '8 hours', 'Fast for 8 hours'],
  ['Fast {0}{x}', undefined, 'Fast {x}'],
])('the tag "%s" with the value %s', async (message, variable, text) => {
  await renderAsync(<CollectionTag message={message} variable={variable} />)
  expect(screen.getByText(text)).toBeVisible()
})
