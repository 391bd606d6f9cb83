/*
 * Draws a row beneath a card's content with a link to the details and, if a handler for it is
 * given, a second one for comparing. It decides nothing about the product: the cards choose
 * whether to draw it and what a press does. Both pressables get the product's name as their
 * subject, since their visible words are the same on every card.
 */
import { StyleSheet, View } from 'react-native'
import { CatalogueColors } from '@/features/catalogue/colors'
import { ACTION_GREEN, CARD_PADDING, cardText } from '@/features/catalogue/results/cards/cardStyles'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Compare } from '@/ui/pictures/factIcons'
import { ChevronRight } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type ViewDetailProps = {
  /** Of the test or checkup. */
  name: string
  /**
   * Called without arguments, so the press event doesn't reach the caller.
   */
  navigateToNextPage: () => void
  /** Without it the product can't be compared. */
  onCompare?: () => void
}

/** The foot of a result's card. */
export const ViewDetail = ({ name, navigateToNextPage, onCompare }: ViewDetailProps) => (
  <View style={styles.foot}>
    <BasePressable
      accessibilityLabel="View Details"
      subject={name}
      hitSlop={17}
      onPress={() => navigateToNextPage()}
      customStyle={styles.link}
    >
      <Text style={cardText.link}>View Details</Text>
      <ChevronRight size={16} color={ACTION_GREEN} />
    </BasePressable>
    {onCompare && (
      <BasePressable
        accessibilityLabel="Compare"
        subject={name}
        hitSlop={12}
        onPress={() => onCompare()}
        customStyle={styles.link}
      >
        <Text style={cardText.link}>Compare</Text>
        <Compare size={16} color={ACTION_GREEN} />
      </BasePressable>
    )}
  </View>
)

/**
 * The negative side margins cancel the card's padding and the row's own padding restores it for
 * the links. A lone link stays at the left.
 */
const styles = StyleSheet.create({
  // The line above it runs from edge to edge.
  foot: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 12,
    marginHorizontal: -CARD_PADDING,
    paddingTop: 12,
    paddingHorizontal: CARD_PADDING,
    borderTopWidth: 1,
    borderTopColor: CatalogueColors.divider,
  },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4 },
})
