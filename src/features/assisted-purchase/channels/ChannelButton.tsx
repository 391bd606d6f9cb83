/*
 * Draws one way to get help as a pressable button: an icon in a box of fixed size and two
 * captions. The look, not the channel, decides the layout, by its flags and by the place that
 * shows the button. The style list turns these into a card, a share of the row and a direction,
 * and later entries override earlier ones. The channel supplies the captions, the icon's name and
 * its width.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import type { AssistanceChannel } from '@/core/config/documents/assistedPurchaseConfig'
import type { ChannelCaller } from '@/features/assisted-purchase/channels/getAssistanceChannels'
import { ChannelIcon } from '@/features/assisted-purchase/pictures/channelIcons'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

export type ChannelLook = {
  /**
   * Affects the design too: 'home-page' gets light captions, and 'search' puts icon and captions
   * on one line.
   */
  channelCalledFrom: ChannelCaller
  /** Each button is a card. */
  backgroundEnabled?: boolean
  /** The other channels then stand in reverse order, with their dark icons. */
  isPrescriptionChannelDisabled?: boolean
  /** Centres icon and captions. */
  isChannelContentVertical?: boolean
  /** Each button takes half the row. */
  occupyFullWidth?: boolean
  /**
   * Without it the captions are centred.
   */
  textAlignStart?: boolean
  bottomShadowEnabled?: boolean
}

type ChannelButtonProps = { channel: AssistanceChannel; look: ChannelLook; onPress: () => void }

/** How much the captions grow with large text: three stand side by side, and none can break. */
const LARGEST_TEXT = 1.1
const ICON_BOX = 44
/**
 * ChannelIcon enlarges the size it gets by 56/44, so 35 becomes about 44.5 and nearly matches the
 * box, while 44 becomes 56 and reaches past it.
 */
const DARK_ICON_WIDTH = 35

export function ChannelButton({ channel, look, onPress }: ChannelButtonProps) {
  const { heading, subHeading, icon } = channel
  // Also changes the icon's name, so 'callback' becomes 'callbackDark', and the channel's own icon
  // width is ignored. A name without a drawing leaves the box empty.
  const isDark = look.isPrescriptionChannelDisabled
  const isOnHeader = look.channelCalledFrom === 'home-page'
  // This layout stands last in the style list, so its gap of 4 and its tighter padding replace the
  // card's 6 and 12. The gradient is left out as well, and a card shows its plain white.
  const isInSearch = look.channelCalledFrom === 'search'
  const alignment = look.textAlignStart ? undefined : styles.centredText
  return (
    <BasePressable
      accessibilityLabel={[heading, subHeading].filter(Boolean).join(' ')}
      onPress={onPress}
      customStyle={[
        styles.button,
        look.backgroundEnabled ? styles.card : styles.evenShare,
        look.occupyFullWidth && styles.half,
        look.isChannelContentVertical && styles.centred,
        isInSearch && styles.sideBySide,
      ]}
    >
      {look.backgroundEnabled && !isInSearch && (
        <LinearGradient
          colors={[Colors.white, Colors.grey05]}
          start={{ x: 0, y: 0 }}
          end={{ x: 1, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.iconBox}>
        <View>
          <ChannelIcon
            name={`${icon?.url}${isDark ? 'Dark' : ''}`}
            size={isDark ? DARK_ICON_WIDTH : (icon?.width ?? ICON_BOX)}
            hasShadow={look.bottomShadowEnabled}
          />
        </View>
      </View>
      <View style={styles.captions}>
        <Text
          maxFontSizeMultiplier={LARGEST_TEXT}
          style={[styles.heading, alignment, isOnHeader && styles.lightHeading]}
        >
          {heading}
        </Text>
        <Text
          maxFontSizeMultiplier={LARGEST_TEXT}
          style={[styles.subHeading, alignment, isOnHeader && styles.lightSubHeading]}
        >
          {subHeading}
        </Text>
      </View>
    </BasePressable>
  )
}

/**
 * The card hides its overflow, since the gradient would otherwise cover the rounded corners.
 */
const styles = StyleSheet.create({
  button: { flexShrink: 1, gap: 8 },
  evenShare: { flex: 1 },
  card: {
    gap: 6,
    padding: 12,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.grey10,
    backgroundColor: Colors.white,
    overflow: 'hidden',
  },
  half: { flex: 1, maxWidth: '50%' },
  centred: { alignItems: 'center' },
  // Two such buttons have to fit the narrowest phone.
  sideBySide: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingLeft: 2,
    paddingRight: 6,
    paddingVertical: 10,
  },
  iconBox: { width: ICON_BOX, height: ICON_BOX, alignItems: 'center', justifyContent: 'center' },
  captions: { flexShrink: 1 },
  centredText: { textAlign: 'center' },
  heading: { fontFamily: Fonts.manropeMedium, fontSize: 12, lineHeight: 16, color: Colors.grey80 },
  subHeading: { fontFamily: Fonts.manropeBold, fontSize: 14, lineHeight: 20, color: Colors.grey100 },
  lightHeading: { color: Colors.astonGreen20 },
  lightSubHeading: { color: Colors.deepGreen20 },
})
