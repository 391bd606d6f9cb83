/*
 * Renders two accordions of removable conditions and one bottom sheet that can fill either of
 * them. Pressing "Add Conditions" notes the target list and copies its conditions into a draft,
 * which the toggles in the sheet then change. Saving turns the draft into a list and hands it to
 * the editor, which holds both lists. Removing a row goes straight to the editor, past the draft.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import type { HealthConditionTag } from '@/core/api/health/healthProfileRecords'
import {
  buildConditionList,
  selectionOf,
  toggleChildTag,
  toggleMasterTag,
  type SelectedCondition,
} from '@/features/health-profile/conditions/conditionList'
import { SelectHealthConditionBottomSheet } from '@/features/health-profile/conditions/SelectHealthConditionBottomSheet'
import { Accordion } from '@/features/health-profile/member-editor/Accordion'
import { Panel } from '@/features/health-profile/member-editor/formRows'
import type { MemberEditor } from '@/features/health-profile/member-editor/useMemberEditor'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Cross, Plus } from '@/ui/pictures/signs'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'

/**
 * Here list is the editor's field name as well as the React key, and "as const" keeps it a literal
 * type, so that editor[list] can be checked. The titles are compared with expanded, so they must
 * differ from those of the form's other sections.
 */
const SECTIONS = [
  { list: 'health_conditions', title: 'Medical Conditions' },
  { list: 'family_conditions', title: 'Family History' },
] as const

type ConditionSectionsProps = {
  editor: MemberEditor
  /** The title of the open section. */
  expanded: string
  setExpanded: (title: string) => void
}

/** The member's own conditions, and those that run in the family. One sheet serves for choosing both. */
export function ConditionSections({ editor, expanded, setExpanded }: ConditionSectionsProps) {
  const { masterTags, changeConditions } = editor
  const conditionsSheetRef = useRef<SheetMethods>(null)
  // The list that the sheet is filling. onConditionSave reads it to know where the draft belongs.
  const [target, setTarget] = useState<(typeof SECTIONS)[number]['list']>('health_conditions')
  // A draft, separate from the editor's lists. addTo fills it anew each time, so choices that were
  // not saved are gone at the next opening.
  const [selectedConditions, setSelectedConditions] = useState<SelectedCondition[]>([])
  const [conditionAccordion, setConditionAccordion] = useState<RecordId>()

  // The sheet offers the master tags, so opening it goes through withMasterTags. If the list comes
  // back empty, the sheet stays shut and the button can be pressed again.
  const addTo = (list: typeof target) =>
    editor.withMasterTags(() => {
      setTarget(list)
      setSelectedConditions(selectionOf(editor[list]))
      conditionsSheetRef.current?.present()
    })

  // An unknown masterId changes nothing. The updater form builds on the latest selection, so quick
  // presses do not overwrite one another.
  function toggleCondition(id: RecordId, masterId: RecordId) {
    const master = masterTags.find(tag => tag.id === masterId)
    if (master) setSelectedConditions(selected => toggleChildTag(selected, id, master))
  }

  function onConditionSave() {
    const isFamily = target === 'family_conditions'
    // The old list goes in too, because a stored condition may be missing from the master tags.
    // With such a Gout stored and Diabetes chosen, the result holds both.
    const list = buildConditionList(masterTags, selectedConditions, isFamily, editor[target])
    changeConditions({ [target]: list })
    conditionsSheetRef.current?.dismiss()
  }

  return (
    <>
      {SECTIONS.map(({ list, title }) => (
        <Accordion
          key={list}
          title={title}
          isLast={list === 'family_conditions'}
          {...{ expanded, setExpanded }}
        >
          <Panel>
            {editor[list].map(tag => (
              <ConditionRow
                key={tag.master_tag_id}
                tag={tag}
                onRemove={() => changeConditions({ [list]: editor[list].filter(other => other !== tag) })}
              />
            ))}
            <BasePressable disabled={editor.isBusy} onPress={() => addTo(list)} customStyle={styles.add}>
              <Plus size={18} color={Colors.deepGreen120} />
              <Text style={styles.addLabel}>Add Conditions</Text>
            </BasePressable>
          </Panel>
        </Accordion>
      ))}
      <SelectHealthConditionBottomSheet
        conditions={masterTags}
        handleConditionToggle={id => setSelectedConditions(selected => toggleMasterTag(selected, id))}
        isLoading={false}
        {...{ conditionsSheetRef, selectedConditions, conditionAccordion, setConditionAccordion }}
        {...{ toggleCondition, onConditionSave }}
      />
    </>
  )
}

/**
 * The parent's onRemove filters by object identity, so it has to be given the very tag object that
 * stands in the editor's list, not a copy.
 */
const ConditionRow = ({ tag, onRemove }: { tag: HealthConditionTag; onRemove: () => void }) => (
  <View style={styles.condition}>
    <Text style={styles.name}>{tag.name}</Text>
    <BasePressable
      accessibilityLabel={`Remove ${tag.name}`}
      hitSlop={8}
      onPress={onRemove}
      customStyle={styles.remove}
    >
      <Cross size={18} color={Colors.grey80} />
    </BasePressable>
  </View>
)

const styles = StyleSheet.create({
  condition: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 16,
    paddingRight: 10,
    borderBottomWidth: 1,
    borderColor: Colors.grey10,
  },
  name: { flex: 1, fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20 },
  remove: { padding: 8 },
  add: { minHeight: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  addLabel: { fontFamily: Fonts.manropeBold, fontSize: 14, color: Colors.deepGreen120 },
})
