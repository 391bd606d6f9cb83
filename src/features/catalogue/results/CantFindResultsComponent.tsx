/*
 * Tells the customer that a search found nothing and offers a chat with support. A press on the
 * button logs the search term, then hands the WhatsApp redirect a message that names the term and
 * the city, so that support knows what was looked for and where.
 */
import { StyleSheet, View } from 'react-native'
import { MixpanelInstanceEvent } from '@/analytics/mixpanelEvents'
import { DEFAULT_LOCATION } from '@/core/location/cities'
import type { CityRecord } from '@/core/location/cities'
import { redirectToWhatsapp } from '@/core/supportChat'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { SupportChat } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

/**
 * The location may be absent or lack some of its fields, which is why the handler has a default to
 * turn to.
 */
type CantFindResultsProps = { searchTerm: string; currentLocation?: Partial<CityRecord> }

export function CantFindResultsComponent({ searchTerm, currentLocation }: CantFindResultsProps) {
  function contactSupport() {
    // The name decides for both fields, so that name and code come from one record. A location
    // with the code "MUM" but no name gives the default's name and the default's code, not a mix
    // of the two.
    const { name, city_code } = currentLocation?.name ? currentLocation : DEFAULT_LOCATION
    // Logged first, since the redirect may take the customer out of the app.
    MixpanelInstanceEvent('No search results - Contact support', { search: searchTerm })
    redirectToWhatsapp(
      `Hi, help me finding tests/checkups for this search query "${searchTerm}" in ${name} ( ${city_code} ).`,
    )
  }

  return (
    <View style={styles.block}>
      <Heading style={styles.heading}>Oops! No result found</Heading>
      <Text style={styles.hint}>Please try again or browse through our full list of tests</Text>
      <View style={styles.card}>
        <Text style={styles.question}>{"Can't find the test / checkup you are looking for?"}</Text>
        <Text style={styles.hint}>
          Our support team can help you book the test / checkup you are looking for
        </Text>
        <BasePressable testID="go-back-to-add-tests" onPress={contactSupport} customStyle={styles.button}>
          <Text style={styles.label}>Contact support</Text>
          <SupportChat size={20} color={Colors.white} />
        </BasePressable>
      </View>
    </View>
  )
}

/**
 * `flexGrow` lets the block fill a taller scroll area, so that its content can stand in the
 * middle. The card stretches itself, as the block's centring would otherwise shrink it to the
 * width of its content.
 */
const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: H(16) },
  heading: { fontSize: H(18), textAlign: 'center' },
  hint: { marginTop: 4, fontSize: H(13), lineHeight: H(20), color: Colors.slate, textAlign: 'center' },
  card: {
    alignSelf: 'stretch',
    marginTop: 20,
    padding: H(16),
    borderRadius: 16,
    backgroundColor: Colors.white,
  },
  question: { fontFamily: Fonts.montserratSemiBold, fontSize: H(14), lineHeight: H(20), textAlign: 'center' },
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginTop: 16,
    borderRadius: 10,
    backgroundColor: Colors.deepGreen100,
  },
  label: { fontFamily: Fonts.montserratSemiBold, fontSize: H(14), color: Colors.white },
})
