import { MergeModal, type MergeModalProps } from '@/features/profile/family/merge/MergeModal'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { Colors } from '@/ui/kit/colors'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'

type PrimaryProfileSheetProps = Omit<MergeModalProps, 'close'> & { ref: SheetRef }

export const PrimaryProfileSheet = ({ ref, ...step }: PrimaryProfileSheetProps) => (
  <AppBottomSheet ref={ref} modal accessibilityLabel="Choose Primary Profile" backgroundColor={Colors.grey05}>
    <MergeModal {...step} close={() => ref.current?.close()} />
  </AppBottomSheet>
)
