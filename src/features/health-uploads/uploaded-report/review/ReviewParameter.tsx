/*
 * Lets the customer correct or flag one value that was read from a report, with its source page
 * above the form. The route's params supply the value and the page; the typed text lives in local
 * state next to the item it belongs to. Both outcomes, a correction and a flag, go through one
 * send function, which makes the request and, once it succeeds, records the event, closes the
 * screen and announces the change. A refusal leaves the screen open with the text still in the
 * field.
 */
import { useRef, useState } from 'react'
import { Keyboard, StyleSheet, View, type TextInput } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { updateExternalInvestigation } from '@/core/api/health/externalReportsApi'
import { readApiError } from '@/core/http/apiError'
import { isWebPage, pathSegment } from '@/core/http/uri'
import { showErrorToast } from '@/core/messages/toast'
import type { ScreenProps } from '@/core/navigation/routes'
import { closeScreen } from '@/core/navigation/stackChanges'
import { isRecord } from '@/core/plainObjects'
import { untilLogout } from '@/core/store/session'
import { FileFailed, PdfFile } from '@/features/health-records/file-viewers/PdfFile'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { DeleteInvestigationBottomSheet } from '@/features/health-uploads/uploaded-report/review/DeleteInvestigationBottomSheet'
import { TitleBar } from '@/ui/bars/TitleBar'
import { useLightStatusBar } from '@/ui/bars/useLightStatusBar'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { Loader } from '@/ui/basics/Loader'
import { CustomButton } from '@/ui/buttons/CustomButton'
import { KeyboardAvoidingHOC } from '@/ui/inputs/KeyboardAvoidingHOC'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { useEdgeInset } from '@/ui/SafeArea'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'
import { PinchableView } from '@/ui/zoom/PinchableView'

type Props = ScreenProps<'HealthProfileReviewParametersScreen'>

/**
 * Shows a value and the page from which it was read. The customer corrects the value, or says what is wrong with it.
 */
export const ReviewParameter = KeyboardAvoidingHOC(function ReviewParameter({ route, navigation }: Props) {
  const { item, customer, memberId } = route.params
  // Made a text so that it can be compared with what the field holds: 58 becomes "58", and a
  // missing value becomes an empty text.
  const received = String(item?.investigation_value ?? '')
  // The open screen may get another value. A text that was typed for one value must never be sent for another.
  const [typed, setTyped] = useState({ item, text: received })
  // The typed text counts only while its item is the very object in the params. If "85" was typed
  // for one item and another with "21" arrives, the stored item no longer matches, so the field
  // shows "21" at once, without an effect to reset the state.
  const value = typed.item === item ? typed.text : received
  // While a request runs, Update is disabled; if the text is unchanged, as when a flag is being
  // sent, the Edit button is dimmed instead.
  const [isBusy, run] = useOneAtATime()
  const field = useRef<TextInput>(null)
  const reasonSheet = useRef<SheetMethods>(null)
  const paddingBottom = useEdgeInset('bottom') + 16
  const measureBar = useMeasuredBar()
  useLightStatusBar()

  const investigationName = item?.investigation_name
  // A comparison of texts, not of numbers: "58.0" differs from "58", and typing the received text
  // again brings back the first pair of buttons.
  const isChanged = value !== received

  // Shared by the correction and the flag. The first argument joins the request's body; the second
  // joins the analytics event, which is sent only after the request succeeds.
  function send(review: object, event: object) {
    // The keyboard would hide a message about the outcome.
    Keyboard.dismiss()
    // Both ids are needed to address the value. If either is missing, the general message is shown
    // and no request is made.
    const [reportId, valueId] = [pathSegment(item?.external_report), pathSegment(item?.id)]
    // The company may have read the report again since, without this value.
    if (!reportId || !valueId) return complain(undefined)
    // A flag carries the value too. Delete is offered only while the text is unchanged, so that is
    // normally the received value.
    const body = { ...review, investigation_value: value, cusotmer_relation_id: customer?.id }
    // The failure handler is the second argument of then, not a later catch. It therefore hears of
    // a failed request, but not of an error thrown by the steps that follow a success.
    run(() =>
      untilLogout(updateExternalInvestigation(reportId, valueId, body)).then(() => {
        sendToAllServices(EventNames.reviewParameterValueUpdated, { memberId, investigationName, ...event })
        closeScreen(route.key)
        tellRecordsChanged()
      }, complain),
    )
  }

  // Confirms the text in the field as the right value. The event keeps the received text beside
  // it, so the two can be compared.
  const update = () =>
    send({ is_user_verified: true }, { operation: 'update', oldValue: received, newValue: value })

  // Doesn't remove the value itself: it marks it as not verified and gives the reason. An empty
  // reason is sent as it is.
  const flag = (reason: string) =>
    send({ is_user_verified: false, user_flag_reason: reason }, { operation: 'delete', reason })

  // The buttons change as a pair: Delete and Edit for an unchanged text, Cancel and Update for a
  // changed one. An emptied field counts as changed, if there was a value, but Update stays
  // disabled until it holds some text.
  return (
    <View style={styles.screen}>
      <TitleBar
        title="Review Parameter"
        onPressBack={navigation.goBack}
        ground={Colors.grey160}
        ink={Colors.white}
      />
      <View style={styles.source}>
        <Source {...route.params} />
      </View>
      <View onLayout={measureBar} style={[styles.details, { paddingBottom }]}>
        <View style={styles.card}>
          <View style={styles.row}>
            <Text style={styles.label}>Test Name</Text>
            <Text testID="reviewed value" numberOfLines={2} style={styles.name}>
              {investigationName}
            </Text>
          </View>
          <View style={[styles.row, styles.lowerRow]}>
            <Text style={styles.label}>Value</Text>
            <BaseTextInput
              ref={field}
              accessibilityLabel="Value"
              value={value}
              onChangeText={text => setTyped({ item, text })}
              // With digits alone, the customer couldn't correct "Negative", "<0.5" or "1:160".
              keyboardType={/[^\d.,]/.test(received) ? 'default' : 'numeric'}
              customStyle={styles.field}
            />
          </View>
        </View>
        <View style={styles.buttons}>
          <View style={styles.button}>
            {isChanged ? (
              <CustomButton label="Cancel" danger fullWidth onPress={navigation.goBack} />
            ) : (
              <CustomButton label="Delete" danger fullWidth onPress={() => reasonSheet.current?.expand()} />
            )}
          </View>
          <View style={[styles.button, isBusy && !isChanged && styles.dimmed]}>
            {isChanged ? (
              <CustomButton label="Update" primary fullWidth disabled={isBusy || !value} onPress={update} />
            ) : (
              <CustomButton label="Edit" secondary fullWidth onPress={() => field.current?.focus()} />
            )}
          </View>
        </View>
      </View>
      <DeleteInvestigationBottomSheet deleteInvestigationRef={reasonSheet} deleteParameter={flag} />
    </View>
  )
})

