/*
 * Joins the page config, the store and the header hooks into Home. One flag, hasFixedRows, decides
 * what stands above the list, which rows lead it, how much space it leaves at the top and which
 * row sticks, so these must change together. Rows are drawn by index: the fixed ones come first,
 * then the config's sections. The city picker and the review question stand outside the list.
 */
import { useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View, type ListRenderItemInfo } from 'react-native'
import type { SectionConfig } from '@/core/config/documents/pages/sectionConfig'
import { useHomePageConfig } from '@/core/config/useHomePageConfig'
import { useAppSelector } from '@/core/store/state'
import { useAssistedPurchaseConfig } from '@/features/assisted-purchase/useAssistedPurchaseConfig'
import { CartBarAndSheet } from '@/features/cart/CartBarAndSheet'
import { CityPicker } from '@/features/home/CityPicker'
import { FixedRow, HOME_HEADER_ROWS, STICKY_ROWS, StatusBarStrip } from '@/features/home/fixed-rows/FixedRow'
import { getFlatlistTopPadding } from '@/features/home/header/headerVariants'
import { PageHeader } from '@/features/home/header/PageHeader'
import { useHeaderActions } from '@/features/home/header/useHeaderActions'
import { usePromotion } from '@/features/home/header/usePromotion'
import { isDrawnOnHome } from '@/features/home/isDrawnOnHome'
import { selectIsReviewWanted } from '@/features/home/review/reviewRules'
import { PageList } from '@/features/home/sections/PageList'
import { SectionRow } from '@/features/home/sections/SectionRow'
import { usePageList } from '@/features/home/sections/usePageList'
import { useHomeEvents } from '@/features/home/useHomeEvents'
import { useHomeRefresh } from '@/features/home/useHomeRefresh'
import { backButton } from '@/platform/device/input/backButton'
import { Colors } from '@/ui/kit/colors'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { useEdgeInset } from '@/ui/SafeArea'
import { useNetworkError } from '@/ui/sheets/error/useNetworkError'

/**
 * The import sits inside a function, so the review's code needn't be loaded together with Home.
 */
const AppReview = lazyComponent(async () => (await import('@/features/home/review/AppReview')).AppReview)

type HomePageProps = {
  /** The back button leaves the app. */
  clearStack?: boolean
  phcUrl?: string
}

/** With help to order switched on, the list starts with fixed rows; otherwise a collapsing header lies over it. */
export function HomePage({ clearStack = false }: HomePageProps) {
  const { homePageConfig: layout, isLoading, userCity, userType } = useHomePageConfig()
  // A missing setting counts as off, so Home then has the collapsing header.
  const hasFixedRows = useAssistedPurchaseConfig().isAssistedPurchaseEnabled === true
  const firstName = useAppSelector(state => state.user.first_name)
  const hasActiveOrders = useAppSelector(state => state.user.activeOrders.length > 0)
  const isReviewWanted = useAppSelector(selectIsReviewWanted)
  // Any other type, a missing one included, gets the header without title and personalization.
  const isOldCustomer = userType === 'oldUser'
  const hero = layout.HeroSection?.data
  const [isPickingCity, setPickingCity] = useState(false)
  const actions = useHeaderActions(hero?.navigation, () => setPickingCity(true))
  const promotion = usePromotion(hero)
  const statusBar = useEdgeInset('top')

  const list = usePageList(layout.sections)
  useHomeEvents(hasFixedRows, userCity)
  // React calls whatever onPress returns as the effect's cleanup, when Home unmounts or clearStack
  // changes. Without clearStack, Home registers no handler of its own.
  useEffect(() => (clearStack ? backButton.onPress(leaveApp) : undefined), [clearStack])
  useHomeRefresh(useNetworkError({ route: useRoute() }).isConnected)

  // Left empty when the rows are off, so that the lookup by index in renderRow finds nothing and
  // each row is drawn as a section.
  const fixedRows = hasFixedRows ? HOME_HEADER_ROWS : []
  // The first two arguments repeat the header's personalization and title, which both depend on
  // the kind of customer. The space is used only with the collapsing header; the fixed rows take
  // up their own room in the list.
  const headerSpace = statusBar + getFlatlistTopPadding(isOldCustomer, isOldCustomer, Boolean(promotion))

  // The index counts the fixed rows too. With five of them, indexes 0 to 4 draw fixed rows and
  // index 5 draws the first section; without them, that section has index 0. A section that isn't
  // drawn gives null but keeps its place, so the indexes after it don't shift.
  function renderRow({ item, index }: ListRenderItemInfo<SectionConfig>) {
    const fixedRow = fixedRows[index]
    if (fixedRow) return <FixedRow rowKey={fixedRow.key} hero={hero} actions={actions} />
    if (!isDrawnOnHome(item, hasActiveOrders)) return null
    return (
      <SectionRow data={item} index={index} loading={isLoading} cityCode={userCity} reports={list.reports} />
    )
  }

  // The review question needs both the store's wish and an explicit true in the config. With
  // either missing, it isn't rendered.
  return (
    <View style={styles.page}>
      {hasFixedRows ? (
        <StatusBarStrip />
      ) : (
        <PageHeader
          {...actions}
          {...promotion}
          list={list}
          withTitle={isOldCustomer}
          userPersonalization={isOldCustomer}
          title={firstName ? `Hi, ${firstName}` : 'Hi!'}
          subText={hero?.subTitle}
          bannerUrl={hero?.bannerImage}
          loading={isLoading}
          animation="SearchForTestsOrCheckups"
        />
      )}
      <PageList
        list={list}
        rows={[...fixedRows, ...layout.sections]}
        renderItem={renderRow}
        windowSize={10}
        withStripAboveBar={layout.useHopeComponentWithoutCart}
        topSpace={hasFixedRows ? 0 : headerSpace}
        stickyHeaderIndices={hasFixedRows ? STICKY_ROWS : undefined}
      />
      <CartBarAndSheet withStripAboveBar={layout.useHopeComponentWithoutCart} />
      <CityPicker visible={isPickingCity} onClose={() => setPickingCity(false)} />
      {isReviewWanted && layout.AppRating?.enable === true && (
        <AppReview appRatingConfigData={layout.AppRating.data} />
      )}
    </View>
  )
}

/**
 * By React Native's convention for back handlers, true marks the press as handled, so no other
 * step back should follow.
 */
function leaveApp() {
  backButton.leaveApp()
  return true
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden', backgroundColor: Colors.white } })
