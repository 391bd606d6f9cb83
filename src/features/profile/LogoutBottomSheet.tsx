import type { SheetRef } from '@/features/profile/leaveProfile'
import { slowStore } from '@/platform/storage/slowStore'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { SheetQuestion } from '@/ui/sheets/SheetQuestion'

type LogoutBottomSheetProps = { logoutSheetRef: SheetRef; onLogout: () => void }

export function LogoutBottomSheet({ logoutSheetRef, onLogout }: LogoutBottomSheetProps) {
  function logOut() {
    // This store remembers the customer's habits. The logout doesn't wait for it, and succeeds even if this fails.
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
