import type { SheetRef } from '@/features/profile/leaveProfile'
import { slowStore } from '@/platform/storage/slowStore'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { SheetQuestion } from '@/ui/sheets/SheetQuestion'

type LogoutBottomSheetProps = { logoutSheetRef: SheetRef; onLogout: () => void }

export function LogoutBottomSheet({ logoutSheetRef, onLogout }: LogoutBottomSheetProps) {
  function logOut() {
    // What it holds are habits of this customer. The logout doesn't wait, and can't fail over it.
    slowStore.clear().catch(() => undefined)
    onLogout()
  }
  return (
    <AppBottomSheet ref={logoutSheetRef} accessibilityLabel="Log Out">
      <SheetQuestion
        question={'Are you sure\nyou want to log out?'}
        yes="Log Out"
        onYes={logOut}
        onCancel={() => logoutSheetRef.current?.close()}
      />
    </AppBottomSheet>
  )
}
