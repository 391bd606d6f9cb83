import { render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { createNearReports } from '@/features/home/sections/nearReports'
import { SectionRow } from '@/features/home/sections/SectionRow'
import { freshStore } from '@/testing/freshStore'

jest.mock('@/features/home/sections/sectionComponents', () => ({
  SECTION_COMPONENTS: { Titled: ({ data }: { data: { data: { title: string } } }) => data.data.title },
}))

test('a section that throws takes no room, its gap included, until another layout gives it a new try', () => {
  // React logs errors that a boundary catches, which would clutter the output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  const store = freshStore()
  const reports = createNearReports('Home')
  // Each call builds a new section object, which changes the boundary's reset key.
  const row = (data?: { title: string }) => (
    <Provider store={store}>
      <SectionRow data={{ key: 'Titled', data }} index={0} loading={false} reports={reports} />
    </Provider>
  )
  // Without data, reading the title throws.
  render(row())
  expect(screen.toJSON()).toBeNull()
  screen.rerender(row({ title: 'Mended' }))
  // The gap is back along with the section.
  expect(screen.toJSON()).toMatchObject(['Mended', { type: 'View' }])
})
