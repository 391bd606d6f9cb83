/*
 * Draws the main card: a green band with name, aliases, price and the compare button, and below it
 * a strip of facts. Fields that are missing or empty take their part of the card with them, so a
 * sparse product still gives a tidy card. The card keeps no state; presses go straight to the
 * callbacks from the parent.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentType } from 'react'
import { StyleSheet, View } from 'react-native'
import { discountPercentage } from '@/core/catalogue/catalogueProduct'
import { pluralize } from '@/core/text'
import { nameOf, type ProductInformation } from '@/features/product-page/productPageData'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Clock, Compare, Parameters } from '@/ui/pictures/factIcons'
import type { IconProps } from '@/ui/pictures/Sign'
import { ChevronRight } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type PrimaryCardProps = {
  product: ProductInformation
  /**
   * Called when the parameter count is pressed. Without a count there is nothing to press.
   */
  scrollToTestIncluded: () => void
  /**
   * The parent decides this; the card doesn't check whether the product can be compared.
   */
  compareButtonVisible: boolean
  onComparePress: () => void
}

/** The product's name, its price, its parameters and the time of its report. */
export function ProductPagePrimaryCard(props: PrimaryCardProps) {
  const { product, scrollToTestIncluded, compareButtonVisible, onComparePress } = props
  const name = nameOf(product)
  // Aliases are trimmed and blank ones dropped, so 'Vit', ' Vitals' and ' ' become "Vit, Vitals".
  // A missing list becomes an empty one, which hides the line.
  const aliases = product.testAlias?.map(alias => alias.trim()).filter(Boolean) ?? []
  // With || a count of 0 also falls through to the number of group tests: 0 parameters and 3 group
  // tests give 3. If neither says anything, the result is 0 and the fact is hidden.
  const count = product.numberOfParameters || product.groupTests?.length || 0
  const reportTime = product.appTatInformation
  // The strip is drawn only if it has at least one fact, as its padding would otherwise show as an
  // empty band. Both press handlers are wrapped in arrows, which keeps the press event from
  // reaching callbacks that take no arguments.
  return (
    <View style={styles.card}>
      <LinearGradient
        colors={[Colors.astonGreen80, Colors.astonGreen120]}
        start={{ x: 1, y: 0 }}
        end={{ x: 0.2, y: 1 }}
        style={styles.band}
      >
        {!!name && (
          <Text accessibilityRole="header" style={styles.name}>
            {name}
          </Text>
        )}
        {aliases.length > 0 && <Text style={styles.aliases}>Also known as {aliases.join(', ')}</Text>}
        <View style={styles.foot}>
          <Prices
            listPrice={product.strikeOffPrice || product.totalTestsPrice}
            price={product.consumerPrice}
          />
          {compareButtonVisible && (
            <BasePressable hitSlop={8} onPress={() => onComparePress()} customStyle={styles.compare}>
              <Compare size={H(14)} color={Colors.white} />
              <Text style={styles.compareText}>Compare</Text>
            </BasePressable>
          )}
        </View>
      </LinearGradient>
      {(count > 0 || !!reportTime?.tat_string) && (
        <View style={styles.facts}>
          {count > 0 && (
            <BasePressable onPress={() => scrollToTestIncluded()} customStyle={styles.fact}>
              <Fact
                Icon={Parameters}
                lead="Includes"
                value={`${count} ${pluralize('parameter', count)}`}
                leadsOn
              />
            </BasePressable>
          )}
          {!!reportTime?.tat_string && (
            <View accessible style={styles.fact}>
              <Fact
                Icon={Clock}
                lead={reportTime.description || 'Get reports in'}
                value={reportTime.tat_string}
              />
            </View>
          )}
        </View>
      )}
    </View>
  )
}

/**
 * Shows what is to be paid, and above it the struck-out list price if there is a discount. The
 * caller passes the strike-off price as the list price, or the total of the tests if that is
 * missing or 0.
 */
