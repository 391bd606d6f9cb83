/*
 * Draws one panel with a choice row for each entry of `HABITS`. A press on an option sends its
 * text out through `handleChange`, and the option is marked once that text comes back in
 * `formData`. The parent holds the open row's field in `accordian`, so opening one row here closes
 * the others.
 */
import { CapitalizeFirstLetter } from '@/core/text'
import { ChoiceRow, Panel } from '@/features/health-profile/member-editor/formRows'
import type { HandleChange, MemberFormData } from '@/features/health-profile/member-editor/memberForm'
import { SelectButton, SelectButtonStraight } from '@/features/health-profile/member-editor/SelectButtons'

const HOW_OFTEN = ["I don't", 'Occasionally', 'Regularly']
/**
 * The texts in `values` are both shown and stored in the form. `as const` keeps each `field` a
 * literal name, which `formData[field]` needs.
 */
const HABITS = [
  { field: 'smoking', values: ['Yes', 'No'], Option: SelectButton },
  { field: 'drinking', values: HOW_OFTEN, Option: SelectButtonStraight },
  { field: 'workout', values: HOW_OFTEN, Option: SelectButtonStraight },
] as const

type LifestyleProps = {
  formData: MemberFormData
  handleChange: HandleChange
  /** The field whose options are open. */
  accordian: string
  setAccordian: (field: string) => void
}

export const Lifestyle = ({ formData, handleChange, accordian, setAccordian }: LifestyleProps) => (
  <Panel>
    {HABITS.map(({ field, values, Option }) => (
      <ChoiceRow
        key={field}
        label={CapitalizeFirstLetter(field)}
        value={formData[field]}
        placeholder="Select"
        isOpen={accordian === field}
        setOpen={isOpen => setAccordian(isOpen ? field : '')}
      >
        {values.map(value => (
          <Option key={value} selected={formData[field] === value} {...{ field, value, handleChange }} />
        ))}
      </ChoiceRow>
    ))}
  </Panel>
)
