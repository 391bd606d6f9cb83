/*
 * Joins the search bar, the list and the card sheet of one tab, and feeds them from `snapshot`.
 * The list stores the chosen card here through `setSelectedCard`, and the sheet reads it from
 * here. Both share `cardSheet`, the ref that controls the sheet. When a bookmark change has ended,
 * the values are reloaded and the sheet is closed.
 */
import { useRef, type ComponentProps, type RefObject } from 'react'
import type { InvestigationEntry } from '@/core/api/health/healthProfileRecords'
import { InvestigationCardBottomSheet } from '@/features/health-profile/member-page/snapshot/InvestigationCardBottomSheet'
import { ParameterSearchBar } from '@/features/health-profile/member-page/snapshot/search/ParameterSearchBar'
import { SnapshotFlashList } from '@/features/health-profile/member-page/snapshot/SnapshotFlashList'
import type { Snapshot } from '@/features/health-profile/member-page/snapshot/useSnapshot'
import { useMemberState } from '@/features/health-profile/member-page/useMemberState'
import { SectionFailed } from '@/ui/failures/SectionFailed'
import type { PageSheetMethods } from '@/ui/sheets/sheet.types'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

/**
 * These props go through to the list unchanged. Picking them from its own props keeps both types
 * in step.
 */
type MemberSnapshotProps = Pick<
  ComponentProps<typeof SnapshotFlashList>,
  | 'customer'
  | 'selectedTab'
  | 'snapshotLoading'
  | 'isVisualizing'
  | 'isSheetRaised'
  | 'listRef'
  | 'setIsScrollButtonVisible'
> & {
  snapshot: Snapshot
  /** The sheet around this tab. */
  pageSheet: RefObject<PageSheetMethods | null>
  /** Called when one of this tab's own sheets opens or closes. */
  setSheetOpen: (sheet: 'card' | 'profiles') => (isOpen: boolean) => void
}

/** The tab "Snapshot": a member's values, the search, and the actions for each value. */
export function MemberSnapshot({ snapshot, pageSheet, setSheetOpen, ...list }: MemberSnapshotProps) {
  // Reading the two values here does not take them out of `list`, so the spread below still passes
  // them on.
  const { customer, snapshotLoading } = list
  // The list takes its sections and its query both from `found`, so the two belong together. The
  // search bar gets `snapshot.searchQuery` instead, the text that `setSearchQuery` changes.
  const { found, reportDetails, reload } = snapshot
  const memberId = customer?.id
  const [selectedCard, setSelectedCard] = useMemberState<InvestigationEntry | null>(memberId, null)
  const cardSheet = useRef<SheetMethods>(null)
  // On another tab the search bar and the failure notice are left out. The list is still rendered
  // and learns of the tab through `selectedTab`. During a retry `snapshotLoading` also brings the
  // list back in place of the notice.
  const isShown = list.selectedTab === 'snapshot'

  return (
    <>
      {isShown && (
        <ParameterSearchBar
          bottomSheetModalRef={pageSheet}
          snapshotLoading={snapshotLoading}
          searchQuery={snapshot.searchQuery}
          setSearchQuery={snapshot.setSearchQuery}
          filteredSnapShotData={found.sections}
        />
      )}
      {isShown && snapshot.hasFailed && !snapshotLoading ? (
        <ValuesFailed onRetry={snapshot.retry} />
      ) : (
        <SnapshotFlashList
          {...list}
          customerRelationId={memberId}
          sections={found.sections}
          searchQuery={found.query}
          showVisualize={snapshot.isWithoutValues}
          reportDetails={reportDetails}
          fetchDataAfterBookMark={reload}
          innvestigationCardRef={cardSheet}
          setSelectedCard={setSelectedCard}
          setIsBottomSheetOpen={setSheetOpen('card')}
          setProfileBottomSheetVisible={setSheetOpen('profiles')}
          raiseSheet={() => pageSheet.current?.snapToIndex(1)}
        />
      )}
      <InvestigationCardBottomSheet
        innvestigationCardRef={cardSheet}
        selectedCard={selectedCard}
        reportDetails={reportDetails}
        customerRelationId={memberId}
        handleBookmark={() => {
          // Runs after a saved and after a refused change alike. The sheet closes at once and does
          // not wait for the new values.
          reload()
          cardSheet.current?.close()
        }}
        setInvestigationCardBottomSheetVisible={setSheetOpen('card')}
      />
    </>
  )
}

export const ValuesFailed = ({ onRetry }: { onRetry: () => void }) => (
  <SectionFailed text="We couldn’t load the values." onRetry={onRetry} />
)
