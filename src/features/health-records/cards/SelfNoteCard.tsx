/*
 * Shows a customer's own note as a record card, photos above text, and ties the card's menu and
 * bookmark to the notes API. Edits are sent elsewhere and remembered by noteEdits, so the card
 * takes the last edit from there when it opens the editor, waits for it before saving a bookmark,
 * and ends it once the note is deleted.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import type { SelfNote } from '@/core/api/health/healthRecords'
import { deleteSelfNote, updateSelfNote } from '@/core/api/health/selfNotesApi'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { CapitalizeFirstLetter } from '@/core/text'
import { cardState } from '@/features/health-records/cards/cardState'
import { endEdits, lastEditEnded, lastEditOf } from '@/features/health-records/cards/note/noteEdits'
import { NotePhotos } from '@/features/health-records/cards/note/NotePhotos'
import { NoteText } from '@/features/health-records/cards/note/NoteText'
import { NoteSign } from '@/features/health-records/cards/pictures/recordSigns'
import { RecordCard, recordNameOf } from '@/features/health-records/cards/RecordCard'
import { isBookmarked, type RecordCardProps } from '@/features/health-records/cards/recordChanges'

export function SelfNoteCard(props: RecordCardProps<SelfNote & { askedAt?: number }>) {
  const { item, id, customer } = props
  const { title = '', note = '', asset_urls: photos = [] } = item
  const shownTitle = title.split(' ').map(CapitalizeFirstLetter).join(' ')
  // Without a title the subtitle has nothing to show, but the name still needs words, so "Self
  // Notes" stands in.
  const name = recordNameOf(shownTitle || 'Self Notes', item)
  const navigation = useNavigation<NavigationProp<RouteParams>>()

  function edit() {
    // The menu calls this a moment after the press. The customer may have left the screen by then.
    if (!navigation.isFocused()) return
    const last = lastEditOf(item)
    // An edit holds the bookmark as it was when the edit was sent. Presses since then are in the
    // card's state, so both are combined here.
    const is_bookmarked = isBookmarked(cardState(item.key), last?.data ?? item)
    // The order matters. The last edit may replace the listed note, and the data at the end
    // replaces the edit's own, so that the current bookmark wins.
    navigation.navigate(RouteNames.HEALTH_PROFILE_SELF_NOTE_SCREEN, {
      edit: true,
      notesData: { ...item, is_bookmarked },
      customerRelationId: id,
      customer,
      ...last,
      ...(last?.data && { data: { ...last.data, is_bookmarked } }),
    })
  }

  // Gets the wanted value, not a toggle. A failed edit doesn't stop the bookmark, since
  // lastEditEnded swallows its error.
  async function saveBookmark(is_bookmarked: boolean) {
    // An edit also sends the bookmark, as the editor had it. If the edit arrived last, it would undo this change.
    await lastEditEnded(item.id)
    return updateSelfNote({ customer_relation_id: id, is_bookmarked }, item.id)
  }

  const openPhotos = () =>
    navigation.navigate(RouteNames.HEALTH_PROFILE_PRESCRIPTION_SCREEN, {
      assets: photos.map(url => ({ type: 'image/jpg', url })),
      title: item.title,
    })

  // The edits end only after the deletion has succeeded. If it fails, they stay, and RecordCard
  // gets the error.
  return (
    <RecordCard
      {...props}
      recordType="self-note"
      saveBookmark={saveBookmark}
      deleteRecord={() => deleteSelfNote(item.id).then(() => endEdits(item))}
      onEdit={edit}
      icon={<NoteSign />}
      title="Self Notes"
      name={name}
      subtitle={shownTitle}
    >
      {photos.length > 0 && <NotePhotos photos={photos} name={name} onPress={openPhotos} />}
      <NoteText noteKey={item.key} name={name} html={note} isCloseToPhotos={photos.length > 1} />
    </RecordCard>
  )
}
