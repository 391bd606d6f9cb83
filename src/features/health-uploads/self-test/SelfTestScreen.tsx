/*
 * Draws the form for a blood sugar or blood pressure reading and sends it. Both tabs write into
 * one `typed` object, so a switch of tabs loses nothing, while the time is kept apart as text and
 * joined with the day on each draw. The entry of `KINDS` for the open tab decides when Save is
 * enabled and what is sent. A successful save closes the screen into the customer's records; a
 * failed one leaves the form filled for another try.
 */
import dayjs from 'dayjs'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { readApiError } from '@/core/http/apiError'
import { showErrorToast } from '@/core/messages/toast'
import type { ScreenProps } from '@/core/navigation/routes'
import { closeInto } from '@/core/navigation/stackChanges'
import { isRecord } from '@/core/plainObjects'
import { ChoiceBox, InputBox } from '@/features/health-uploads/InputBox'
import {
  atClockTime,
  bloodSugarTypes,
  clockTimeOf,
  KINDS,
  TABS,
  type SelfTestTab,
  type TypedReadings,
} from '@/features/health-uploads/self-test/readings'
import { SelectBloodSugarType } from '@/features/health-uploads/self-test/SelectBloodSugarType'
import { useNewReading } from '@/features/health-uploads/self-test/useNewReading'
import { SlidingTabs } from '@/ui/bars/SlidingTabs'
import { TitleBar } from '@/ui/bars/TitleBar'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { DatePickerDialog } from '@/ui/dialogs/DatePickerDialog'
import { Colors } from '@/ui/kit/colors'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { Calendar, ChevronDown } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { useOneAtATime } from '@/ui/useOneAtATime'
import { useReturnToScreen } from '@/ui/useReturnToScreen'

