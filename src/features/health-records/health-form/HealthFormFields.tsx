/*
 * Draws the editable health form and hands picks, texts and blurs to the object from
 * `createHealthForm`, which keeps the state and sends the saves. The component creates that object
 * once, reads its state through `useSyncExternalStore`, and passes it the newest host and details
 * in effects. Height and diseases are sent when their selector closes, weight and habits on the
 * pick itself, texts on blur, and Save sends what is left. When the component goes away, texts
 * that are still unsaved are sent, too.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import type { HealthDetails } from '@/core/api/customerRecords'
import { useAppDispatch } from '@/core/store/state'
import { getPatientDetails, getPatientMemberList } from '@/core/user/userOperations'
import {
  createHealthForm,
  selectedDiseases,
  shownValues,
  type HealthFormHost,
  type TextField,
} from '@/features/health-records/health-form/healthForm'
import {
  activityHabitList,
  heightsList,
  smokingHabitList,
  weightsList,
} from '@/features/health-records/health-form/healthOptions'
import { heightLabel } from '@/features/health-records/health-form/healthValues'
import { system } from '@/platform/device/system'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { DateSelector } from '@/ui/forms/DateSelector'
import { DualValueSelector } from '@/ui/forms/DualValueSelector'
import { FieldValue, FormField } from '@/ui/forms/FormField'
import { formSubmitLook } from '@/ui/forms/FormSubmit'
import { MultiSelector } from '@/ui/forms/MultiSelector'
import { labelOf } from '@/ui/forms/selectorValues'
import { SingleSelector } from '@/ui/forms/SingleSelector'
import { AppError } from '@/ui/inputs/AppError'
import { AppInput } from '@/ui/inputs/AppInput'
import { SquareCheckOff, SquareCheckOn } from '@/ui/pictures/checks'

/**
 * `onBirthDateSaved` is left out because the component supplies it itself, with the store's
 * `dispatch`.
 */
type HealthFormFieldsProps = Omit<HealthFormHost, 'onBirthDateSaved'> & {
  details: HealthDetails
}

/**
 * Scroll offset for a birth date that Save has refused. It is fixed, not measured, so it depends
 * on the heights of the two fields above the birth date.
 */
const BIRTH_DATE_AT = 100
/** The free space above a text field that the form has scrolled out of the keyboard's way. */
const ABOVE_FIELD = 60

