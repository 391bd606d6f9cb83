/*
 * Shows the search field above the parameters and raises the surrounding sheet when the customer
 * starts to type. The query lives in the caller: each keystroke goes out through setSearchQuery
 * and comes back as searchQuery. Two signals raise the sheet, the focus of the field and the
 * height of the keyboard, and both call the same function. The filtered sections are used only to
 * decide whether there is anything to search.
 */
import { useEffect, useEffectEvent, type RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import type { SnapshotSection } from '@/core/api/health/healthProfileRecords'
import { keyboard } from '@/platform/device/input/keyboard/keyboard'
import { BasePressable } from '@/ui/basics/BasePressable'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Cross, Magnifier } from '@/ui/pictures/signs'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'
import { useIsStillHere } from '@/ui/useIsStillHere'

type ParameterSearchBarProps = {
  /** The sheet around this field. */
  bottomSheetModalRef: RefObject<PageSheetMethods | null>
  snapshotLoading: boolean
  searchQuery: string
  setSearchQuery: (query: string) => void
  /**
   * What the current query has left, so an empty list alone doesn't mean that the member has no
   * values.
   */
  filteredSnapShotData: SnapshotSection[]
}

export function ParameterSearchBar(props: ParameterSearchBarProps) {
  const { bottomSheetModalRef, snapshotLoading, searchQuery, setSearchQuery, filteredSnapShotData } = props
  // Positions count from 0, so 1 is the second one. The ref is read at the time of the call, and
  // nothing happens if the sheet isn't there.
  const raise = () => bottomSheetModalRef.current?.snapToIndex(1)
  // Has to stay above the early returns, because it calls hooks.
  useKeyboardOpening(raise)

  if (snapshotLoading) return <Shimmer style={styles.shimmer} />
  // Without a query, an empty list means that there is nothing to search. With a query the field
  // must stay, or a search without results would take away the means to change or clear it.
  if (filteredSnapShotData.length === 0 && searchQuery === '') return null
  return (
    <View style={styles.field}>
      <BaseTextInput
        accessibilityLabel="Search for Parameters"
        placeholder="Search for Parameters"
        placeholderTextColor={Colors.stone}
        returnKeyType="done"
        autoCorrect={false}
        value={searchQuery}
        onChangeText={setSearchQuery}
        // A browser doesn't tell pages about its keyboard, so the sheet rises here.
        onFocus={raise}
        customStyle={styles.input}
      />
      {searchQuery === '' ? (
        <Magnifier size={20} color={Colors.stone} />
      ) : (
        <BasePressable accessibilityLabel="Clear search" hitSlop={12} onPress={() => setSearchQuery('')}>
          <Cross size={20} color={Colors.stone} />
        </BasePressable>
      )}
    </View>
  )
}

/**
 * Calls onOpen whenever the keyboard reports a height above 0, for as long as the component is
 * still here.
 */
function useKeyboardOpening(onOpen: () => void) {
  const isStillHere = useIsStillHere()
  // The caller passes a new function in each render. The effect event calls the latest one, so the
  // subscription needn't be renewed.
  const report = useEffectEvent((height: number) => {
    if (height > 0 && isStillHere()) onOpen()
  })
  // Subscribes once. What onHeight returns is handed to React as the effect's cleanup.
  useEffect(() => keyboard.onHeight(report), [])
}

const styles = StyleSheet.create({
  shimmer: { height: 42, marginHorizontal: 20, marginBottom: 12, borderRadius: 12 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 42,
    marginHorizontal: 20,
    marginBottom: 12,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: 12,
    backgroundColor: Colors.white,
  },
  input: { flex: 1, height: '100%', padding: 0, fontFamily: Fonts.manropeMedium, fontSize: 14 },
})
