/*
 * Checks which parts the list shows for different props, and that the banner waits for a request
 * to end. `listWith` supplies the defaults, `show` puts the list on a screen, and `seen` reduces
 * that screen to a few names that a test can compare.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef, type ComponentProps } from 'react'
import { View } from 'react-native'
import { sampleSnapshotData } from '@/features/health-profile/member-page/snapshot/sample/sampleSnapshotData'
import { serializeData } from '@/features/health-profile/member-page/snapshot/serializeData'
import { SnapshotFlashList } from '@/features/health-profile/member-page/snapshot/SnapshotFlashList'
import { pretendServer, type Answer } from '@/testing/pretendedServer'
import { openRoutes, showScreen } from '@/testing/showScreen'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

beforeAll(loadSheets)

/**
 * Built once and shared by the cases. `slice` copies, so the case with three sections leaves it
 * whole.
 */
const all = serializeData(sampleSnapshotData)
const tara = { id: 2003, name: 'Tara Nair' }

type ListProps = ComponentProps<typeof SnapshotFlashList>

/**
 * The defaults describe a member without values who is not searching. The given props are spread
 * last, so a case names just what differs. The outer view gives the list a definite height to
 * fill.
 */
const listWith = (props: Partial<ListProps>) => (
  <View style={{ height: 700 }}>
    <SnapshotFlashList
      sections={[]}
      snapshotLoading={false}
      selectedTab="snapshot"
      searchQuery=""
      isVisualizing={false}
      showVisualize={false}
      customerRelationId={tara.id}
      customer={tara}
      listRef={createRef()}
      innvestigationCardRef={createRef()}
      setSelectedCard={jest.fn()}
      setIsScrollButtonVisible={jest.fn()}
      setProfileBottomSheetVisible={jest.fn()}
      {...props}
    />
  </View>
)

/**
 * `leadsTo` names the screens that a press on the banner can open.
 */
const show = (props: Partial<ListProps>) =>
  showScreen(listWith(props), {
    name: 'HealthProfilePage',
    leadsTo: ['Search', 'HealthProfileEditMemberScreen'],
  })

/** The names of those that are on screen. */
const seen = () =>
  Object.entries({
    banner: screen.queryByRole('button', { name: 'Order now' }),
    notice: screen.queryByText('No results found!'),
    tabs: screen.queryByRole('tab', { name: 'BOOKMARKS' }),
    PROFILES: screen.queryByText('PROFILES'),
  }).flatMap(([name, part]) => (part ? name : []))

// Each case has its name, its props and the names expected from `seen`. `toEqual` also compares
// the order, so they must stand as in `seen`: banner, notice, tabs, PROFILES. Three sections show
// no PROFILES, because the bar asks for more than three.
test.each<[string, Partial<ListProps>, string[]]>([
  ['a member without values', {}, ['banner']],
  ['values', { sections: all }, ['tabs', 'PROFILES']],
  ['three sections', { sections: all.slice(0, 3) }, ['tabs']],
  ['values that are loading', { sections: all, snapshotLoading: true }, []],
  ['a search without matches', { searchQuery: 'xyz' }, ['notice']],
  ['an empty sample', { isVisualizing: true }, []],
  ['the other tab', { sections: all, selectedTab: 'records' }, []],
])('%s', async (_what, props, expected) => {
  pretendServer(() => [200, {}])
  await show(props)
  expect(seen()).toEqual(expected)
})

test('the banner waits for the member’s account, and leads to the search', async () => {
  // Does nothing until a request replaces it with the function that resolves its promise. The
  // check for one sent request makes sure that this has happened.
  let answer = (_: Answer) => {}
  const sent = pretendServer(() => new Promise<Answer>(resolve => (answer = resolve)))
  await show({})
  expect(seen()).toEqual([])
  // Even a failed answer ends the waiting: the banner then appears, in its "Order now" form.
  await act(async () => answer([500]))
  expect(sent).toHaveLength(1)
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Order now' })))
  expect(openRoutes()?.at(-1)?.name).toBe('Search')
})