export function HealthFormFields({ person, details, reload, isSharedWithOthers }: HealthFormFieldsProps) {
  const dispatch = useAppDispatch()
  // A new object on every render, so its `reload` and `person` are those of the latest props.
  const host: HealthFormHost = {
    person,
    reload,
    isSharedWithOthers,
    onBirthDateSaved() {
      void dispatch(getPatientMemberList())
      void dispatch(getPatientDetails())
    },
  }
  // The form takes the person's id from this first host and keeps it for its requests. A different
  // person therefore needs a new mount, which the `key` in `HealthTab` brings about.
  const [form] = useState(() => createHealthForm(details, host))
  const state = useSyncExternalStore(form.subscribe, form.current)
  // Has no dependency list on purpose: after each render the form must hold the newest host, or a
  // save would send old member fields. `follow` and `show` return nothing, so React gets no
  // cleanup function from these short arrows.
  useEffect(() => form.follow(host))
  // Replaces the stored record only. The customer's unsaved picks and texts lie over it in
  // `shownValues`, so a reload can't wipe them out.
  useEffect(() => form.show(details), [form, details])
  // `form` stays the same for the life of the component, so the cleanup belongs to its end. The
  // saves that `saveTexts` starts there run on in the form's queue and don't need the component.
  useEffect(() => {
    const stopAsking = form.updateChronicDiseaseList()
    return () => {
      stopAsking()
      form.saveTexts()
    }
  }, [form])

  const scroller = useRef<ScrollView>(null)
  // `texts` is what remains after the picked values, and `textField` reads its three fields from
  // it by name.
  const { height, weight, activityLevel, smokingActivity, ...texts } = shownValues(state)
  const diseases = selectedDiseases(state)

  // Called as a function, not rendered as `<textField />`. A component defined in here would be a
  // new type on every render, so React would mount the input again and it would lose the focus at
  // each letter. On focus, a field at 700 scrolls the form to 640.
  const textField = (label: string, field: TextField, save: () => void) => (
    <TextArea
      label={label}
      value={texts[field]}
      onChangeText={text => form.typeText(field, text)}
      // Wait a tick: only then has the field really lost its focus.
      onBlur={() => setTimeout(save, 0)}
      onFocusAt={y => scroller.current?.scrollTo({ y: y - ABOVE_FIELD })}
    />
  )

  // Height has two parts, so `updateHeight` just keeps a pick and closing the selector sends both
  // parts as one value. Ticked diseases are collected in the same way. For the weight, `parseInt`
  // turns a text such as "58.50" into "58 Kgs" to match an entry of the list.
  return (
    <ScrollView
      ref={scroller}
      // A `KeyboardAvoidingView` doesn't know how much of the screen lies above the form. This setting does.
      automaticallyAdjustKeyboardInsets
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.form}
    >
      <FormField label="Height">
        <DualValueSelector
          selectableValues={heightsList}
          selectedValue={{ value1: height.feet, value2: height.inches }}
          onSelect={form.updateHeight}
          onClose={form.autoSaveHeight}
          titleText="SELECT HEIGHT"
          renderValue={() => <FieldValue value={heightLabel(height)} placeholder="_ feet  _ inches" />}
        />
      </FormField>
      <FormField label="Weight">
        <SingleSelector
          selectableValues={weightsList}
          // Whole kilograms, as in the list. So the list opens near the stored weight.
          selectedValue={`${parseInt(weight, 10)} Kgs`}
          onSelect={value => form.autoSaveWeight(labelOf(value))}
          titleText="SELECT WEIGHT"
          renderValue={() => <FieldValue value={weight} placeholder="Select Weight" />}
        />
      </FormField>
      <FormField label="Birthdate">
        <DateSelector
          date={state.birthDate}
          updateDate={form.updateBirthDate}
          autoSaveBirthDate={form.autoSaveBirthDate}
        />
        <AppError error={state.dateError} />
      </FormField>
      <FormField label="Activity level (exercise)">
        <SingleSelector
          selectableValues={activityHabitList}
          selectedValue={activityLevel}
          onSelect={value => form.autoSaveActivity(labelOf(value))}
          titleText="SELECT ACTIVITY"
          renderValue={() => <FieldValue value={activityLevel} placeholder="Select Activity level" />}
        />
      </FormField>
      <FormField label="Smoking">
        <SingleSelector
          selectableValues={smokingHabitList}
          selectedValue={smokingActivity}
          onSelect={value => form.autoSaveSmoking(labelOf(value))}
          titleText="SELECT SMOKING"
          renderValue={() => <FieldValue value={smokingActivity} placeholder="Select Smoking" />}
        />
      </FormField>
      <FormField label="Chronic diseases">
        <MultiSelector
          selectableValues={state.selectableDiseases}
          selectedValues={diseases}
          onSelect={value => form.updateChronicDiseases(labelOf(value))}
          onClose={form.saveChronicDiseaases}
          titleText="SELECT DISEASES"
          selectedItemIcon={<SquareCheckOn size={20} />}
          defaultItemIcon={<SquareCheckOff size={20} />}
          renderValue={() => (
            <FieldValue
              value={diseases.length > 0 ? `${diseases.length} selected` : ''}
              placeholder="Select disease"
            />
          )}
        />
      </FormField>
      {textField('Other chronic diseases / notes', 'otherChronicDisease', form.saveOtherChronicDisease)}
      {textField('Medicine allergies', 'medicineAllergies', form.saveMedicineAllergies)}
      {textField('Other allergies', 'otherAllergies', form.saveOtherAllergies)}
      <SubmitButton
        buttonText="Save"
        aria-busy={state.saves > 0}
        // The press on this button makes the last field save itself. The button must still take the press, so it isn't
        // disabled.
        renderText={state.saves > 0 ? () => <MiniLoader style={styles.loader} /> : undefined}
        onSubmit={() => {
          // This takes the focus from a text field, whose blur then starts a timer for its own
          // save. `saveProfile` has queued the whole form before that timer fires. The field's
          // save checks again when its turn comes, and sends nothing if the text has gone out with
          // the form.
          Keyboard.dismiss()
          // False means a wrong birth date and nothing else. Requests that fail later are reported
          // by the form itself.
          if (!form.saveProfile()) scroller.current?.scrollTo({ y: BIRTH_DATE_AT })
        }}
        buttonStyle={[formSubmitLook.button, styles.save]}
        textStyle={formSubmitLook.text}
      />
    </ScrollView>
  )
}

/**
 * Everything except `label` and `onFocusAt` is passed on to `AppInput` unchanged.
 */
type TextAreaProps = {
  label: string
  value: string
  onChangeText: (text: string) => void
  onBlur: () => void
  /** An iPhone doesn't move a tall field out of the keyboard's way, so the form scrolls. */
  onFocusAt: (y: number) => void
}

function TextArea({ label, onFocusAt, ...field }: TextAreaProps) {
  // Written on layout and read on focus. It is a ref because a new position needs no new render.
  // `layout.y` counts from the parent, so the outer `View` must stay a direct child of the
  // scrolled content for `scrollTo` to fit.
  const place = useRef(0)
  return (
    <View onLayout={({ nativeEvent }) => (place.current = nativeEvent.layout.y)}>
      <FormField label={label}>
        <AppInput
          {...field}
          accessibilityLabel={label}
          onFocus={() => system.os === 'ios' && onFocusAt(place.current)}
          multiline
          numberOfLines={4}
          placeholder="Write here ..."
          style={styles.text}
        />
      </FormField>
    </View>
  )
}

/**
 * The negative margins of `loader` take 48 points off the height it claims, so the button doesn't
 * grow while it saves. `textAlignVertical` is for Android, which would centre the text in a tall
 * input.
 */
const styles = StyleSheet.create({
  form: { gap: 24, paddingHorizontal: 20, paddingTop: 16, paddingBottom: 120 },
  text: { width: '100%', minHeight: 110, marginTop: 8, textAlignVertical: 'top' },
  save: { marginTop: 8 },
  loader: { marginVertical: -24 },
})