/** The page from which the value was read. */
const Source = ({ assetType, imageUrl, pdfUrl, pdfNumber }: Props['route']['params']) =>
  assetType === 'image' ? (
    <PinchableView>
      <BaseImage
        source={{ uri: isWebPage(imageUrl) ? imageUrl : undefined }}
        resizeMode="contain"
        keepsDetail
        accessibilityLabel={`Page ${pdfNumber}`}
        placeholder={<Loader />}
        fallback={<FileFailed />}
        customStyle={styles.whole}
      />
    </PinchableView>
  ) : (
    <PdfFile address={pdfUrl} page={pdfNumber} style={[styles.whole, styles.dark]} />
  )

/**
 * Falling back on undefined alone is enough here, because an empty text is already passed over
 * when the reason is looked up.
 */
const complain = (refusal: unknown) =>
  showErrorToast(reasonOf(refusal) ?? 'Something went wrong. Please try again later.')

/** The company's objection to the value. It comes as one text or as several. */
function reasonOf(refusal: unknown): string | undefined {
  // Only an objection filed under "value" is shown. Any other shape of error gives undefined, and
  // so the general message.
  const { message } = readApiError(refusal)
  // Wrapping and then flattening by one level gives a list in both cases: "Too high" becomes ["Too
  // high"], and ["", "Too high"] stays as it is. The search below then skips the empty text. A
  // missing objection becomes [undefined], in which nothing is found.
  const said = isRecord(message) ? [message.value].flat() : []
  return said.find(each => typeof each === 'string' && each !== '') as string | undefined
}

/**
 * The page takes the height that the details leave. Its hidden overflow keeps an enlarged page
 * from being drawn over the form.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.grey160 },
  source: { flex: 1, overflow: 'hidden' },
  whole: { flex: 1 },
  dark: { backgroundColor: Colors.grey160 },
  details: {
    gap: 16,
    paddingTop: 16,
    paddingHorizontal: 20,
    backgroundColor: Colors.grey05,
  },
  card: { paddingHorizontal: 16, borderRadius: 12, backgroundColor: Colors.white },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
  },
  lowerRow: { borderTopWidth: 1, borderColor: Colors.grey10 },
  label: { fontFamily: Fonts.manropeMedium, fontSize: 14, color: Colors.grey80 },
  name: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: 14, lineHeight: 20, textAlign: 'right' },
  field: {
    width: 140,
    minHeight: 40,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: Colors.grey20,
    borderRadius: 8,
    color: Colors.grey100,
    fontFamily: Fonts.manropeBold,
    fontSize: 16,
    textAlign: 'right',
  },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  dimmed: { opacity: 0.5 },
})