/** Stores values that somebody has measured at home. The company judges them. The app only stops missing ones. */
export function SelfTestScreen({ route, navigation }: ScreenProps<'HealthProfileSelfTestScreen'>) {
  const customer = route.params?.customer
  const memberId = customer?.id
  const [tab, setTab] = useState<SelfTestTab>('Blood Sugar')
  // The untouched form. It is kept in state because a return to the screen compares `typed` with
  // it by identity.
  const [empty, setEmpty] = useState<TypedReadings>(emptyReadings)
  // Starts as the very object in `empty`, not as a copy. `change` always makes a new object, so
  // the two differ from the first entry on.
  const [typed, setTyped] = useState(empty)
  // Kept as text beside `typed.date`, since a half-typed time such as "7:" is no date yet.
  const [timeText, setTimeText] = useState(() => clockTimeOf(typed.date))
  const [isDateOpen, setDateOpen] = useState(false)
  const [isSaving, run] = useOneAtATime()
  const [isSaved, setSaved] = useState(false)
  const storeReading = useNewReading()
  const typeSheet = useRef<SheetMethods>(null)
  const paddingBottom = useEdgeInset('bottom') + 12
  const measureBar = useMeasuredBar()

  // Lets the effect read `memberId` without depending on it, so a new draw doesn't report the
  // opening again.
  const reportOpening = useEffectEvent(() => sendToAllServices(EventNames.selfTestPageLoaded, { memberId }))
  useEffect(() => reportOpening(), [])

  // A form that was left open over night would store this morning's value under yesterday.
  useReturnToScreen(() => {
    // Leaves a form alone once anything was entered. The check is by identity, so a value that was
    // typed and deleted again still counts as an entry, and so does picking the same day. The time
    // has its own check because it isn't in `typed`.
    if (typed !== empty || timeText !== clockTimeOf(empty.date)) return
    // One object goes into both states. Two calls would give two objects, and the form would then
    // count as touched and never be renewed again. For example, a form opened at 9:05 PM and seen
    // again at 7:30 the next morning shows the new day and "7:30 AM".
    const renewed = emptyReadings()
    setEmpty(renewed)
    setTyped(renewed)
    setTimeText(clockTimeOf(renewed.date))
  })

  const change = (changes: Partial<TypedReadings>) => setTyped(last => ({ ...last, ...changes }))
  // Takes the day from `typed.date` and the hour and minute from the text: 5 March at 21:05 with
  // "7:30 AM" gives 5 March at 07:30. It is undefined while the text can't be read, which `save`
  // and `showReadTime` both check.
  const date = atClockTime(typed.date, timeText)
  /** Shows how the app has read the typed time. If it couldn't, the text stays, so that the customer can correct it. */
  const showReadTime = () => date && setTimeText(clockTimeOf(date))

  // Reads only the fields of its own tab, so entries left on the other tab are neither required
  // nor sent.
  const kind = KINDS[tab]
  // The button is disabled until the fields of this tab are filled, so only the time is left to
  // check here. Both checks return before `run`, so nothing is sent and the entries stay.
  function save() {
    Keyboard.dismiss()
    if (!date) return showErrorToast('Please write the time like 7:30 AM or 7:30 PM')
    // Mostly, this is a reading from last evening with today's date.
    if (dayjs(date).isAfter(new Date(), 'minute')) return showErrorToast('This time is still to come')
    run(async () => {
      // `kind`, `typed`, `date` and `tab` are those of the draw in which Save was pressed, so a
      // switch of tabs during the request changes neither the body nor the message.
      const { type } = kind
      // The joined `date` must replace `typed.date`, whose own clock time knows nothing of the
      // typed one.
      const value = kind.body({ ...typed, date }, memberId)
      try {
        await storeReading(type, value)
      } catch (error) {
        // Reports the entries as they were typed, with the full label of the blood sugar type,
        // whereas the event of a success carries the request's body.
        const failed = { memberId, type, value: kind.failedValue(typed), status: 'Failed' }
        sendToAllServices(EventNames.selfTestValueAdded, failed)
        // Returning here skips `setSaved`, so the button works again and the customer can correct
        // the value.
        return showErrorToast(
          tab === 'Blood Sugar' && isImprobable(error)
            ? 'Please enter a valid blood sugar value'
            : 'Something went wrong, please try again',
        )
      }
      // Keeps the button disabled and loading once `isSaving` has ended. Otherwise a second tap
      // while the screen closes could store the reading twice.
      setSaved(true)
      closeInto(route.key, { name: 'HealthProfilePage', params: { customer, recordView: true } })
      sendToAllServices(EventNames.selfTestValueAdded, { memberId, type, value, status: 'Success' })
    })
  }

  return (
    <View style={styles.screen}>
      <TitleBar title="Self Test" isCentred onPressBack={navigation.goBack} />
      <View style={styles.tabs}>
        <SlidingTabs tabs={TABS} active={tab} onChange={setTab} isOnWhite />
      </View>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        style={styles.scroller}
        contentContainerStyle={styles.fields}
      >
        <ChoiceBox
          label="Date"
          value={dayjs(typed.date).format('DD/MM/YYYY')}
          placeholder="DD MM YYYY"
          icon={<Calendar size={20} color={Colors.grey80} />}
          onPress={() => {
            Keyboard.dismiss()
            setDateOpen(true)
          }}
        />
        <InputBox
          label="Time"
          value={timeText}
          onChangeText={setTimeText}
          onBlur={showReadTime}
          placeholder="HH:MM AM/PM"
        />
        {tab === 'Blood Sugar' ? (
          <>
            <InputBox
              label="Value"
              required
              value={typed.value}
              onChangeText={value => change({ value })}
              placeholder="Enter Value"
              keyboardType="number-pad"
              maxLength={3}
              rightText
            />
            <ChoiceBox
              label="Blood Sugar Type"
              required
              value={typed.bloodSugarType}
              placeholder="Select"
              icon={<ChevronDown size={20} color={Colors.grey80} />}
              onPress={() => {
                Keyboard.dismiss()
                typeSheet.current?.snapToIndex(0)
              }}
            />
          </>
        ) : (
          PRESSURES.map(({ label, field }) => (
            <InputBox
              key={field}
              label={label}
              required
              value={typed[field]}
              onChangeText={value => change({ [field]: value })}
              placeholder="Enter Value"
              keyboardType="number-pad"
              rightText
              rightTextValue="mm/Hg"
            />
          ))
        )}
      </ScrollView>
      <View onLayout={measureBar} style={[styles.footer, { paddingBottom }]}>
        <CustomButton
          label="Save"
          primary
          fullWidth
          height={44}
          disabled={!kind.isFilled(typed) || isSaving || isSaved}
          isLoading={isSaving || isSaved}
          onPress={save}
        />
      </View>
      <DatePickerDialog
        isVisible={isDateOpen}
        value={typed.date}
        onPick={day => change({ date: day })}
        onClose={() => setDateOpen(false)}
      />
      <SelectBloodSugarType
        bloodSugarTypes={bloodSugarTypes}
        bloodSugarTypeSheetRef={typeSheet}
        selectedBloodSugarType={typed.bloodSugarType}
        setselectedBloodSugarType={bloodSugarType => change({ bloodSugarType })}
      />
    </View>
  )
}

/**
 * `as const` keeps each `field` a literal type, so that `typed[field]` is known to be a string.
 */
const PRESSURES = [
  { label: 'Systolic Value', field: 'systolic' },
  { label: 'Diastolic Value', field: 'diastolic' },
] as const

/**
 * A function, since the date must be that of the call and not that of the module's loading.
 */
const emptyReadings = (): TypedReadings => ({ date: new Date(), value: '', systolic: '', diastolic: '' })

/**
 * Recognises an answer whose message is an object like `{ value: ['improbable'] }`. A message in
 * plain text gives false, and so does a list with that word in a later place, as only the first
 * entry is read.
 */
function isImprobable(error: unknown): boolean {
  const { message } = readApiError(error)
  return isRecord(message) && Array.isArray(message.value) && message.value[0] === 'improbable'
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  tabs: { paddingHorizontal: 20, paddingTop: 8 },
  scroller: { flex: 1 },
  fields: { gap: 20, paddingHorizontal: 20, paddingVertical: 24 },
  footer: { paddingHorizontal: 20, paddingTop: 12 },
})
