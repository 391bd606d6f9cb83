import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import { Path, Svg } from 'react-native-svg'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { toTitleCase } from '@/core/text'
import { PageColors } from '@/features/health-profile/member-page/colors'
import type { PageTab } from '@/features/health-profile/member-page/MemberProfileHeader'
import { handleHeight } from '@/features/health-profile/member-page/sheetHeights'
import { useIsRaised } from '@/features/health-profile/member-page/useIsRaised'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type BottomSheetHandleProps = {
  customer?: CustomerRelation
  selectedTab: PageTab
  isHeadingVisible: boolean
  /** The position of the sheet's upper edge. */
  position: SharedValue<number>
  /** Where that edge is when the sheet is raised. */
  raisedTop: number
  /** For customers who can't drag the sheet. */
  onPress: (isRaised: boolean) => void
}

/** A notch on the sheet's upper edge. It says whose values or records the sheet shows. */
export function BottomSheetHandle(props: BottomSheetHandleProps) {
  const { customer, selectedTab, isHeadingVisible, position, raisedTop, onPress } = props
  const isRaised = useIsRaised(position, raisedTop)
  const height = handleHeight(!isHeadingVisible)
  return (
    <View style={[styles.row, { height }]}>
      <Flank height={height} />
      <BasePressable
        noFeedback
        accessibilityLabel={isRaised ? 'Show the profile' : 'Show more'}
        aria-expanded={isRaised}
        hitSlop={{ top: 12, left: 30, right: 30 }}
        onPress={() => onPress(isRaised)}
        customStyle={styles.notch}
      >
        <View style={styles.bar} />
        {isHeadingVisible && (
          <Text numberOfLines={1} maxFontSizeMultiplier={1.1} adjustsFontSizeToFit style={styles.heading}>
            {headingOf(customer, selectedTab)}
          </Text>
        )}
      </BasePressable>
      <Flank height={height} isRight />
    </View>
  )
}

/** "Your Spouse's Holistic Health View". */
export const headingOf = (customer: CustomerRelation | undefined, tab: PageTab) =>
  `${ownerOf(customer)} ${tab === 'snapshot' ? 'Holistic Health View' : 'Health Records'}`

function ownerOf({ name = '', relationship = '' }: Partial<CustomerRelation> = {}): string {
  if (relationship === 'self') return 'Your'
  if (relationship && relationship !== 'others') return `Your ${toTitleCase(relationship)}'s`
  return `${toTitleCase(name)}'s`
}

/** The slope from the notch down to the sheet. Beside a long heading it is steeper. */
const Flank = ({ height, isRight }: { height: number; isRight?: boolean }) => (
  <View style={[styles.flank, isRight && styles.mirrored]}>
    <Svg width="100%" height={height + SEAM} viewBox="0 0 36 50" preserveAspectRatio="none">
      <Path d="M0 50C20 50 16 0 36 0V50Z" fill={PageColors.sheet} />
    </Svg>
  </View>
)

/**
 * The notch overlaps its flanks and the sheet by this much. Otherwise an edge between two pixels could show the page.
 */
const SEAM = 1

const styles = StyleSheet.create({
  // The row has the page's colour. When the sheet is raised, the row covers what it passes.
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    // Keeps the notch clear of the sheet's round corners.
    paddingHorizontal: 24,
    backgroundColor: PageColors.page,
  },
  flank: { flexGrow: 1, flexBasis: 8, maxWidth: 36, marginBottom: -SEAM },
  notch: {
    flexShrink: 1,
    minWidth: 90,
    alignItems: 'center',
    gap: 8,
    marginHorizontal: -SEAM,
    marginBottom: -SEAM,
    paddingTop: 9,
    backgroundColor: PageColors.sheet,
  },
  mirrored: { transform: [{ scaleX: -1 }] },
  bar: { width: 50, height: 3, borderRadius: 2, backgroundColor: Colors.grey20 },
  heading: {
    // The outer letters reach a little beyond the text's width.
    paddingHorizontal: 1,
    fontFamily: Fonts.manropeBold,
    fontSize: 14,
    lineHeight: 20,
    color: Colors.grey100,
  },
})
