/*
 * Draws the top of the page: the bar, the member's details and the two tab cards. It keeps no
 * visible state of its own, because the page owns the selected tab and the loading flag and gets
 * changes through callbacks. Its measured height goes to the page too, which needs it to place the
 * sheet. The header and each card ask `tabCardsOn` with the same window height, so they turn
 * compact together.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useRef, type RefObject } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { CapitalizeFirstLetter } from '@/core/text'
import { PageColors } from '@/features/health-profile/member-page/colors'
import {
  RecordsPicture,
  SnapshotPicture,
  SwitchIcon,
  TabGlow,
} from '@/features/health-profile/member-page/pictures/tabPictures'
import { tabCardsOn } from '@/features/health-profile/member-page/sheetHeights'
import { Portrait } from '@/features/health-profile/Portrait'
import { detailsLineOf } from '@/features/profile/family/memberDetails'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft, Pencil } from '@/ui/pictures/signs'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

/**
 * The values are also the keys of `TABS` and, capitalized, the titles on the cards.
 */
export type PageTab = 'snapshot' | 'records'

type MemberProfileHeaderProps = {
  /**
   * Undefined until a member is known. The name and details then stay blank and the update button
   * is disabled.
   */
  customer?: CustomerRelation
  selectedTab: PageTab
  setSelectedTab: (tab: PageTab) => void
  /**
   * Called with true on each tap and with false when the tab has settled, whichever tab was
   * tapped.
   */
  setSnapshotLoading: (isLoading: boolean) => void
  memberSheetRef: RefObject<SheetMethods | null>
  /**
   * Called again when the layout changes, for example when a long name wraps onto a second line.
   */
  setHeaderHeight: (height: number) => void
}

/**
 * The order of the keys is the order of the cards. A tab that is missing here gets no card.
 */
const TABS = { snapshot: SnapshotPicture, records: RecordsPicture } as const
const TAB_SETTLES_AFTER_MS = 500
/**
 * Used by the card's style and by the limit on its title's growth, which must agree.
 */
const TAB_PADDING = 12
/** The width of "Snapshot" in the normal text size. Larger text makes it grow only as far as its card has room. */
const LONGEST_TITLE = 86

/** Shows whose health profile it is. Its two tabs choose what the sheet below shows. */
export function MemberProfileHeader(props: MemberProfileHeaderProps) {
  const { customer, selectedTab, setSelectedTab, setSnapshotLoading, memberSheetRef, setHeaderHeight } = props
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  // A ref, because a new timer needs no render. It is undefined before the first tap, which
  // `clearTimeout` accepts.
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined)
  // Without this, a timer still running when the header unmounts would call the page's setter
  // afterwards.
  useEffect(() => () => clearTimeout(settling.current), [])
  // A short phone needs the room for the sheet below.
  const tabCards = tabCardsOn(useWindowDimensions().height)
  // On a low screen the 18-point name grows to 21.6 at most. Otherwise no limit is passed.
  const mostGrowth = tabCards.isLow ? 1.2 : undefined

  // The old timer must go first. With taps at 0 and 300 ms, it would end the loading at 500 ms,
  // only 200 ms after the second tap; cleared, the loading lasts until 800 ms. React batches the
  // two setters, so the new tab doesn't appear for a moment without its loading state.
  function choose(tab: PageTab) {
    clearTimeout(settling.current)
    setSnapshotLoading(true)
    settling.current = setTimeout(() => setSnapshotLoading(false), TAB_SETTLES_AFTER_MS)
    setSelectedTab(tab)
  }

  return (
    <View style={styles.header} onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
      <View style={[styles.bar, tabCards.isLow && styles.lowBar]}>
        <BasePressable accessibilityLabel="Back" hitSlop={10} onPress={() => navigation.goBack()}>
          <ChevronLeft size={26} color={Colors.white} />
        </BasePressable>
        <Text accessibilityRole="header" maxFontSizeMultiplier={mostGrowth} style={styles.title}>
          Profile
        </Text>
        <BasePressable
          accessibilityLabel="Switch member"
          hitSlop={20}
          onPress={() => memberSheetRef.current?.snapToIndex(0)}
        >
          <SwitchIcon />
        </BasePressable>
      </View>
      <View style={[styles.member, tabCards.isLow && styles.closeMember]}>
        <Portrait member={customer} size={82} />
        <View style={styles.about}>
          <Text numberOfLines={2} maxFontSizeMultiplier={mostGrowth} style={styles.name}>
            {customer?.name}
          </Text>
          <Text maxFontSizeMultiplier={mostGrowth} style={styles.details}>
            {customer && detailsOf(customer)}
          </Text>
          <BasePressable
            hitSlop={8}
            disabled={!customer}
            onPress={() =>
              navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT_MEMBER_SCREEN, {
                userId: customer?.id,
                customer,
              })
            }
            customStyle={styles.update}
          >
            <Pencil size={16} color={Colors.marigold} />
            <Text maxFontSizeMultiplier={mostGrowth} style={styles.updateText}>
              Update Profile
            </Text>
          </BasePressable>
        </View>
      </View>
      <View role="tablist" style={[styles.tabs, { marginTop: tabCards.top }]}>
        {(Object.keys(TABS) as PageTab[]).map(tab => (
          <TabCard key={tab} tab={tab} isSelected={tab === selectedTab} onPress={() => choose(tab)} />
        ))}
      </View>
    </View>
  )
}

