/*
 * Shows the button for adding records and keeps the upload sheet mounted beside it, whether or not
 * the button is shown. A press runs one function, which tells the page that the sheet is open,
 * ends the tutorial, expands the sheet through its ref and sends two events. The backdrop and the
 * button share the tutorial's state, so either of them can close it.
 */
import { useRef } from 'react'
import { EventNames } from '@/analytics/eventNames'
import { sendToAllServices } from '@/analytics/sendEvent'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { QuickActionsButton } from '@/features/health-profile/add-record/QuickActionsButton'
import { useTutorial } from '@/features/health-profile/add-record/tutorial/useTutorial'
import { UploadBottomSheet } from '@/features/health-profile/add-record/UploadBottomSheet'
import { FloatingLayer } from '@/features/health-profile/member-page/FloatingLayer'
import type { PageTab } from '@/features/health-profile/member-page/MemberProfileHeader'
import type { FootPlace } from '@/features/health-profile/member-page/useFoot'
import { ModalBackdrop } from '@/ui/dialogs/ModalBackdrop'
import type { SheetMethods } from '@/ui/sheets/sheetControl'

type QuickActionsProps = FootPlace & {
  customer?: CustomerRelation
  selectedTab: PageTab
  isButtonShown: boolean
  isAboveSwitch: boolean
  /** The tab's content has loaded. Before that, the tutorial doesn't start. */
  isLoaded: boolean
  setSheetOpen: (isOpen: boolean) => void
}

/** The button that adds records for the member, and the sheet that it opens. Once, a tutorial explains them. */
export function QuickActions(props: QuickActionsProps) {
  // `place` keeps what isn't named here, `isAboveSwitch` and the props of `FootPlace`, and goes to
  // the floating layer unchanged.
  const { customer, selectedTab, isButtonShown, isLoaded, setSheetOpen, ...place } = props
  // Undefined as long as there is no customer. The events and the sheet then get no member.
  const memberId = customer?.id
  const uploadSheet = useRef<SheetMethods>(null)
  const { isTutorialVisible, closeTutorial } = useTutorial({ isLoaded, isButtonShown })

  function openUploadBottomSheet() {
    const parameters = { memberId, section: selectedTab }
    setSheetOpen(true)
    closeTutorial()
    sendToAllServices(EventNames.addRecordClicked, parameters)
    // While the ref is still null, only the expansion is skipped and the other steps run.
    uploadSheet.current?.expand()
    sendToAllServices(EventNames.addRecordImpression, parameters)
  }

  return (
    <>
      {isTutorialVisible && <ModalBackdrop onClose={closeTutorial} />}
      {isButtonShown && (
        <FloatingLayer {...place} isOnTop>
          <QuickActionsButton
            onPress={openUploadBottomSheet}
            isTutorialVisible={isTutorialVisible}
            onCloseTutorial={closeTutorial}
          />
        </FloatingLayer>
      )}
      <UploadBottomSheet
        uploadSheetRef={uploadSheet}
        customer={customer}
        memberId={memberId}
        selectedTab={selectedTab}
        setIsBottomSheetOpen={setSheetOpen}
      />
    </>
  )
}
