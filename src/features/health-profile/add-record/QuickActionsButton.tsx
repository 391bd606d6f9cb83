import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import { MenuLines } from '@/features/health-profile/add-record/pictures/addRecordIcons'
import { QuickActionsTutorial } from '@/features/health-profile/add-record/tutorial/QuickActionsTutorial'
import { BasePressable } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

type QuickActionsButtonProps = {
  onPress: () => void
  isTutorialVisible: boolean
  onCloseTutorial: () => void
}

/** Opens the sheet that adds records. Once, a card above the button explains it. */
export const QuickActionsButton = (props: QuickActionsButtonProps) => (
  <View pointerEvents="box-none" style={styles.place}>
    <QuickActionsTutorial isVisible={props.isTutorialVisible} onClose={props.onCloseTutorial} />
    <BasePressable onPress={props.onPress} customStyle={styles.button}>
      <LinearGradient colors={[Colors.grey80, Colors.grey100]} style={styles.pill}>
        {/* On a small phone, the button that scrolls to the top needs room beside this one. */}
        <Text maxFontSizeMultiplier={1.3} style={styles.label}>
          Quick Actions
        </Text>
        <MenuLines />
      </LinearGradient>
    </BasePressable>
  </View>
)

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingBottom: 10 },
  button: { borderRadius: 8, ...elevationShadowStyle(8) },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingHorizontal: 18,
    borderRadius: 8,
  },
  label: { fontFamily: Fonts.manropeBold, fontSize: 14, lineHeight: 20, color: Colors.white },
})
