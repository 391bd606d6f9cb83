/*
 * Draws a product as a wide card. The band on top holds title, prices, badge and an optional tag;
 * the part below holds two facts about the product and up to two buttons. Both halves get the
 * whole item and keep no state, so what shows follows from the item's fields alone. Presses go
 * straight to the item's own functions.
 */
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { pluralize } from '@/core/text'
import {
  CardPlaceholder,
  cardStyles,
  CardTitle,
  CardToggle,
  DiscountBadge,
  GradientOverlay,
  Prices,
} from '@/features/product-sections/card/cardParts'
import type { ProductCardItem } from '@/features/product-sections/card/productCardItem'
import { TOGGLE_HEIGHT } from '@/features/product-sections/card/ToggleButton'
import { ParametersIcon, ReportTimeIcon, TestsIcon } from '@/features/product-sections/pictures/cardIcons'
import { PAGE_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { KitAppButton } from '@/ui/kit/KitAppButton'
import { KitText } from '@/ui/kit/KitText'
import { H } from '@/ui/scale'

const CARD_WIDTH = PAGE_WIDTH - H(62)

/** One test or checkup: its name and price, its contents, the time of the report, and the button for the cart. */
export function TestCardWidget(item: ProductCardItem) {
  // Returns before any other field is read, so an item that is still loading may come without
  // title, prices or counts.
  if (item.loading) return <CardPlaceholder />
  return (
    <View testID="product-card" style={[cardStyles.card, styles.card]}>
      <TopChildComponent item={item} />
      <BottomChildComponent item={item} />
    </View>
  )
}

/**
 * The tag hangs from the top edge by absolute position and takes no room in the layout. `belowTag`
 * therefore moves the title row down whenever the tab is drawn; both depend on `noTag` and have to
 * change together. A missing `noTag` counts as false, so the tab is drawn by default.
 */
function TopChildComponent({ item }: { item: ProductCardItem }) {
  return (
    <View style={styles.bandBox}>
      <GradientOverlay style={styles.band}>
        <View style={[styles.titleRow, !item.noTag && styles.belowTag]}>
          <CardTitle item={item} />
          <View style={styles.priceColumn}>
            <Prices item={item} />
            <DiscountBadge item={item} />
          </View>
        </View>
        {!item.noTag && (
          <View style={styles.tab}>
            <KitText style={styles.tag}>{item.tag}</KitText>
          </View>
        )}
      </GradientOverlay>
    </View>
  )
}

/**
 * The first row has two facts: parameters and then report time, or report time and then tests. The
 * count of tests is left out as soon as `withParameters` is set.
 */
function BottomChildComponent({ item }: { item: ProductCardItem }) {
  // The defaults cover only missing counts. A missing or zero `noOfTests` still reads "1 test",
  // since the number is used only above 1: 2 gives "2 tests".
  const { withParameters, noOfParameters = 0, noOfTests = 0, appTatInformation, noDetails } = item
  // Made once ahead of the row, as its place changes: second after the parameters, first before
  // the tests.
  const reportTime = (
    <Detail Icon={ReportTimeIcon} before={appTatInformation?.description} fact={appTatInformation?.tat} />
  )
  // With `noDetails` the cart toggle is alone in its row. `onlyButton` stands later in the style
  // array than `button`, so its 100% replaces the 47%.
  return (
    <View style={[cardStyles.lowerPart, styles.lowerPart]}>
      <View style={styles.row}>
        {withParameters && (
          <Detail
            Icon={ParametersIcon}
            fact={`${noOfParameters} ${pluralize('parameter', noOfParameters)}`}
            after="included"
          />
        )}
        {reportTime}
        {!withParameters && (
          <Detail Icon={TestsIcon} fact={noOfTests > 1 ? `${noOfTests} tests` : '1 test'} after="included" />
        )}
      </View>
      <View style={styles.row}>
        {!noDetails && (
          <View style={styles.button}>
            <KitAppButton
              type="secondary"
              size="extraSmall"
              fluid
              label="View Details"
              subject={item.title}
              onPress={() => item.onViewDetailsPress?.()}
              buttonContentWrapperStyle={styles.buttonLabel}
            />
          </View>
        )}
        <View style={[styles.button, noDetails && styles.onlyButton]}>
          <CardToggle item={item} />
        </View>
      </View>
    </View>
  )
}

/**
 * `after` chooses the form. Without it the text is `before`, a line break and the bold `fact`;
 * with it the bold `fact` comes first and `before` is ignored.
 */
type DetailProps = { Icon: ComponentType; before?: string; fact?: string; after?: string }

/**
 * "Report in" and "6 hours" make two lines with the second in bold; "2 tests" and "included" make
 * two lines with the first in bold. A missing `before` leaves its line empty, so the fact stays on
 * the second line.
 */
function Detail({ Icon, before, fact, after }: DetailProps) {
  return (
    <View style={styles.detail}>
      <Icon />
      <KitText style={styles.detailText}>
        {after === undefined && `${before ?? ''}\n`}
        <KitText style={styles.fact}>{fact}</KitText>
        {after !== undefined && `\n${after}`}
      </KitText>
    </View>
  )
}

/**
 * Shared by the outer text and the bold text nested in it, so that both lines have the same size
 * and height.
 */
const detailText = { fontSize: H(12), lineHeight: H(16) }

/**
 * Two boxes of 47% leave a gap of 6% between them in a row with `space-between`. `button` takes
 * `TOGGLE_HEIGHT`, so the box of "View Details" is as high as the toggle next to it.
 */
const styles = StyleSheet.create({
  card: { width: CARD_WIDTH },
  bandBox: { minHeight: 91 },
  band: { minHeight: H(92) * TEXT_GROWTH, justifyContent: 'center' },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: H(8),
    paddingHorizontal: H(20),
  },
  belowTag: { marginTop: H(10) * TEXT_GROWTH },
  priceColumn: { alignItems: 'flex-end', gap: H(2) },
  tab: {
    position: 'absolute',
    top: 0,
    right: H(20),
    paddingHorizontal: H(10),
    paddingVertical: H(3),
    borderBottomLeftRadius: H(8),
    borderBottomRightRadius: H(8),
    backgroundColor: withOpacity(Colors.astonGreen140, 0.55),
  },
  tag: {
    color: Colors.deepGreen20,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(10),
    lineHeight: H(12),
    letterSpacing: 0.6,
    textTransform: 'uppercase',
  },
  lowerPart: { gap: H(20) },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  detail: { width: '47%', minHeight: H(32), flexDirection: 'row', alignItems: 'center', gap: H(8) },
  // Reaches into the margin beside it, as "12 Parameters" needs the room on a narrow phone.
  detailText: { ...detailText, flex: 1, marginRight: -H(12), fontFamily: Fonts.manropeMedium },
  fact: { ...detailText, fontFamily: Fonts.manropeExtraBold },
  button: { width: '47%', height: TOGGLE_HEIGHT },
  onlyButton: { width: '100%' },
  buttonLabel: { marginHorizontal: 0, marginVertical: 0 },
})
