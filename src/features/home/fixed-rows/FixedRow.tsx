/*
 * Supplies the rows that lead Home's list when help to order is switched on, and the strip above
 * them. One list of keys fixes their order, the list's data and the sticky index; Home passes each
 * key back to FixedRow, which picks what to draw. The hero's texts and picture and the header's
 * actions come from Home, while the location is read from its context here. The rows share one
 * green style, so they look like a single block.
 */
import { StyleSheet, View } from 'react-native'
import type { HeroSection } from '@/core/config/documents/pages/pageConfig'
import { useLocationInfo } from '@/core/location/LocationContext'
import { AssistedPurchase } from '@/features/assisted-purchase/AssistedPurchase'
import { OfferText } from '@/features/home/fixed-rows/OfferText'
import { ProfileButton } from '@/features/home/header/ProfileButton'
import { SearchBar } from '@/features/home/header/SearchBar'
import type { HeaderActions } from '@/features/home/header/useHeaderActions'
import { useLightStatusBar } from '@/ui/bars/useLightStatusBar'
import { BaseImage } from '@/ui/basics/BaseImage'
import { LocationButton } from '@/ui/city/LocationButton'
import { ErrorBoundary } from '@/ui/failures/ErrorBoundary'
import { Colors } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { H, V } from '@/ui/scale'

/**
 * The order here is the order on the screen. A new key also needs its own case in FixedRow, since
 * the switch has no default and would return nothing for it.
 */
const ROW_KEYS = ['APP_HEADER', 'STICKY_SEARCH', 'OFFER_TEXT', 'ASSISTED_PURCHASE', 'HERO_BANNER'] as const

/** These rows count in the list even when they draw nothing. */
export const HOME_HEADER_ROWS = ROW_KEYS.map(key => ({ key }))
/**
 * With the present order this is [1]. It is an index into the whole list, so it holds only while
 * these rows come first there.
 */
export const STICKY_ROWS = [ROW_KEYS.indexOf('STICKY_SEARCH')]

/**
 * The hero may be undefined, so the rows that use it must also cope without it.
 */
type FixedRowProps = { rowKey: (typeof ROW_KEYS)[number]; hero: HeroSection['data']; actions: HeaderActions }

/** One of the dark green rows at the top of Home. */
export function FixedRow({ rowKey, hero, actions }: FixedRowProps) {
  switch (rowKey) {
    case 'APP_HEADER':
      return <AppHeader actions={actions} />
    // The row that stays at the top while the list scrolls. It needs its own green ground, because
    // other rows pass beneath it.
    case 'STICKY_SEARCH':
      return (
        <View style={[styles.green, styles.search]}>
          <SearchBar
            animation="SearchForTestsOrCheckups"
            stopPlaceholderAnimation
            onSearchBarPress={actions.onSearchBarPress}
          />
        </View>
      )
    case 'OFFER_TEXT':
      return <OfferText offer={hero?.promotionalMessage} style={styles.green} />
    // The boundary keeps a rendering failure inside this row, so the rest of Home stays. The row's
    // key tells where it happened.
    case 'ASSISTED_PURCHASE':
      return (
        <ErrorBoundary place={rowKey}>
          <View style={[styles.green, styles.help]}>
            <AssistedPurchase pageType="Home" isChannelContentVertical bottomShadowEnabled />
          </View>
        </ErrorBoundary>
      )
    // The outer view is drawn even without a picture, because its bottom padding separates the
    // fixed rows from the first section. The picture needs an explicit true in the config.
    case 'HERO_BANNER':
      return (
        <View style={styles.lastRow}>
          {hero?.heroImageEnabled === true && (
            <BaseImage
              source={{ uri: hero.heroImage }}
              priority="high"
              customStyle={[styles.green, styles.hero]}
            />
          )}
        </View>
      )
  }
}

function AppHeader({ actions }: { actions: HeaderActions }) {
  const { currentLocation } = useLocationInfo()
  return (
    <View style={[styles.green, styles.bar]}>
      <LocationButton
        currentLocation={currentLocation?.name}
        onLocationMenuPress={actions.onLocationMenuPress}
        color={Colors.white}
        style={styles.location}
      />
      <ProfileButton isOnDark onPress={actions.onProfileIconPress} />
    </View>
  )
}

/** Colours the area behind the status bar like the fixed rows. */
export function StatusBarStrip() {
  useLightStatusBar()
  return <View style={[styles.green, styles.strip, { height: useEdgeInset('top') }]} />
}

const GREEN = Colors.astonGreen120

/**
 * Later styles win, so the strip's downward shadow replaces the upward one from the green style,
 * and its zIndex lets that shadow cover the seam with the row below. The hero's height follows
 * from its width: 354 wide gives 200 high.
 */
const styles = StyleSheet.create({
  // The shadow hides hairlines between two rows.
  green: { backgroundColor: GREEN, boxShadow: `0 -1px 0 ${GREEN}` },
  strip: { zIndex: 1, boxShadow: `0 1px 0 ${GREEN}` },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: H(20),
    paddingTop: V(10),
    paddingBottom: V(4),
  },
  location: { position: 'relative', top: 0, left: 0, flexShrink: 1 },
  search: { paddingHorizontal: H(20), paddingVertical: V(10) },
  help: { paddingHorizontal: H(20), paddingTop: V(10), paddingBottom: V(20) },
  hero: { width: '100%', aspectRatio: 1.77 },
  lastRow: { paddingBottom: V(28) },
})