/**
 * Treats each word by itself, so "mother in law" is capitalized in three places. The customer
 * object is not changed, as the details line gets a copy.
 */
const detailsOf = ({ relationship = '', ...member }: CustomerRelation) =>
  detailsLineOf({ ...member, relationship: relationship.split(' ').map(CapitalizeFirstLetter).join(' ') })

type TabCardProps = { tab: PageTab; isSelected: boolean; onPress: () => void }

function TabCard({ tab, isSelected, onPress }: TabCardProps) {
  const phone = useWindowDimensions()
  // On a phone 390 wide, each card gets (390 - 100) / 2 = 145. Two cards and the gap of 20 take
  // 310 of the 350 inside the header's padding, and the row centres them.
  const width = (phone.width - 100) / 2
  const { isLow, height } = tabCardsOn(phone.height)
  // JSX needs a capitalized name to render a component that is looked up at run time.
  const TabPicture = TABS[tab]
  // The backdrop comes first so that it lies behind the picture and the text. Its gradient starts
  // at twice the card's height, so the lower edge shows an even mix of the two colours, not the
  // plain page colour. The title may grow by (145 - 24) / 86, about 1.4, on a card 145 wide. At a
  // width of 110 the result is exactly 1, and `Math.max` keeps narrower cards from going below
  // that.
  return (
    <BasePressable
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={onPress}
      customStyle={[styles.tab, isLow && styles.lowTab, { width, height }, isSelected && styles.selected]}
    >
      {isSelected && (
        <View style={[StyleSheet.absoluteFill, styles.backdrop]}>
          <LinearGradient
            colors={[PageColors.page, PageColors.chosenTab]}
            start={{ x: 0, y: 2 }}
            end={{ x: 0, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
          <View style={styles.glow}>
            <TabGlow />
          </View>
        </View>
      )}
      <View style={[styles.picture, isLow && styles.lowPicture]}>
        <TabPicture size={isLow ? 28 : 60} isActive={isSelected} />
      </View>
      <Text maxFontSizeMultiplier={1.2} style={styles.kicker}>
        Health
      </Text>
      <Text
        numberOfLines={1}
        maxFontSizeMultiplier={Math.max(1, (width - 2 * TAB_PADDING) / LONGEST_TITLE)}
        style={[styles.tabTitle, isSelected && styles.selectedTitle]}
      >
        {CapitalizeFirstLetter(tab)}
      </Text>
    </BasePressable>
  )
}

/**
 * The picture is positioned absolutely and takes no room from the text at the card's foot.
 * `lowTab` changes just the vertical padding, so the title's limit, which counts `TAB_PADDING` on
 * both sides, holds for low cards too. `backdrop` repeats the card's radius and clips the glow,
 * which reaches beyond the upper right corner.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: 20 },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 52 },
  lowBar: { height: 44 },
  title: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: 18, color: Colors.white },
  member: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 4 },
  closeMember: { marginTop: 0 },
  about: { flex: 1, alignItems: 'flex-start', gap: 2 },
  name: { fontFamily: Fonts.manropeBold, fontSize: 18, lineHeight: 24, color: Colors.white },
  details: { fontFamily: Fonts.manropeMedium, fontSize: 13, lineHeight: 18, color: PageColors.faint },
  update: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 6 },
  updateText: { fontFamily: Fonts.manropeBold, fontSize: 13, color: Colors.marigold },
  tabs: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  tab: {
    justifyContent: 'flex-end',
    padding: TAB_PADDING,
    borderRadius: 16,
    backgroundColor: PageColors.page,
  },
  lowTab: { paddingVertical: 8 },
  selected: { boxShadow: `0 8px 20px ${withOpacity(Colors.black, 0.5)}` },
  backdrop: { borderRadius: 16, overflow: 'hidden' },
  glow: { position: 'absolute', top: -36, right: -40 },
  picture: { position: 'absolute', top: 10, right: 10 },
  lowPicture: { top: 6, right: 8 },
  kicker: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 16, color: PageColors.faint },
  tabTitle: { fontFamily: Fonts.manropeBold, fontSize: 18, lineHeight: 24, color: PageColors.faint },
  selectedTitle: { color: Colors.white },
})
