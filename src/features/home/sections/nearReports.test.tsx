/*
 * Runs createNearReports together with the real useIsNear, and checks which rows wake and which
 * section views are sent. Each row files its handle with the reports and shows its index only
 * while it is near, so the texts on the screen are the list of near rows. The tests call the
 * report methods inside act, then read the screen and the recorded analytics calls.
 */
import { act, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { createNearReports, type NearReports } from '@/features/home/sections/nearReports'
import type { SectionHandle } from '@/features/product-sections/frame/sectionProps'
import { useIsNear } from '@/features/product-sections/frame/useIsNear'
import { listenToServices, told, whenSent } from '@/testing/analyticsServices'
import { freshStore } from '@/testing/freshStore'

function Section({ reports, index, id }: { reports: NearReports; index: number; id: number }) {
  const isNear = useIsNear((handle: SectionHandle | null) => reports.fileHandle(id, handle), index)
  return isNear ? <Text>{index}</Text> : null
}

const Page = ({ reports, rows }: { reports: NearReports; rows: number[] }) =>
  rows.map(index => <Section key={index} reports={reports} index={index} id={index} />)

/**
 * Rows 0 to 15 leave just enough room below row 12 for its three neighbours.
 */
const ROWS = Array.from({ length: 16 }, (_, index) => index)

const nearRows = () => screen.queryAllByText(/\d/).map(({ props }) => props.children as number)

function openPage(rows = ROWS) {
  const reports = createNearReports('Tests')
  render(<Page reports={reports} rows={rows} />)
  const view = (...indexes: (number | null)[]) =>
    act(() =>
      reports.reportViewable({
        viewableItems: indexes.map(index => ({ index, item: { key: `Row${index}` } })),
      }),
    )
  return { reports, view }
}

/**
 * Events go to several services, so one is picked to count each view once.
 */
async function sectionViews() {
  await whenSent()
  return told
    .filter(([service, , name]) => service === 'mixpanel' && name === 'section_view')
    .map(call => call[3])
}

// The wait comes first, so that events still under way from the test before don't land in the new
// record.
beforeEach(async () => {
  await whenSent()
  freshStore()
  listenToServices()
})

test('three rows each way of the lowest row in view are near, anew at each report', async () => {
  const { reports, view } = openPage()
  expect(nearRows()).toEqual([])

  // The rows come out of order. The highest index, 7, counts, so 4 to 10 are near.
  view(5, 7, 6)
  expect(nearRows()).toEqual([4, 5, 6, 7, 8, 9, 10])
  view(12)
  expect(nearRows()).toEqual([9, 10, 11, 12, 13, 14, 15])
  expect(reports.viewedIndex.current()).toBe(12)

  // An empty report puts every row to sleep and sets the index back to 0, but sends no event, so
  // two section views remain.
  view()
  expect(nearRows()).toEqual([])
  expect(reports.viewedIndex.current()).toBe(0)
  expect(await sectionViews()).toMatchObject([{ section_name: 'Row7' }, { section_name: 'Row12' }])
})

test('a new layout wakes the top of a fresh page, but the rows in view of a scrolled one', async () => {
  const { reports, view } = openPage()
  const first = {
    id: 1,
    key: 'BrandPrimaryS',
    data: { title: 'Dengue', assetUrl: 'https://example.com/a.svg' },
  }
  act(() => reports.reportFirstView(first))
  expect(nearRows()).toEqual([0, 1, 2, 3])

  view(9)
  // Row 9 is remembered from the last report, so 6 to 12 wake instead of 0 to 3. The view of the
  // first section is sent again all the same.
  act(() => reports.reportFirstView(first))
  expect(nearRows()).toEqual([6, 7, 8, 9, 10, 11, 12])
  const firstView = {
    page_name: 'Tests',
    section_name: 'BrandPrimaryS',
    section_title: 'Dengue',
    asset_url: 'https://example.com/a.svg',
    is_info_card: true,
  }
  expect(await sectionViews()).toMatchObject([
    firstView,
    { section_name: 'Row9', is_info_card: false },
    firstView,
  ])
})

test('a section that is drawn after the report needs no further one', () => {
  const { reports, view } = openPage([0, 1])
  view(1)
  // Rows 4 and 5 file their handles only now and are told of row 1 at once. Row 4 is three away
  // and wakes, row 5 is four away and doesn't.
  screen.rerender(<Page reports={reports} rows={[0, 1, 4, 5]} />)
  expect(nearRows()).toEqual([0, 1, 4])
})
