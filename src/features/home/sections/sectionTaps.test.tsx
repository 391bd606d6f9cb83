import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, fireEventAsync, renderAsync, screen, waitFor } from '@testing-library/react-native'
import { createRef, useImperativeHandle, useState, type ComponentType, type ReactElement } from 'react'
import { Provider } from 'react-redux'
import { EventBroadcaster } from '@/analytics/EventBroadcaster'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { navigationRef } from '@/core/navigation/navigationRef'
import { redirectToWhatsapp } from '@/core/supportChat'
import { BrandPrimaryS } from '@/features/home/sections/banners/BrandPrimary'
import { CustomImageBannerSection } from '@/features/home/sections/banners/CustomImageBannerSection'
import { CategorySection } from '@/features/home/sections/category/CategorySection'
import { IconGridSection } from '@/features/home/sections/icon-grid/IconGridSection'
import type { SectionHandle, SectionProps } from '@/features/product-sections/frame/sectionProps'
import { freshStore } from '@/testing/freshStore'
import { pretendServer } from '@/testing/pretendedServer'

jest.mock('@/analytics/EventBroadcaster')
jest.mock('@/core/supportChat')
jest.mock('@/ui/pager/Pager', () => ({ Pager: ({ slides }: { slides: ReactElement[] }) => slides }))

const Stack = createNativeStackNavigator()
const Nothing = () => null

async function show(Section: ComponentType<SectionProps>, data: SectionConfig['data'], loading = false) {
  jest.clearAllMocks()
  const ref = createRef<SectionHandle>()
  const city = createRef<(code: string) => void>()
  function Page() {
    const [cityCode, setCityCode] = useState<string>()
    useImperativeHandle(city, () => setCityCode)
    return <Section {...{ ref, loading, cityCode }} data={{ key: 'Key', data }} index={9} userName="Meera" />
  }
  await renderAsync(
    <Provider store={freshStore()}>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          <Stack.Screen name="Tests" component={Page} />
          {['Search', 'FilterPage', 'Checkups'].map(name => (
            <Stack.Screen key={name} name={name} component={Nothing} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return {
    viewRow: (index: number) => act(async () => ref.current?.setRecentViewItem({ index })),
    moveTo: (code: string) => act(async () => city.current?.(code)),
  }
}

const buttons = () => screen.queryAllByRole('button')
const events = () => jest.mocked(EventBroadcaster).mock.calls.map(([event]) => event.eventParameters)
const opened = () => navigationRef.getCurrentRoute()

test.each([undefined, '', 'whatsapp', 'constructor'])(
  'a banner to the route %j opens nothing',
  async route => {
    const complaints = jest.spyOn(console, 'error')
    await show(BrandPrimaryS, { navigation: { route } })
    await fireEventAsync.press(screen.getByRole('button'))
    expect(events()).toMatchObject([{ pageName: 'Tests', index: 9, isInfoCard: true }])
    expect(opened()?.name).toBe('Tests')
    expect(complaints).not.toHaveBeenCalled()
  },
)

test('a slide reports its own place, and opens the chat or a screen with its parameters', async () => {
  const params = { activeTab: 'test', nested: { kept: 1 } }
  const banners = [
    { navigation: { route: 'WhatsApp' } },
    { image: 'b.png', navigation: { route: 'Search', params } },
  ]
  await show(CustomImageBannerSection, { banners })
  for (const slide of buttons()) await fireEventAsync.press(slide)
  expect(redirectToWhatsapp).toHaveBeenCalledWith('Hi, this is Meera')
  expect(events()).toMatchObject([{ index: 0 }, { index: 1, assetUrl: 'b.png' }])
  expect(opened()).toMatchObject({ name: 'Search', params })
})

test('a category card keeps the tab bar, and one that lacks a text is not there', async () => {
  const card = {
    type: 'green',
    title: 'Book',
    navigation: { route: 'Checkups', params: { bottomTabHidden: true } },
  }
  await show(CategorySection, { widgets: [card, { ...card, subText: 'Checkups' }] })
  await fireEventAsync.press(screen.getByRole('button'))
  expect(events()).toEqual([{ widgetTitle: 'Book Checkups', pageName: 'Tests' }])
  expect(opened()).toMatchObject({ name: 'Checkups', params: { bottomTabHidden: false } })
})

describe('the grid of tags', () => {
  const tags = [1, 2, 3, 4].map(id => ({ id, name: `Tag ${id}`, banner_url: `${id}.png` }))

  test('asks once it is near, keeps its tiles afterwards, and has no dead ones', async () => {
    const sent = pretendServer(() => [200, { tags }])
    const { viewRow } = await show(IconGridSection, { tagGroup: 2 })
    await viewRow(5)
    expect(sent).toEqual([])
    await viewRow(6)
    await screen.findByLabelText('Tag 4')
    await viewRow(13)
    expect(buttons()).toHaveLength(4)
    expect(sent.map(({ address }) => address.split('?')[1])).toEqual([
      'tag_group_id=2&city_code=BLR&limit=6&offset=0',
    ])

    await fireEventAsync.press(screen.getByLabelText('Tag 4'))
    expect(opened()).toMatchObject({
      name: 'FilterPage',
      params: { data: null, tagId: 4, bannerUrl: '4.png' },
    })
  })

  test("does not bring back the last city's tiles when the new city's were refused", async () => {
    pretendServer(() => [200, { tags }])
    const { viewRow, moveTo } = await show(IconGridSection, { tagGroup: 2 })
    await viewRow(9)
    await screen.findByLabelText('Tag 4')
    pretendServer(() => [500, {}])
    await moveTo('MUM')
    await waitFor(() => expect(buttons()).toHaveLength(0))
    await viewRow(13)
    expect(buttons()).toHaveLength(0)
  })

  test('takes no tap while the page loads', async () => {
    pretendServer(() => [200, { tags }])
    await (await show(IconGridSection, { title: 'Organs', tagGroup: 2 }, true)).viewRow(9)
    expect(screen.getByText('Organs')).toBeTruthy()
    expect(buttons()).toEqual([])
  })
})
