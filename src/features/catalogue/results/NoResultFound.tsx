/*
 * Tells the customer that a search found nothing and offers help with the booking through
 * `AssistedPurchase`, which gets the search term. On mounting it reports one impression with the
 * page and the city.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { AssistedPurchase } from '@/features/assisted-purchase/AssistedPurchase'
import { AssistedPurchaseEvents } from '@/features/assisted-purchase/AssistedPurchaseEvents'
import { NoSearchFound } from '@/features/catalogue/results/pictures/NoSearchFound'
import { Colors } from '@/ui/kit/colors'
import { H } from '@/ui/scale'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type NoResultFoundProps = { searchTerm: string; pageType: string; selectedCityCode: string }

export function NoResultFound({ searchTerm, pageType, selectedCityCode }: NoResultFoundProps) {
  // An effect event sees the props of the latest render without being a dependency, so the effect
  // below can keep its empty list.
  const reportImpression = useEffectEvent(() =>
    AssistedPurchaseEvents.searchImpression({ pageName: pageType, cityCode: selectedCityCode }),
  )
  // Reports once per mount, so a change of city alone sends nothing more. In the result tabs a new
  // search term does, because `SearchSectionList` puts the term in the key of its scroll view and
  // so mounts this afresh.
  useEffect(() => reportImpression(), [])

  return (
    <View style={styles.area}>
      <NoSearchFound />
      <Heading style={styles.heading}>No results found!</Heading>
      <Text style={styles.offer}>{"Can't find the test? We will help you book it."}</Text>
      <View style={styles.channels}>
        <AssistedPurchase
          pageType={pageType}
          searchQuery={searchTerm}
          channelCalledFrom="search"
          backgroundEnabled
          isPrescriptionChannelDisabled
          occupyFullWidth
          textAlignStart
          bottomShadowEnabled
        />
      </View>
    </View>
  )
}

/**
 * `channels` stretches itself, since the area centres its children and would otherwise leave them
 * only as wide as their content.
 */
const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: H(16),
  },
  heading: { marginTop: 16, fontSize: H(18), textAlign: 'center' },
  offer: { marginTop: 4, fontSize: H(13), lineHeight: H(20), color: Colors.slate, textAlign: 'center' },
  channels: { alignSelf: 'stretch', marginTop: 20 },
})
