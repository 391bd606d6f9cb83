import { StyleSheet } from 'react-native'
import type { TabDefinition } from '@/app/tabs/tabDefinitions'
import { RouteNames } from '@/core/navigation/routeNames'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type TabButtonProps = { tab: TabDefinition; isFocused: boolean; onPress: () => void }

export const TabButton = ({ tab: { name, Picture }, isFocused, onPress }: TabButtonProps) => (
  <BasePressable
    role="tab"
    aria-label={name}
    aria-selected={isFocused}
    onPress={onPress}
    customStyle={[styles.button, name === RouteNames.PROFILE && styles.round]}
  >
    <Picture isFocused={isFocused} />
    {name !== RouteNames.PROFILE && (
      <Text numberOfLines={1} style={[styles.label, isFocused && styles.focused]}>
        {name}
      </Text>
    )}
  </BasePressable>
)

// Five names side by side leave no room for larger text, and a narrow phone has less of it.
const roomForLabel = 12 * Math.min(1, system.windowSize().width / 360)
const labelSize = Math.min(H(12), roomForLabel / system.fontScale)

const styles = StyleSheet.create({
  button: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: V(65),
    marginVertical: V(2),
    paddingVertical: V(6),
  },
  // Its picture is larger than the button, and must not make the bar higher.
  round: { height: V(65) },
  label: {
    marginHorizontal: -4,
    fontFamily: Fonts.manropeSemiBold,
    fontSize: labelSize,
    color: Colors.stone,
  },
  focused: { fontFamily: Fonts.manropeSemiBold, color: Colors.orange100 },
})
