import { ScrollView, StyleSheet, View } from 'react-native'
import { CloseButton } from '@/ui/buttons/CloseButton'
import { dialogCard } from '@/ui/dialogs/dialogCard'
import { DialogWindow } from '@/ui/dialogs/DialogWindow'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { LocationUnserviceable } from '@/ui/pictures/LocationUnserviceable'
import { Text } from '@/ui/text/Text'

const stayOpen = () => {}

/** Tells a customer outside all served cities where the company is. Only its button closes it. */
export function NotServiceableModal({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  return (
    <DialogWindow accessibilityLabel="Where we are available" isVisible={visible} onClose={stayOpen}>
      <View style={styles.card}>
        <CloseButton onPress={onClose} style={styles.close} />
        <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
          <LocationUnserviceable />
          <Text style={styles.text}>We are available in</Text>
          <Text style={[styles.text, styles.cities]}>
            Bengaluru, Delhi, Gurugram, Noida, Mumbai & Hyderabad
          </Text>
          <Text style={[styles.text, styles.advice]}>
            {'Please choose from our set of\nserviceable locations'}
          </Text>
        </ScrollView>
      </View>
    </DialogWindow>
  )
}

const styles = StyleSheet.create({
  card: { ...dialogCard, paddingTop: 16 },
  content: { alignItems: 'center', paddingHorizontal: 16, paddingBottom: 80 },
  close: { alignSelf: 'flex-end', marginRight: 16 },
  text: {
    fontFamily: Fonts.manropeSemiBold,
    fontSize: 16,
    lineHeight: 24,
    color: Colors.grey100,
    textAlign: 'center',
  },
  cities: { fontFamily: Fonts.manropeBold },
  advice: { fontFamily: Fonts.manropeSemiBold, marginTop: 10 },
})
