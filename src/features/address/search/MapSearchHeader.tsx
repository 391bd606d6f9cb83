/*
 * Joins the search field, the list of matches and the texts for an empty or failed search. Typing
 * goes to usePlaceSearch, which holds the text, the results and the requests, and its results
 * decide what stands below the field. A pressed row is picked there too, and the parent can call
 * that off through the ref. A timer kept here reports the typed text to analytics.
 */
import { useImperativeHandle, useRef, type Ref } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllButFirebase } from '@/analytics/sendEvent'
import type { PlaceDetails, Prediction } from '@/features/address/places/placeRecords'
import { AddressSearchHeaderComponent } from '@/features/address/search/AddressSearchHeaderComponent'
import { SelectAddressSearchItem } from '@/features/address/search/SelectAddressSearchItem'
import { TYPING_PAUSE_MS, usePlaceSearch } from '@/features/address/search/usePlaceSearch'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Pin } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { useBackButton } from '@/ui/useBackButton'

export type MapSearchHandle = {
  /** Ignores a pressed row whose details haven't come yet. */
  dropPick(): void
}

type MapSearchHeaderProps = {
  ref?: Ref<MapSearchHandle>
  /**
   * Called once the details of a pressed row have come. A pick that failed or was dropped doesn't
   * lead here.
   */
  locationFromSearch?: (prediction: Prediction, details: PlaceDetails) => void
  /** Called with true while the field is in use, as the keyboard may change the screen's layout. */
  setDisableFindDimensions?: (isDisabled: boolean) => void
}

/** Floats at the top of its parent, which fills the screen, and keeps clear of the status bar by itself. */
export function MapSearchHeader({ ref, locationFromSearch, setDisableFindDimensions }: MapSearchHeaderProps) {
  const { top } = useSafeAreaInsets()
  const { locationSearchText, results, isSearching, search, pick, dropPick } =
    usePlaceSearch(locationFromSearch)
  // Without a dependency list the handle is renewed on each render, so it holds the current
  // dropPick.
  useImperativeHandle(ref, () => ({ dropPick }))
  const queryEventTimer = useRef<ReturnType<typeof setTimeout>>(undefined)

  // Emptying the text also ends the running request and sets isSearching to false, so the next
  // press of the field's "Back" leaves the screen.
  function endSearch() {
    Keyboard.dismiss()
    search('')
  }
  useBackButton(endSearch, isSearching)

  // Each letter restarts the wait, so "ab" followed by "abc" within 300 ms is reported as "abc"
  // alone. Unlike the search, the report has no least length.
  function changeText(text: string) {
    search(text)
    clearTimeout(queryEventTimer.current)
    queryEventTimer.current = setTimeout(() => reportQuery(text), TYPING_PAUSE_MS)
  }

  // At most one of the three pieces shows below the bar, and none while results is undefined.
  // 'failed' is a string of length 6, so it doesn't pass for an empty list, and Array.isArray
  // keeps it away from the rows.
  return (
    <View style={styles.header}>
      <View style={[styles.bar, { paddingTop: top + 12 }]}>
        <AddressSearchHeaderComponent
          locationSearchText={locationSearchText}
          onChangeText={changeText}
          onClear={() => search('')}
          endSearch={isSearching ? endSearch : undefined}
          setDisableFindDimensions={setDisableFindDimensions}
        />
      </View>
      {results === 'failed' && (
        <NoPlaces text="The search didn’t work. Check your connection and try again." />
      )}
      {results?.length === 0 && (
        <NoPlaces text="Can’t find exact matches for your search. Try using another search term." />
      )}
      {Array.isArray(results) && results.length > 0 && (
        <ScrollView keyboardShouldPersistTaps="always" style={styles.list}>
          {results.map((item, index) => (
            <SelectAddressSearchItem
              key={item.place_id}
              item={item}
              index={index}
              onPress={() => {
                // The list lets taps through while the keyboard is up and doesn't close it, so the
                // press has to.
                Keyboard.dismiss()
                void pick(item)
              }}
            />
          ))}
        </ScrollView>
      )}
    </View>
  )
}

const reportQuery = (query: string) => sendToAllButFirebase(EventNames.appAddressSearchQuery, { query })

const NoPlaces = ({ text }: { text: string }) => (
  <View role="status" style={styles.noPlaces}>
    <Pin size={32} color={Colors.grey40} />
    <Text style={styles.noPlacesText}>{text}</Text>
  </View>
)

/**
 * The list doesn't grow beyond its rows, so a short one leaves the map free. A long one scrolls
 * once the header reaches 75% of its parent's height.
 */
const styles = StyleSheet.create({
  header: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 2,
    maxHeight: '75%',
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    backgroundColor: Colors.white,
    boxShadow: `0 2px 12px ${withOpacity(Colors.black, 0.12)}`,
  },
  bar: { paddingHorizontal: H(16), paddingBottom: 12 },
  list: { flexGrow: 0, marginBottom: 8 },
  noPlaces: { alignItems: 'center', gap: 8, paddingHorizontal: H(40), paddingTop: 12, paddingBottom: 28 },
  noPlacesText: {
    color: Colors.slate,
    fontFamily: Fonts.manropeMedium,
    fontSize: H(13),
    textAlign: 'center',
  },
})
