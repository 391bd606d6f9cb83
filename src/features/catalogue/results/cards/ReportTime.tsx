/*
 * Draws the description and the time of a report in one of two forms, chosen by whether a popular
 * tag is passed. Without the tag they form an ordinary fact with a clock; with it they stand in a
 * gradient banner that starts at the card's left edge, led by the tag's own text.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import type { SearchTestResult } from '@/core/api/catalogueRecords'
import { CatalogueColors } from '@/features/catalogue/colors'
import { CARD_PADDING, cardText } from '@/features/catalogue/results/cards/cardStyles'
import { Fact } from '@/features/catalogue/results/cards/facts'
import type { ResultTag } from '@/features/catalogue/results/cards/useResultTags'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Clock, Lightning } from '@/ui/pictures/factIcons'
import { Text } from '@/ui/text/Text'

type ReportTimeProps = { information: SearchTestResult['appTatInformation']; popular?: ResultTag }

/** When the report is ready: a plain line, or a banner on a popular product. */
export function ReportTime({ information, popular }: ReportTimeProps) {
  // Without information there is no banner either, even if the product is popular.
  if (!information) return null
  const { description = '', tat_string: time } = information
  if (!popular)
    return (
      <Fact Icon={Clock}>
        {`${description} `}
        <Text style={styles.time}>{time}</Text>
      </Fact>
    )
  // A tag with an empty text still gets the banner, just without the leading words.
  return (
    <LinearGradient
      colors={[CatalogueColors.popularTop, CatalogueColors.popularBottom]}
      style={styles.banner}
    >
      <Lightning />
      <Text style={styles.bannerText}>
        {popular.text ? <Text style={styles.bannerBold}>{`${popular.text} `}</Text> : null}
        {`${description} `}
        <Text style={styles.bannerBold}>{time}</Text>
      </Text>
    </LinearGradient>
  )
}

/**
 * The banner's negative margin cancels the card's padding of 15, and its own left padding of 16
 * brings the content back to 1 point inside the card's other content.
 */
const styles = StyleSheet.create({
  time: { ...cardText.fact, fontFamily: Fonts.montserratBold, color: Colors.tangerine },
  banner: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    marginTop: 8,
    marginLeft: -CARD_PADDING,
    paddingLeft: CARD_PADDING + 1,
    paddingRight: 14,
    paddingVertical: 4,
    borderTopRightRadius: 13,
    borderBottomRightRadius: 13,
  },
  bannerText: { ...cardText.strong, flexShrink: 1, color: Colors.white },
  bannerBold: { ...cardText.fact, fontFamily: Fonts.montserratBold, color: Colors.white },
})
