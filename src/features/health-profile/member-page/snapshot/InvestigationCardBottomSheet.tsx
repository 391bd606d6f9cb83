/*
 * Draws the sheet for one chosen parameter, from which the customer opens its details or switches
 * its bookmark. The parent owns the ref, the chosen card and the visibility, so the sheet itself
 * keeps nothing but the state of a running save. Opening the details closes the sheet from here.
 * After a bookmark change the closing is left to `handleBookmark`, which is not called if the
 * customer has logged out in the meantime.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import type { RefObject } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RecordId } from '@/core/api/customerRecords'
import { updateInvestigationBookmark } from '@/core/api/health/healthProfileApi'
import type { InvestigationEntry, OwnReport } from '@/core/api/health/healthProfileRecords'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { untilLogout } from '@/core/store/session'
import { ProfileIcon } from '@/features/health-profile/icons/ProfileIcon'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Bookmark, FilledBookmark, Notice } from '@/ui/pictures/signs'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import type { SheetMethods } from '@/ui/sheets/sheetControl'
import { BottomSheetViewComponent } from '@/ui/sheets/sheetParts'
import { Text } from '@/ui/text/Text'
import { useOneAtATime } from '@/ui/useOneAtATime'

type InvestigationCardBottomSheetProps = {
  innvestigationCardRef: RefObject<SheetMethods | null>
  /**
   * Null as long as no card has been chosen. The sheet is still rendered then, because its ref has
   * to exist before it can be opened.
   */
  selectedCard: InvestigationEntry | null
  reportDetails: OwnReport[] | null
  /**
   * While this is undefined, a press on the bookmark row sends nothing. The check compares with
   * `undefined`, so an id of 0 would still count as an id.
   */
  customerRelationId?: RecordId
  /** Called when the change has been saved or refused. */
  handleBookmark: () => void
  /**
   * The type admits just `false`, since this sheet reports its closing and not its opening.
   */
  setInvestigationCardBottomSheetVisible: (isVisible: false) => void
}

/** The actions for a parameter. The menu of the parameter's card opens this sheet. */
export function InvestigationCardBottomSheet(props: InvestigationCardBottomSheetProps) {
  const { innvestigationCardRef, selectedCard, reportDetails, customerRelationId } = props
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const [isSaving, saveOnce] = useOneAtATime()
  // The empty object keeps the destructuring from throwing when no card is chosen. All three
  // values are then undefined, and the label falls back to "Parameter".
  const {
    master_investigation_detail: parameter,
    sectionTitle,
    is_bookmarked: isBookmarked,
  } = selectedCard ?? {}

  // Hands over the whole entry together with the reports, then closes the sheet so that it is not
  // still open when the customer comes back.
  function openDetails() {
    if (!selectedCard) return
    navigation.navigate(RouteNames.HEALTH_PROFILE_INVESTIGATION_DETAIL_SCREEN, {
      item: selectedCard,
      reportDetails,
      customerRelationId,
    })
    innvestigationCardRef.current?.close()
  }

  // Derives the action from the card as it was last passed in: a bookmarked entry gives "remove",
  // while `false` and a missing flag both give "add". The sheet does not flip the flag itself, so
  // its icon and label change when the parent passes an updated entry.
  function changeBookmark() {
    if (!parameter || customerRelationId === undefined) return
    const { investigation_id, investigation_method_mapping_id, method } = parameter
    const key = { investigation_id, investigation_method_mapping_id, method }
    const action = isBookmarked ? 'remove' : 'add'
    // The same callback stands for success and for failure, so the parent hears of the end either
    // way. Both are given to one `then`: with a `catch` behind it, an error thrown by the callback
    // would call it a second time. The promise is returned to `saveOnce`, and `isSaving` disables
    // and dims the row.
    saveOnce(() =>
      untilLogout(updateInvestigationBookmark(key, customerRelationId, action)).then(
        props.handleBookmark,
        props.handleBookmark,
      ),
    )
  }

  return (
    <AppBottomSheet
      ref={innvestigationCardRef}
      scrollVIew
      accessibilityLabel={parameter?.investigation_name ?? 'Parameter'}
      handleIndicatorStyle={styles.handle}
      onClose={() => props.setInvestigationCardBottomSheetVisible(false)}
    >
      <BottomSheetViewComponent style={styles.content}>
        <View style={styles.top}>
          <LinearGradient colors={[Colors.marigold, Colors.orange100]} style={styles.tile}>
            <ProfileIcon name={sectionTitle} color={Colors.white} size={28} />
          </LinearGradient>
          <View style={styles.names}>
            <Text style={styles.section}>{sectionTitle}</Text>
            <Text accessibilityRole="header" style={styles.name}>
              {parameter?.investigation_name}
            </Text>
          </View>
        </View>
        <BasePressable onPress={openDetails} customStyle={styles.row}>
          <Notice size={22} />
          <Text style={styles.label}>View more details</Text>
        </BasePressable>
        <BasePressable
          disabled={isSaving}
          aria-busy={isSaving}
          onPress={changeBookmark}
          customStyle={[styles.row, isSaving && styles.busy]}
        >
          {isBookmarked ? <FilledBookmark size={22} /> : <Bookmark size={22} />}
          <Text style={styles.label}>{isBookmarked ? 'Remove from bookmarks' : 'Add to bookmarks'}</Text>
        </BasePressable>
      </BottomSheetViewComponent>
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  handle: { backgroundColor: Colors.grey20 },
  content: { paddingHorizontal: 20, paddingBottom: 12 },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingTop: 8,
    paddingBottom: 16,
    marginBottom: 4,
    borderBottomWidth: 1,
    borderColor: Colors.grey10,
  },
  tile: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
  names: { flex: 1, gap: 2 },
  section: { fontFamily: Fonts.manropeMedium, fontSize: 12, color: Colors.grey80 },
  name: { fontFamily: Fonts.manropeBold, fontSize: 16, lineHeight: 22 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 52 },
  busy: { opacity: 0.5 },
  label: { fontFamily: Fonts.manropeSemiBold, fontSize: 14 },
})
