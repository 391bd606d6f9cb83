/*
 * Draws the tests' and the checkups' pages with one component, which differ in their config hook,
 * search animation and one list option. The config supplies the hero for the header and the
 * sections for the list. A single list object goes to the header and to the list, and its reports
 * go to each row, which ties the three together. The city picker stands beside them, opened by a
 * header action through local state.
 */
import { useRoute } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { usePageVisit } from '@/analytics/usePageVisit'
import {
  useCheckupsCategoryPageConfig,
  useTestsCategoryPageConfig,
} from '@/core/config/useCategoryPageConfig'
import type { ChosenPageConfig } from '@/core/config/usePageConfig'
import { CartBarAndSheet } from '@/features/cart/CartBarAndSheet'
import { CityPicker } from '@/features/home/CityPicker'
import { getFlatlistTopPadding } from '@/features/home/header/headerVariants'
import { PageHeader } from '@/features/home/header/PageHeader'
import type { SearchBarProps } from '@/features/home/header/SearchBar'
import { useHeaderActions } from '@/features/home/header/useHeaderActions'
import { usePromotion } from '@/features/home/header/usePromotion'
import { PageList } from '@/features/home/sections/PageList'
import { SectionRow } from '@/features/home/sections/SectionRow'
import { usePageList } from '@/features/home/sections/usePageList'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'

/**
 * The hook is called here, not chosen inside the shared component, so each page calls the same
 * hooks on every render. Only this page sets the key option, which is passed on to usePageList.
 */
export const TestsCategoryPage = () => (
  <CategoryPage config={useTestsCategoryPageConfig()} animation="SearchForTests" firstViewNeedsKey />
)

export const CheckupsCategoryPage = () => (
  <CategoryPage config={useCheckupsCategoryPageConfig()} animation="SearchForCheckups" />
)

/**
 * The animation's type is taken from the search bar, so a page can name only animations that the
 * bar accepts.
 */
type CategoryPageProps = Pick<SearchBarProps, 'animation'> & {
  config: ChosenPageConfig
  firstViewNeedsKey?: boolean
}

/** The tests' or checkups' page, as a tab or a screen. */
function CategoryPage({ config, animation, firstViewNeedsKey }: CategoryPageProps) {
  const { homePageConfig: layout, isLoading, userCity } = config
  // The hero may be absent. The title and subtitle are then undefined, while the rest of the page
  // is still drawn.
  const hero = layout.HeroSection?.data
  const [isPickingCity, setPickingCity] = useState(false)
  const actions = useHeaderActions(hero?.navigation, () => setPickingCity(true))
  const promotion = usePromotion(hero)
  const statusBar = useEdgeInset('top')
  // The name comes from the route, not from the component, since two pages share this code.
  usePageVisit(useRoute().name)
  const list = usePageList(layout.sections, firstViewNeedsKey)

  // The list's top space is the status bar's inset plus the header's padding. The arguments false
  // and true go with a header that has a title but no personalization, and the third follows the
  // promotion. A change to the header's props needs the matching change there, or the first row
  // and the header no longer line up.
  return (
    <View style={styles.page}>
      <PageHeader
        {...actions}
        {...promotion}
        list={list}
        withTitle
        title={hero?.title}
        subText={hero?.subTitle}
        isProfileIconVisible={false}
        loading={isLoading}
        animation={animation}
      />
      <PageList
        list={list}
        rows={layout.sections}
        windowSize={3}
        topSpace={statusBar + getFlatlistTopPadding(false, true, Boolean(promotion))}
        renderItem={({ item, index }) => (
          <SectionRow
            data={item}
            index={index}
            loading={isLoading}
            cityCode={userCity}
            reports={list.reports}
          />
        )}
      />
      <CartBarAndSheet />
      <CityPicker visible={isPickingCity} onClose={() => setPickingCity(false)} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white } })