function Prices({ listPrice, price }: { listPrice?: number; price?: number }) {
  // Without a price of its own the product costs its list price: 800 and no price shows ₹800.
  const paid = price || listPrice
  // Worked out from the price as given, not from the fallback above. A list price of 800 and a
  // price of 600 give 25, shown as "25% Off".
  const discount = discountPercentage(listPrice, price)
  // With neither price the block is left out, rather than showing "₹0" or "₹undefined".
  if (!paid) return null
  // The accessible wrapper makes the prices one stop for a screen reader. As a strike-through
  // can't be heard, the old price is labelled "Was ₹800".
  return (
    <View accessible style={styles.prices}>
      {discount > 0 && (
        <View style={styles.before}>
          <Text accessibilityLabel={`Was ₹${listPrice}`} style={styles.listPrice}>{`₹${listPrice}`}</Text>
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{`${discount}% Off`}</Text>
          </View>
        </View>
      )}
      <Text style={styles.price}>{`₹${paid}`}</Text>
    </View>
  )
}

/**
 * The flag leadsOn marks a fact that can be pressed. It only changes the look; the press itself
 * belongs to the wrapper around the fact.
 */
type FactProps = { Icon: ComponentType<IconProps>; lead: string; value: string; leadsOn?: boolean }

/**
 * Returns a fragment, so icon, words and arrow become direct children of the caller's row. The
 * wrapper must therefore carry styles.fact, be it a pressable or a plain view.
 */
const Fact = ({ Icon, lead, value, leadsOn }: FactProps) => (
  <>
    <Icon size={H(22)} color={Colors.deepGreen100} />
    <View style={styles.factWords}>
      <Text style={styles.lead}>{lead}</Text>
      <Text style={leadsOn ? { ...styles.value, color: Colors.deepGreen100 } : styles.value}>{value}</Text>
    </View>
    {leadsOn && (
      <View style={styles.arrow}>
        <ChevronRight size={H(14)} color={Colors.deepGreen100} />
      </View>
    )}
  </>
)

/**
 * Long content wraps instead of overflowing: the foot moves the button below the price, and the
 * facts go one under the other. Within a fact maxWidth and flexShrink make the words break before
 * they push the icon or arrow out.
 */
const styles = StyleSheet.create({
  card: {
    borderRadius: H(20),
    backgroundColor: Colors.white,
    boxShadow: `0px 4px 14px ${withOpacity(Colors.black, 0.06)}`,
  },
  band: { padding: 20, gap: H(4), borderRadius: H(20) },
  name: { color: Colors.white, fontFamily: Fonts.manropeExtraBold, fontSize: H(22), lineHeight: H(29) },
  aliases: {
    color: Colors.astonGreen10,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(12),
    lineHeight: H(18),
  },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    gap: H(8),
  },
  prices: { marginTop: H(12) },
  before: { flexDirection: 'row', alignItems: 'center', gap: H(8) },
  listPrice: {
    color: Colors.astonGreen10,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    textDecorationLine: 'line-through',
  },
  badge: {
    paddingHorizontal: H(6),
    paddingVertical: 1,
    borderRadius: H(4),
    backgroundColor: Colors.green40,
  },
  badgeText: {
    color: Colors.green180,
    fontFamily: Fonts.manropeExtraBold,
    fontSize: H(11),
    lineHeight: H(16),
  },
  price: { color: Colors.white, fontFamily: Fonts.manropeExtraBold, fontSize: H(26), lineHeight: H(34) },
  compare: {
    minHeight: H(32),
    flexDirection: 'row',
    alignItems: 'center',
    gap: H(6),
    paddingHorizontal: H(12),
    borderWidth: 1,
    borderColor: withOpacity(Colors.white, 0.45),
    borderRadius: H(16),
  },
  compareText: { color: Colors.white, fontFamily: Fonts.manropeBold, fontSize: H(12) },
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: H(4),
    paddingHorizontal: H(16),
    paddingVertical: H(6),
  },
  fact: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', paddingVertical: H(8) },
  factWords: { flexShrink: 1, marginLeft: H(6) },
  lead: { color: Colors.grey80, fontFamily: Fonts.manropeMedium, fontSize: H(11), lineHeight: H(15) },
  value: { color: Colors.grey140, fontFamily: Fonts.manropeBold, fontSize: H(13), lineHeight: H(18) },
  arrow: { alignSelf: 'flex-end', marginBottom: H(2) },
})
