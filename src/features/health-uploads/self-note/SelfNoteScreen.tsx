/*
 * Shows a note for writing or editing, and saves or deletes it. The outer component decides when
 * another note needs a fresh start, and the inner one joins the note's texts and photos with the
 * header, the editor, the toolbars and the dialogs. The editor reports its text, caret and formats
 * upwards, and gets commands through a ref. Picking photos, saving and deleting all go through one
 * runner, whose busy flag locks everything but the back button. Saving first reads the editor,
 * then sends, and leaves only on success.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useEffect, useRef, useState } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import { deleteSelfNote } from '@/core/api/health/selfNotesApi'
import { pickPhotos } from '@/core/filePicks'
import { isNotFound } from '@/core/http/apiError'
import { RouteNames } from '@/core/navigation/routeNames'
import type { ScreenProps } from '@/core/navigation/routes'
import { untilLogout } from '@/core/store/session'
import { changeCard } from '@/features/health-records/cards/cardState'
import { endEdits } from '@/features/health-records/cards/note/noteEdits'
import { recordKeyOf } from '@/features/health-records/timeline/timelineItems'
import { ActionBar } from '@/features/health-uploads/self-note/ActionBar'
import { FormattingToolbar } from '@/features/health-uploads/self-note/FormattingToolbar'
import { HeldPhotos } from '@/features/health-uploads/self-note/HeldPhotos'
import { leaveNote } from '@/features/health-uploads/self-note/leaveNote'
import { LinkDialog } from '@/features/health-uploads/self-note/LinkDialog'
import { NoteHeader } from '@/features/health-uploads/self-note/NoteHeader'
import { sendNote } from '@/features/health-uploads/self-note/sendNote'
import { useCaretInSight } from '@/features/health-uploads/self-note/useCaretInSight'
import { useNote } from '@/features/health-uploads/self-note/useNote'
import { keyboard } from '@/platform/device/input/keyboard/keyboard'
import { system } from '@/platform/device/system'
import type {
  RichTextEditorProps,
  RichTextHandle,
  RichTextState,
} from '@/platform/views/rich-text/richTextEditor.types'
import { BaseTextInput } from '@/ui/basics/BaseTextInput'
import { DatePickerDialog } from '@/ui/dialogs/DatePickerDialog'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { useMeasuredBar } from '@/ui/messages/useMeasuredBar'
import { useEdgeInset } from '@/ui/SafeArea'
import { useKeyboardRoom } from '@/ui/useKeyboardHeight'
import { useOneAtATime } from '@/ui/useOneAtATime'

/** The editor's library is large, so it is loaded with the first note. */
const RichTextEditor = lazyComponent<RichTextEditorProps>(
  async () => (await import('@/platform/views/rich-text/richTextEditor')).RichTextEditor,
)

type SelfNoteScreenProps = ScreenProps<'HealthProfileSelfNoteScreen'>

/**
 * The key below tells notes apart: an edited note 31 gives [31], a new one for member 7 gives
 * ["new",7]. When the camera returns to the same note with other params, the key is unchanged, so
 * the texts and the editor stay as they are.
 */
export function SelfNoteScreen(props: SelfNoteScreenProps) {
  const { edit, notesData, customer } = props.route.params ?? {}
  const memberId = customer?.id
  // Sent at the first showing and again when the member changes, but not when another note of the
  // same member takes the screen.
  useEffect(() => sendToAllServices(EventNames.selfNotePageLoaded, { memberId }), [memberId])
  // The open screen may get another note, which must not begin with this one's texts.
  return <Note key={JSON.stringify(edit ? [notesData?.id] : ['new', memberId])} {...props} />
}

/**
 * Kept outside the component, so that the editor gets the same object at each render.
 */
const editorColors = { text: Colors.grey100, placeholder: Colors.grey60, link: Colors.astonGreen60 }

