/*
 * Shows the tags of the prescription, each with a button to remove it, and opens a sheet to change
 * them. Both lists belong to `usePrescription`: `tags` are shown in the box, while `ticked` is
 * what the sheet marks. Presses in the sheet go through the toggles, and saving calls `takeTicked`
 * with the conditions and closes the sheet. The conditions come from the screen and are loaded
 * again on a press if there are none.
 */
import { useRef, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import type { MasterHealthTag } from '@/core/api/health/healthProfileRecords'
import { showErrorToast } from '@/core/messages/toast'
import { SelectHealthConditionBottomSheet } from '@/features/health-profile/conditions/SelectHealthConditionBottomSheet'
import { ChoiceBox } from '@/features/health-uploads/InputBox'
import type { usePrescription } from '@/features/health-uploads/prescription/usePrescription'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { ChevronDown, Cross } from '@/ui/pictures/signs'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

type TaggedConditionsProps = {
  prescription: ReturnType<typeof usePrescription>
  /** The conditions to choose from. Empty until they have come. */
  conditions: MasterHealthTag[]
  /** Loads the conditions again. Never rejects. */
  loadConditions: () => Promise<MasterHealthTag[] | undefined>
}

/** The health conditions that a prescription is for. */
export function TaggedConditions({ prescription, conditions, loadConditions }: TaggedConditionsProps) {
  const { tags, ticked, toggleMaster, toggleChild, takeTicked, removeTag } = prescription
  const sheet = useRef<SheetMethods>(null)
  // The id of one condition or undefined, so the sheet is never told of two unfolded ones.
  const [unfolded, setUnfolded] = useState<RecordId>()
  const [, run] = useOneAtATime()
  const isStillHere = useIsStillHere()

  // The sheet opens only with conditions: if the customer saved an empty list, all tags would be lost.
  const open = () =>
    run(async () => {
      Keyboard.dismiss()
      // The result of the load is used directly, because `conditions` here is still the empty list
      // of the render in which the press happened. The sheet gets the new list through its prop.
      const known = conditions.length > 0 ? conditions : await loadConditions()
      // The load may take a while, and the customer may have left by then. Neither the sheet nor
      // the error should appear after that.
      if (!isStillHere()) return
      if (known?.length) sheet.current?.present()
      else showErrorToast('Something went wrong, please try again')
    })

  // Ticks are taken over here and nowhere else in this component, before the sheet is told to
  // close.
  function save() {
    takeTicked(conditions)
    sheet.current?.dismiss()
  }

  return (
    <>
      <ChoiceBox
        label="Tag Health Conditions (optional)"
        placeholder="Select conditions"
        icon={<ChevronDown size={20} color={Colors.grey80} />}
        onPress={open}
      >
        {tags.map(({ master_tag_id: id, name }) => (
          <View key={id} style={styles.tag}>
            <Text style={styles.name}>{name}</Text>
            <BasePressable accessibilityLabel={`Remove ${name}`} hitSlop={8} onPress={() => removeTag(id)}>
              <Cross size={18} color={Colors.grey80} />
            </BasePressable>
          </View>
        ))}
      </ChoiceBox>
      <SelectHealthConditionBottomSheet
        conditionsSheetRef={sheet}
        conditions={conditions}
        selectedConditions={ticked}
        conditionAccordion={unfolded}
        setConditionAccordion={setUnfolded}
        handleConditionToggle={toggleMaster}
        toggleCondition={(id, masterId) => {
          // The sheet reports ids, but `toggleChild` needs the whole master record. If the id
          // isn't in the list, the press does nothing.
          const master = conditions.find(condition => condition.id === masterId)
          if (master) toggleChild(id, master)
        }}
        onConditionSave={save}
        isLoading={false}
      />
    </>
  )
}

const styles = StyleSheet.create({
  tag: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 14,
    borderRadius: 8,
    backgroundColor: Colors.grey05,
  },
  name: { flex: 1, fontSize: 14 },
})
