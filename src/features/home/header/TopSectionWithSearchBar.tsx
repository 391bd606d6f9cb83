/*
 * Builds the whole page header: background, location and profile buttons, title or banner, search
 * bar and promotion. Three flags choose a variant that gives the height and two movements, and one
 * scroll offset with one distance drives the nested followers, so they start and end together.
 * Because they are nested, their movements add up: the outer one carries the header up, the inner
 * one pushes the search block back down a little, and the promotion slides within that block.
 * Title or banner fades over the same distance.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View, type Animated } from 'react-native'
import { HeaderBanner, HeaderTitle } from '@/features/home/header/HeaderTitle'
import { collapseDistance, headerVariant } from '@/features/home/header/headerVariants'
import { ProfileButton } from '@/features/home/header/ProfileButton'
import { PromotionalHoldingCard } from '@/features/home/header/PromotionalHoldingCard'
import { SearchBar, type SearchBarProps } from '@/features/home/header/SearchBar'
import { ScrollFollower } from '@/platform/views/lists/scrollFollower'
import { ShowShimmer } from '@/ui/basics/ShowShimmer'
import { LocationButton } from '@/ui/city/LocationButton'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useEdgeInset } from '@/ui/SafeArea'
import { H, V, pressHeight } from '@/ui/scale'

export type TopSectionProps = SearchBarProps & {
  /** The offset of the page's list. */
  scrollY: Animated.Value
  /** true: a title, perhaps with a picture beside it. false: only the picture. */
  withTitle: boolean
  title?: string
  subText?: string
  bannerUrl?: string
  /** Makes the header taller, with the title at the left. */
  userPersonalization?: boolean
  currentLocation?: string
  /**
   * Puts shimmers in place of the buttons, the title or banner and the search bar. The promotion
   * has one only if its text is already there.
   */
  loading: boolean
  /**
   * Counts as true when left out, so a page has to pass false to hide the button.
   */
  isProfileIconVisible?: boolean
  /** The promotion under the search bar, with "{0}" where a bold text goes. */
  textToDisplay?: string
  boldTextArray?: string[]
  onLocationMenuPress: () => void
  onProfileIconPress?: () => void
}

/** Lies over the upper end of a page's list, and slides up with it until only the search bar is left. */
export function TopSectionWithSearchBar(props: TopSectionProps) {
  const { scrollY, withTitle, userPersonalization = false, loading, textToDisplay } = props
  const { isProfileIconVisible = true } = props
  // The header starts at the very top of the screen, so this inset is added to its height, to the
  // shield's height and to the position of the buttons.
  const statusBar = useEdgeInset('top')
  // height + shift is what stays in view below the status bar. A centred title without promotion
  // gives V(250) and V(-160), so about V(90) remains; the extra room for large text is added to
  // one and taken from the other, and cancels out. With a promotion, searchShift is V(40) here
  // instead of V(12), because the card makes the block V(31) taller and then slides up behind the
  // bar by just that much.
  const { height, shift, searchShift } = headerVariant(userPersonalization, withTitle, Boolean(textToDisplay))
  // Shared by the followers here and by the side picture in HeaderTitle; a different distance in
  // one of them would let the parts drift apart. The distance is longer than the shift, so the
  // header moves more slowly than the list: about V(160) up for V(212) scrolled in the case above.
  const collapse = { scrollY, distance: collapseDistance(withTitle) }

  // The shield is as high as the part that stays in view and is anchored to the header's lower
  // end. It draws nothing, so Android could flatten it away; collapsable={false} keeps it as a
  // real view that can take touches.
  return (
    <ScrollFollower {...collapse} shift={shift} style={[styles.header, { height: statusBar + height }]}>
      <LinearGradient colors={[Colors.white, Colors.grey05]} style={styles.ground} />
      <View collapsable={false} style={[styles.shield, { height: statusBar + height + shift }]} />

      <View style={[styles.buttons, { top: statusBar + V(28) }]}>
        <ShowShimmer visible={loading} shimmerStyles={styles.locationShimmer}>
          <LocationButton
            currentLocation={props.currentLocation}
            onLocationMenuPress={props.onLocationMenuPress}
            style={styles.location}
          />
        </ShowShimmer>
        {isProfileIconVisible && (
          <ShowShimmer visible={loading} shimmerStyles={styles.profileShimmer}>
            <ProfileButton onPress={props.onProfileIconPress} />
          </ShowShimmer>
        )}
      </View>

      <ScrollFollower {...collapse} shift={searchShift} style={styles.searchBlock}>
        <ScrollFollower {...collapse} fades style={styles.untouchable}>
          {withTitle ? (
            <HeaderTitle
              title={props.title}
              subText={props.subText}
              bannerUrl={props.bannerUrl}
              isPersonalised={userPersonalization}
              loading={loading}
              collapse={collapse}
            />
          ) : (
            <HeaderBanner bannerUrl={props.bannerUrl} loading={loading} />
          )}
        </ScrollFollower>
        <ShowShimmer visible={loading} shimmerStyles={styles.searchShimmer}>
          <SearchBar
            onSearchBarPress={props.onSearchBarPress}
            animation={props.animation}
            stopPlaceholderAnimation={props.stopPlaceholderAnimation}
          />
        </ShowShimmer>
        <PromotionalHoldingCard
          textToDisplay={textToDisplay}
          boldTextArray={props.boldTextArray}
          loading={loading}
          translateYSubBar={{ ...collapse, shift: V(-31) }}
        />
      </ScrollFollower>
    </ScrollFollower>
  )
}

/**
 * The header doesn't clip its children, so the gradient needs the same rounding, or its square
 * corners would stick out.
 */
const lowerCorners = { borderBottomLeftRadius: H(30), borderBottomRightRadius: H(30) }

/**
 * box-none lets touches between a view's children pass through while the children stay pressable.
 * `buttons` needs its zIndex because the search block comes later in the tree and would otherwise
 * lie over it. The search block is anchored at its lower end, so a taller title or a promotion
 * makes it grow upwards.
 */
const styles = StyleSheet.create({
  // A swipe on the header moves the list under it: on a small phone little else of the list shows.
  header: {
    pointerEvents: 'box-none',
    ...lowerCorners,
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    backgroundColor: Colors.white,
    boxShadow: `0 6px 20px ${withOpacity(Colors.grey80, 0.16)}`,
  },
  ground: { ...StyleSheet.absoluteFill, ...lowerCorners, pointerEvents: 'none' },
  // Keeps touches on the collapsed header from the cards behind it.
  shield: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  untouchable: { pointerEvents: 'none' },
  buttons: {
    pointerEvents: 'box-none',
    position: 'absolute',
    left: H(28),
    right: H(28),
    zIndex: 1,
    height: H(34),
    marginTop: H(-7),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  location: { position: 'relative', top: 0, left: 0, flexShrink: 1 },
  locationShimmer: { width: H(174), height: V(34), borderRadius: H(10) },
  profileShimmer: { width: H(34), height: H(34), borderRadius: H(17) },
  searchBlock: {
    position: 'absolute',
    left: H(28),
    right: H(28),
    bottom: V(28),
    pointerEvents: 'box-none',
  },
  searchShimmer: { height: pressHeight(56), borderRadius: H(14) },
})