function Note({ route, navigation }: SelfNoteScreenProps) {
  const params = route.params ?? {}
  const { customer, notesData, edit } = params
  const note = useNote(params)
  const { setPhotos } = note
  const editor = useRef<RichTextHandle>(null)
  // Undefined until the editor's first report. The toolbar reads its formats, and the link dialog
  // the link at the caret.
  const [textState, setTextState] = useState<RichTextState>()
  // One value for both dialogs, so they can't be open at the same time.
  const [open, setOpen] = useState<'date' | 'link'>()
  const [isFormatting, setFormatting] = useState(false)
  // Drives the spinner only. isBusy is also set while photos are picked or the note is deleted.
  const [isSaving, setSaving] = useState(false)
  const [isBusy, run] = useOneAtATime()
  const { followCaret, onEditorLayout, scrollerProps } = useCaretInSight()

  // The effect starts again whenever it gets a different function. This one is the same at each
  // render, so it needs no useCallback.
  useFocusEffect(keyboard.holdScreen)
  const keyboardRoom = useKeyboardRoom()
  const paddingTop = useEdgeInset('top')
  const safeRoom = useEdgeInset('bottom')
  const measureBar = useMeasuredBar()
  // On Android an open keyboard adds another 18. With a safe room of 24 and a keyboard room of
  // 300, that makes 342 there and 324 on an iPhone. With the keyboard closed it is 24 on both.
  const paddingBottom = safeRoom + keyboardRoom + (keyboardRoom > 0 && system.os === 'android' ? 18 : 0)

  const close = () => setOpen(undefined)
  function stopTyping() {
    Keyboard.dismiss()
    // The title and the editor lose the focus by separate calls, since either may have it. The ref
    // is empty until the editor's library has loaded.
    editor.current?.blur()
  }

  const pick = () =>
    run(async () => {
      const picked = await pickPhotos()
      // Adds to the photos held when the picker returns, not to those held at the press.
      setPhotos(held => [...held, ...picked])
    })

  // The note stays open below the camera, which comes back by navigating here with a longer list
  // of images. The params that make up the key go along, so that it can return them and reach this
  // same note.
  function openCamera() {
    navigation.navigate(RouteNames.HEALTH_PROFILE_CAMERA_SCREEN, {
      data: note.draft(),
      images: note.photos,
      notesData,
      customer,
      selfNotes: true,
      edit,
    })
  }

  const save = () =>
    run(async () => {
      setSaving(true)
      // Text that is typed from now on would not be saved.
      stopTyping()
      // The editor may have text that it hasn't reported yet, so it is asked directly. If it
      // hasn't loaded, the text known so far is sent.
      const html = (await editor.current?.read()) ?? note.getHtml()
      // The route's key goes along because the customer may leave during the request. A late
      // answer must not close whatever screen is open by then.
      const isSaved = await sendNote(route.key, note, html, customer?.id)
      // After a failed save the note stays open with its contents, and can be saved again.
      setSaving(false)
      if (isSaved) leaveNote(route.key, 'saved', customer)
    })

  const remove = () =>
    run(async () => {
      // A note that was never saved has nothing stored, so no request is made and the screen just
      // closes.
      const { stored } = note.known.current
      if (!stored) return navigation.goBack()
      try {
        await untilLogout(deleteSelfNote(stored.id))
        // The lists below may fail to load again, so the card is hidden here.
        changeCard(recordKeyOf('self_notes', stored), { isGone: true })
      } catch (error) {
        // If the note isn't found, it is gone already, unless the reloaded lists still have it.
        if (!isNotFound(error)) return
      }
      // A save of this note may still be waiting for its answer. Once its edits are ended, a late
      // failure doesn't offer the deleted note again.
      endEdits(stored)
      leaveNote(route.key, 'deleted', customer)
    })

  // While isBusy is true, the view below the header takes no touches, so texts and photos can't
  // change under a running request. The header lies outside it, which keeps the back button
  // working.
  return (
    <View style={[styles.screen, { paddingTop }]}>
      <NoteHeader
        date={note.date}
        isBookmarked={note.isBookmarked}
        isBusy={isBusy}
        onBack={navigation.goBack}
        onBookmark={() => note.setBookmarked(!note.isBookmarked)}
        onEditDate={() => {
          // Otherwise the keyboard would stay open under the date dialog.
          stopTyping()
          setOpen('date')
        }}
        onDelete={remove}
      />
      <View pointerEvents={isBusy ? 'none' : 'auto'} style={styles.fill}>
        <ScrollView
          {...scrollerProps}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.content}
          style={styles.fill}
        >
          <BaseTextInput
            accessibilityLabel="Title"
            placeholder="Title"
            placeholderTextColor={Colors.grey60}
            value={note.title}
            onChangeText={note.setTitle}
            onSubmitEditing={() => editor.current?.focus()}
            returnKeyType="next"
            customStyle={styles.title}
          />
          <View style={styles.separator} />
          <View onLayout={onEditorLayout} style={styles.body}>
            <RichTextEditor
              ref={editor}
              accessibilityLabel="Note"
              placeholder="Start writing..."
              colors={editorColors}
              getContent={note.getHtml}
              onChange={note.setHtml}
              onStateChange={setTextState}
              onCaretMove={followCaret}
              style={styles.fill}
            />
          </View>
          {note.photos.length > 0 && (
            <HeldPhotos
              photos={note.photos}
              onRemove={index => setPhotos(held => held.filter((_, at) => at !== index))}
            />
          )}
        </ScrollView>
        <View onLayout={measureBar} style={{ paddingBottom }}>
          {isFormatting && (
            <FormattingToolbar
              state={textState}
              onRun={command => editor.current?.run(command)}
              onHideKeyboard={stopTyping}
              onLink={() => setOpen('link')}
            />
          )}
          <ActionBar
            isFormatting={isFormatting}
            canSave={note.title !== '' && note.isWritten && !isBusy}
            isSaving={isSaving}
            onFormat={() => setFormatting(!isFormatting)}
            onCamera={openCamera}
            onGallery={pick}
            onSave={save}
          />
        </View>
      </View>
      <DatePickerDialog isVisible={open === 'date'} value={note.date} onPick={note.setDate} onClose={close} />
      <LinkDialog
        isVisible={open === 'link'}
        link={textState?.link}
        onClose={close}
        onLink={address => {
          // Closing comes first for a removal too, where the address is empty.
          close()
          // The closing dialog gives the focus back first. Only then can the editor take it.
          setTimeout(() => editor.current?.link(address))
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.white },
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 28, paddingBottom: 24 },
  title: {
    paddingVertical: 12,
    fontFamily: Fonts.montserratSemiBold,
    fontSize: 22,
    color: Colors.grey100,
  },
  separator: { height: 1, marginBottom: 16, backgroundColor: Colors.grey10 },
  body: { flexGrow: 1, minHeight: 160, paddingBottom: 16 },
})
