/*
 * Lays out the form for creating or changing a member, while useMemberEditor supplies the data and
 * the saving. Editor chooses from the hook's state what the body and the footer show, and Sections
 * hands the form down to the accordions. The title of the open accordion is kept in Editor, so
 * that the footer's hint can open a section from outside. A closed accordion unmounts its content,
 * so state that must outlast it is held in these components or in the hook.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View, type ScrollView } from 'react-native'
import { webPage } from '@/core/config/addresses'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { Accordion } from '@/features/health-profile/member-editor/Accordion'
import { ConditionSections } from '@/features/health-profile/member-editor/ConditionSections'
import { Lifestyle } from '@/features/health-profile/member-editor/Lifestyle'
import { PersonalInfo } from '@/features/health-profile/member-editor/PersonalInfo'
import { PhysicalInfo, type MeasureField } from '@/features/health-profile/member-editor/PhysicalInfo'
import { returnToProfile } from '@/features/health-profile/member-editor/returnToProfile'
import { useMemberEditor, type MemberEditor } from '@/features/health-profile/member-editor/useMemberEditor'
import { accessibility } from '@/platform/device/input/accessibility'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { DatePickerDialog } from '@/ui/dialogs/DatePickerDialog'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import { FormScreen } from '@/ui/forms/FormScreen'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { LoadingCards } from '@/ui/loading/LoadingCards'
import { Text } from '@/ui/text/Text'

type EditorProps = ScreenProps<'HealthProfileEditMemberScreen'>

/**
 * The usual form for a member. The account's family, the health profile and the records open it. It saves the person's
 * details, measures and habits, and the illnesses that they have or that run in the family.
 */
export const EditMemberScreen = (props: EditorProps) => (
  // A link may open this screen for another member while it is open. Then the form must start again, so that nothing is
  // saved for the wrong member.
  <Editor key={props.route.params?.userId} {...props} />
)

function Editor({ route, navigation }: EditorProps) {
  const editor = useMemberEditor(route)
  const title = editor.isEditMode ? 'Update Profile' : 'Create Profile'
  const [expanded, setExpanded] = useState(PERSONAL_INFO)
  const scroller = useRef<ScrollView>(null)

  // "Back" leads to the account, but a swipe would lead to the screen below. So there is no swipe.
  const { from } = route.params ?? {}
  // If the health profile opened the form, changing member 2 leads to the account, but adding a
  // new member goes back to the screen below. If the account opened it, both lead to the account.
  const leadsToProfile =
    from === RouteNames.PROFILE || (editor.isEditMode && from === RouteNames.HEALTH_PROFILE)
  useEffect(() => navigation.setOptions({ gestureEnabled: !leadsToProfile }), [navigation, leadsToProfile])

  function showPersonalInfo() {
    // Scrolling alone would not do, since the fields are not mounted while their section is
    // closed. It is the first section, so the top of the form shows it.
    setExpanded(PERSONAL_INFO)
    scroller.current?.scrollTo({ y: 0 })
  }

  // The footer holds the save button, the missing fields, or nothing if neither applies. In the
  // body, isReady has to be asked before isBusy: isBusy also drives the save button's spinner, and
  // if it came first, the placeholders would replace the sections during a save.
  return (
    <FormScreen
      scroller={scroller}
      title={title}
      onBack={() => (leadsToProfile ? returnToProfile(route.key) : navigation.goBack())}
      footer={
        editor.canSave ? (
          <View style={styles.footer}>
            <CustomButton
              label={title}
              primary
              fullWidth
              height={48}
              disabled={editor.isBusy}
              isLoading={editor.isBusy}
              onPress={editor.saveMember}
            />
          </View>
        ) : (
          editor.missing.length > 0 && <Missing fields={editor.missing} onPress={showPersonalInfo} />
        )
      }
    >
      {editor.isReady ? (
        <Sections editor={editor} section={{ expanded, setExpanded }} />
      ) : editor.isBusy ? (
        <LoadingCards heights={PLACEHOLDERS} />
      ) : (
        <View style={styles.failure}>
          <SectionFailed text="We couldn’t load this profile." onRetry={editor.load} />
        </View>
      )}
      <View>
        <Text style={styles.privacy}>
          Your data is encrypted on your device and can only be shared with your permission.
        </Text>
        <Text
          onPress={() => navigation.navigate(RouteNames.OPEN_LINK, { link: webPage('/privacy-policy') })}
          style={[styles.privacy, styles.link]}
        >
          Learn more about Health & Privacy.
        </Text>
      </View>
    </FormScreen>
  )
}

