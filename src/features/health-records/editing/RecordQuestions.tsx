/*
 * Renders two single-choice questions, one for the owner and one for the kind. The answers stay
 * with the caller: the chosen values come in as props and new choices go out through callbacks.
 * The kinds come from the caller too, but the possible owners are read from the store.
 */
import { useAppSelector } from '@/core/store/state'
import { recordOwnersOf, type RecordOwner } from '@/features/health-records/editing/recordOwners'
import { FieldValue, FormField } from '@/ui/forms/FormField'
import { SingleSelector } from '@/ui/forms/SingleSelector'

/**
 * `value` is what requests carry, and `RecordEdit` adds an "s" to it to name a tab.
 */
export type RecordKind = { label: string; value: string }

export const REPORT = { label: 'Report', value: 'report' } as const satisfies RecordKind
export const PRESCRIPTION = { label: 'Prescription', value: 'prescription' } as const satisfies RecordKind

type RecordQuestionsProps = {
  owner: RecordOwner
  onOwner: (owner: RecordOwner) => void
  kinds: readonly RecordKind[]
  kind: RecordKind
  onKind: (kind: RecordKind) => void
}

/** Asks whose record it is, and of which kind. */
export function RecordQuestions({ owner, onOwner, kinds, kind, onKind }: RecordQuestionsProps) {
  // Before the family has loaded, this list holds only `MYSELF`, though `owner` may already be a
  // relative.
  const owners = recordOwnersOf(useAppSelector(state => state.user.customer_relations))
  return (
    <>
      <Question
        text="Who is the record for?"
        titleText="RECORD FOR"
        values={owners}
        chosen={owner}
        onChoose={onOwner}
      />
      <Question
        text="Type of record"
        titleText="SELECT TYPE"
        values={kinds}
        chosen={kind}
        onChoose={onKind}
      />
    </>
  )
}

type QuestionProps<Value> = {
  text: string
  titleText: string
  values: readonly Value[]
  chosen: Value
  onChoose: (value: Value) => void
}

/**
 * The label shown comes from `chosen`, not from a search in `values`, so an owner who isn't listed
 * yet still appears by name. The cast relies on the selector handing back one of the given values.
 */
function Question<Value extends { label: string; value: unknown }>(props: QuestionProps<Value>) {
  const { text, titleText, values, chosen, onChoose } = props
  return (
    <FormField label={text}>
      <SingleSelector
        titleText={titleText}
        selectableValues={values}
        selectedValue={chosen}
        onSelect={value => onChoose(value as Value)}
        renderValue={() => <FieldValue value={chosen.label} placeholder="" />}
        buttonProps={{ accessibilityLabel: `${text} ${chosen.label}` }}
      />
    </FormField>
  )
}
