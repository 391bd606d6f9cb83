import { StyleSheet, View } from 'react-native'
import type { SheetRef } from '@/features/profile/leaveProfile'
import { slowStore } from '@/platform/storage/slowStore'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { AppBottomSheet } from '@/ui/sheets/AppBottomSheet'
import { Heading } from '@/ui/text/Heading'
import { Text } from '@/ui/text/Text'

type LogoutBottomSheetProps = { logoutSheetRef: SheetRef; onLogout: () => void }

export function LogoutBottomSheet({ logoutSheetRef, onLogout }: LogoutBottomSheetProps) {
  function logOut() {
    // What it holds are habits of this customer. The logout doesn't wait, and can't fail over it.
    slowStore.clear().catch(() => undefined)
    onLogout()
  }
  return (
    <AppBottomSheet ref={logoutSheetRef} accessibilityLabel="Log Out">
      <Heading style={styles.question}>{'Are you sure\nyou want to log out?'}</Heading>
      <View style={styles.buttons}>
        <BasePressable onPress={logOut} customStyle={[styles.button, styles.leave]}>
          <Text style={[styles.label, styles.leaveLabel]}>Log Out</Text>
        </BasePressable>
        <BasePressable
          onPress={() => logoutSheetRef.current?.close()}
          customStyle={[styles.button, styles.stay]}
        >
          <Text style={[styles.label, styles.stayLabel]}>Cancel</Text>
        </BasePressable>
      </View>
    </AppBottomSheet>
  )
}

const styles = StyleSheet.create({
  question: { marginTop: 12, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 28 },
  button: {
    flex: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 10,
  },
  leave: { backgroundColor: Colors.grey05 },
  stay: { backgroundColor: Colors.grey100 },
  label: { fontFamily: Fonts.manropeBold, fontSize: 15, textAlign: 'center' },
  leaveLabel: { color: Colors.red100 },
  stayLabel: { color: Colors.white },
})