/** Stands in the button's place, and leads to the fields. */
function Missing({ fields, onPress }: { fields: string[]; onPress: () => void }) {
  const labels = fields.join(', ')
  // The joined string is the dependency because strings are compared by value. A new array with
  // the same fields announces nothing, while filling in one of two missing fields announces the
  // one that is left.
  useEffect(() => accessibility.announce(`${TO_SAVE} ${labels}`), [labels])
  return (
    <View accessibilityRole="alert" style={styles.footer}>
      <BasePressable onPress={onPress} customStyle={styles.missing}>
        <Text style={styles.missingText}>
          {TO_SAVE} <Text style={styles.link}>{labels}</Text>
        </Text>
      </BasePressable>
    </View>
  )
}

type SectionsProps = {
  editor: MemberEditor
  section: { expanded: string; setExpanded: (title: string) => void }
}

function Sections({ editor, section }: SectionsProps) {
  const { form: formData, handleChange, isEditMode, isBusy } = editor
  // PersonalInfo and Lifestyle share this one value. It is kept here, so it survives when either
  // section is closed.
  const [accordian, setAccordian] = useState('')
  const [focus, setFocus] = useState<MeasureField | ''>('')
  // The dialog stands beside the accordions, not inside one, so it stays mounted whichever section
  // is open. PersonalInfo gets the setter to show it, and a picked date goes into the form as dob.
  const [showDatePicker, setShowDatePicker] = useState(false)
  const form = { formData, handleChange }
  const options = { accordian, setAccordian }
  return (
    <View>
      <Accordion title={PERSONAL_INFO} disabled={isBusy} {...section}>
        <PersonalInfo {...form} {...options} {...{ setShowDatePicker, isEditMode }} />
      </Accordion>
      <Accordion title="Physical Info" {...section}>
        <PhysicalInfo {...form} {...{ focus, setFocus }} />
      </Accordion>
      <Accordion title="Lifestyle Info" {...section}>
        <Lifestyle {...form} {...options} />
      </Accordion>
      <ConditionSections editor={editor} {...section} />
      <DatePickerDialog
        isVisible={showDatePicker}
        value={formData.dob}
        onPick={date => handleChange('dob', date)}
        onClose={() => setShowDatePicker(false)}
      />
    </View>
  )
}

/**
 * Serves as the section's title, as the first value of expanded and as the target of the footer's
 * hint, which work together only while they are the same string. The components above can use it
 * because they read it when they render, after the module has been evaluated.
 */
const PERSONAL_INFO = 'Personal Info'
const TO_SAVE = 'To save, please add:'
const PLACEHOLDERS = [300, 45, 45, 45]

const styles = StyleSheet.create({
  footer: {
    paddingHorizontal: 20,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: Colors.grey10,
  },
  missing: { minHeight: 48, justifyContent: 'center' },
  missingText: { fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20, textAlign: 'center' },
  // The card keeps its own distance from the screen's edges.
  failure: { marginHorizontal: -16 },
  privacy: { fontSize: 12, lineHeight: 18, color: Colors.slate, textAlign: 'center' },
  link: { fontFamily: Fonts.manropeSemiBold, textDecorationLine: 'underline' },
})
