/*
 * Collects a file, its owner and its kind, and sends them as one form. The answers live in this
 * component's state: the chooser fills in the file, and the two questions change the owner and the
 * kind. Saving builds the form, sends it and tells the record lists about a change. On success the
 * navigation stack is rebuilt with a new list on top; on failure the screen keeps its answers for
 * another try.
 */
import { CommonActions } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { addHealthRecord } from '@/core/api/health/healthRecordsApi'
import type { PickedFile } from '@/core/filePicks'
import { createForm } from '@/core/http/form'
import { toastAlertMessage } from '@/core/messages/snackbar'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { untilLogout } from '@/core/store/session'
import { FileSelector } from '@/features/health-records/editing/FileSelector'
import { MYSELF, type RecordOwner } from '@/features/health-records/editing/recordOwners'
import {
  PRESCRIPTION,
  RecordQuestions,
  REPORT,
  type RecordKind,
} from '@/features/health-records/editing/RecordQuestions'
import { tellRecordsChanged } from '@/features/health-records/recordsChanged'
import { BasePressable } from '@/ui/basics/BasePressable'
import { FormScreen } from '@/ui/forms/FormScreen'
import { FormSubmit } from '@/ui/forms/FormSubmit'
import { AppError } from '@/ui/inputs/AppError'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { CameraIcon, DocumentIcon, ImageIcon, UploadIcon } from '@/ui/pictures/fileIcons'
import { Reload } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'
import { useIsStillHere } from '@/ui/useIsStillHere'
import { useOneAtATime } from '@/ui/useOneAtATime'

/**
 * Serves both to look up the route's `type` and as the choices on offer, so a kind missing here
 * can be neither preselected nor chosen.
 */
const KINDS = [REPORT, PRESCRIPTION]
/**
 * Limits the "File" source only, to images, PDF and the two Word formats. The gallery has its own
 * limit, "photo".
 */
const DOCUMENT_TYPES = [
  'image/*',
  'application/pdf',
  'application/msword',
  'application/vnd.openxmlformats-officedocument.wordprocessingml.document',
]
const CHOOSER_ICON = { size: 36, color: Colors.green140 }

/** Stores a file as a report or a prescription of the customer or of a relative. */
export function RecordAdd({ route, navigation }: ScreenProps<'RecordAdd'>) {
  const [file, setFile] = useState<PickedFile>()
  const [owner, setOwner] = useState(MYSELF)
  // The route is read for the first render only. A `type` of "prescription" preselects that kind;
  // a missing or unknown one falls back to a report.
  const [kind, setKind] = useState<RecordKind>(
    KINDS.find(({ value }) => value === route.params?.type) ?? REPORT,
  )
  const [error, setError] = useState('')
  const [isChoosing, setChoosing] = useState(false)
  const [isSaving, saveOnce] = useOneAtATime()
  const isStillHere = useIsStillHere()

  // Without a pick the chooser stays open and an earlier file stays chosen. A new file replaces
  // the earlier one and removes the message about a missing file.
  function takeFile(picked?: PickedFile) {
    if (!picked) return
    setError('')
    setChoosing(false)
    setFile(picked)
  }

  // Gets the file as an argument, since the submit handler has already ruled out that there is
  // none. Building the form belongs to the same chain as the request, so a failure of either ends
  // in the same message.
  async function saveRecord(chosen: PickedFile) {
    try {
      // Even if no answer comes, the record may be stored.
      await untilLogout(recordFormOf(chosen, kind, owner).then(addHealthRecord)).finally(tellRecordsChanged)
    } catch {
      // Returning here skips the navigation, so the file and the answers remain on the screen.
      return toastAlertMessage("Couldn't save, Please try again")
    }
    // The request may end after the customer has left, and a reset would then disturb another
    // screen. `dispatch` gets a function, so the new stack is built from the state at this moment,
    // not from an earlier render.
    if (isStillHere()) navigation.dispatch(showFreshRecords)
  }

  return (
    <FormScreen title="Add a medical record">
      <View>
        <BasePressable
          accessibilityLabel={file ? `Upload another file than ${file.name}` : 'Upload'}
          onPress={() => setChoosing(true)}
          customStyle={[styles.box, file ? styles.filled : styles.empty]}
        >
          {file ? (
            <>
              <DocumentIcon color={Colors.green140} />
              <Text numberOfLines={1} style={styles.name}>
                {file.name}
              </Text>
              <Reload size={22} color={Colors.slate} />
            </>
          ) : (
            <>
              <UploadIcon size={32} color={Colors.green140} />
              <Text style={styles.upload}>Upload</Text>
            </>
          )}
        </BasePressable>
        <AppError error={error} />
      </View>
      <RecordQuestions owner={owner} onOwner={setOwner} kinds={KINDS} kind={kind} onKind={setKind} />
      <FormSubmit
        buttonText="Save"
        isLoading={isSaving}
        onSubmit={() => (file ? saveOnce(() => saveRecord(file)) : setError('Please upload a file'))}
      />
      <FileSelector
        isVisible={isChoosing}
        close={() => setChoosing(false)}
        onFileSelection={takeFile}
        cameraIcon={<CameraIcon {...CHOOSER_ICON} />}
        galleryIcon={<ImageIcon {...CHOOSER_ICON} />}
        fileIcon={<DocumentIcon {...CHOOSER_ICON} />}
        allowedFilesFromGallery="photo"
        allowedFilesFromFileManager={DOCUMENT_TYPES}
      />
    </FormScreen>
  )
}

/**
 * The customer's own record is sent without `customer_relation_id`; only a relative's record has
 * that part.
 */
async function recordFormOf(file: PickedFile, kind: RecordKind, owner: RecordOwner) {
  const form = await createForm({ type: kind.value }, { record_file: [file] })
  // Compares with the shared `MYSELF` object itself, so a copy of it would be sent as a relative
  // with the id "self". Form parts are text: the id 59 becomes "59".
  if (owner !== MYSELF) form.append('customer_relation_id', JSON.stringify(owner.value))
  return form
}

/** Opens the list of records in place of this screen. Older lists below lack the new record, so they are removed. */
const showFreshRecords = (state: StackState) => {
  // The last route is this form, so it goes too. From HomeContainer, HealthRecords, RecordAdd only
  // HomeContainer remains, and the new list is put above it.
  const below = state.routes.slice(0, -1).filter(({ name }) => name !== RouteNames.HEALTH_RECORDS)
  // The new entry has no key of an old route, so it mounts as a new screen.
  const routes = [...below, { name: RouteNames.HEALTH_RECORDS }]
  // The index has to be worked out again: in the example above the old one was 2, but only the
  // routes 0 and 1 are left.
  return CommonActions.reset({ ...state, routes, index: routes.length - 1 })
}

type StackState = { routes: { name: string }[] }

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  empty: {
    minHeight: 120,
    gap: 8,
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: Colors.green100,
    backgroundColor: Colors.mintCream,
  },
  filled: {
    minHeight: 60,
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: Colors.chalk,
    backgroundColor: Colors.snow,
  },
  upload: { color: Colors.green140, fontFamily: Fonts.montserratSemiBold, fontSize: H(15) },
  name: { flex: 1, fontSize: H(14) },
})
