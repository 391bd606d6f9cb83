/*
 * Shows suggestions for a typed name, with a last row that takes the name as it was typed. The
 * list carries both: its last entry is that name, and the entries before it are the matches.
 * Either kind of tap ends in `onCustomerSelection`, and the flags passed along tell the two apart.
 */
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import type {
  GivenDetails,
  Suggestion,
} from '@/features/member-details/doctor/suggestions/useCustomerAutocompleteList'
import { keepFieldFocused } from '@/platform/device/input/pressing'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type AutoCompleteListProps = {
  /** Its last entry is the typed name. */
  customerList: Suggestion[]
  /**
   * Gets `shouldResetOnEdit` as true for a match and false for the typed name.
   */
  onCustomerSelection: (picked: GivenDetails) => void
  style?: StyleProp<ViewStyle>
}

export function AutoCompleteList({ customerList, onCustomerSelection, style }: AutoCompleteListProps) {
  // An empty list draws nothing. With one entry there are no matches, and just the "+Add" row
  // appears.
  const typed = customerList.at(-1)
  if (!typed) return null

  // Repeats the number and the thread id under the names that `GivenDetails` uses; the spread
  // keeps the entry's other fields.
  const pick = (entry: Suggestion) =>
    onCustomerSelection({
      ...entry,
      phoneNumber: entry.mobile_number,
      threadId: entry.thread_id,
      isAutoCompleted: true,
      shouldResetOnEdit: true,
    })

  // The name field closes the suggestions when it loses focus, so a press must not take the focus
  // away before it counts; `keepFieldFocused` and "always" serve that. `slice(0, -1)` leaves out
  // the typed name, which has its own row: three entries give two matches and one "+Add" row.
  // Positions serve as keys, so two matches with the same name and number do not collide.
  return (
    <View {...keepFieldFocused} style={[styles.box, style]}>
      <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="always" contentContainerStyle={styles.rows}>
        {customerList.slice(0, -1).map((entry, position) => (
          <BasePressable
            key={position}
            testID={`auto-complete-item-${position}`}
            onPress={() => pick(entry)}
            customStyle={[styles.row, styles.divided]}
          >
            <Text style={styles.name}>
              {entry.name}
              <Text style={styles.number}> ({entry.mobile_number})</Text>
            </Text>
          </BasePressable>
        ))}
        <BasePressable
          testID="add-item"
          onPress={() =>
            onCustomerSelection({ name: typed.name, isAutoCompleted: true, shouldResetOnEdit: false })
          }
          customStyle={styles.row}
        >
          <Text style={styles.add}>+Add ‘{typed.name}’</Text>
        </BasePressable>
      </ScrollView>
    </View>
  )
}

/**
 * The height of 300 is a default, since the caller's style comes later in the array and can
 * override it. Beyond the limit the rows scroll.
 */
const styles = StyleSheet.create({
  box: {
    maxHeight: 300,
    borderRadius: H(12),
    borderWidth: 1,
    borderColor: Colors.grey10,
    backgroundColor: Colors.white,
    boxShadow: `0px 6px 16px ${withOpacity(Colors.black, 0.12)}`,
  },
  rows: { paddingHorizontal: H(16) },
  row: { minHeight: 44, justifyContent: 'center', paddingVertical: H(8) },
  divided: { borderBottomWidth: 1, borderBottomColor: Colors.grey10 },
  name: { fontFamily: Fonts.manropeSemiBold, fontSize: H(14) },
  number: { color: Colors.stone, fontFamily: Fonts.manropeMedium, fontSize: H(12) },
  add: { color: Colors.orange120, fontFamily: Fonts.manropeBold, fontSize: H(14) },
})
