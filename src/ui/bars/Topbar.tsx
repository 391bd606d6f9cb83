import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { redirectToWhatsapp } from '@/core/supportChat'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Picture, type PictureSource } from '@/ui/pictures/Picture'
import { ChevronLeft, SupportChat } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import { H, V, DRAWING_GROWTH } from '@/ui/scale'
import { AppText } from '@/ui/text/AppText'
import { Text } from '@/ui/text/Text'

type TopbarProps = {
  /** Takes the place of the back button, title and subtitle. */
  leftComponent?: ReactNode
  /** Without it there is no back button. */
  backAction?: () => void
  backIcon?: PictureSource
  title?: string
  subTitle?: string
  /** Takes the place of the help button. */
  rightComponent?: ReactNode
  WAIcon?: PictureSource
  supportCTAtext?: string
  /** Prefilled in the chat with support. */
  supportMessage?: string
  /** Run before the chat opens. */
  trackingEvent?: () => void
  showShadow?: boolean
}

/** The white row that `TopNavigationBar` is made of: the title on the left, help on the right. */
export function Topbar(props: TopbarProps) {
  const { leftComponent, rightComponent, backAction, title, subTitle, showShadow = true } = props
  const paddingTop = useEdgeInset('top') + PADDING
  return (
    <View style={[styles.bar, { paddingTop }, showShadow && styles.shadow]}>
      {leftComponent ?? (
        <View style={styles.left}>
          {backAction && (
            <BasePressable accessibilityLabel="Back" hitSlop={8} onPress={() => backAction()}>
              <Picture source={props.backIcon ?? <ChevronLeft size={30} />} style={styles.backIcon} />
            </BasePressable>
          )}
          <View style={styles.titles}>
            <AppText numberOfLines={2} style={styles.title}>
              {title}
            </AppText>
            <Text numberOfLines={1} style={styles.subTitle}>
              {subTitle}
            </Text>
          </View>
        </View>
      )}
      {rightComponent ?? <HelpButton {...props} />}
    </View>
  )
}

function HelpButton({
  WAIcon,
  supportCTAtext = 'Need Help?',
  supportMessage = '',
  trackingEvent,
}: TopbarProps) {
  return (
    <BasePressable
      onPress={() => {
        trackingEvent?.()
        redirectToWhatsapp(supportMessage)
      }}
      customStyle={styles.helpArea}
    >
      <View style={styles.help}>
        <Picture
          source={WAIcon ?? <SupportChat size={18} color={Colors.green100} />}
          style={styles.helpIcon}
        />
        <Text style={styles.helpText}>{supportCTAtext}</Text>
      </View>
    </BasePressable>
  )
}

const PADDING = V(16)

const shadow =
  system.os === 'ios'
    ? { shadowColor: Colors.black, shadowOpacity: 0.06 }
    : { shadowColor: Colors.steel, shadowOpacity: 0.22 }

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: H(16),
    paddingBottom: PADDING,
    backgroundColor: Colors.white,
  },
  shadow: { ...shadow, shadowOffset: { width: 0, height: 2 }, shadowRadius: 2, elevation: 4 },
  left: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  backIcon: { width: 30 * DRAWING_GROWTH, height: 30 * DRAWING_GROWTH },
  // An order's number must not be cut. If the title is long, the number goes to a line of its own.
  titles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 4 },
  title: { fontFamily: Fonts.montserratSemiBold, fontSize: H(16) },
  subTitle: {
    fontFamily: Fonts.montserratMedium,
    fontSize: H(14),
    color: Colors.slate,
  },
  // Taller than it looks, so that a finger can hit it.
  helpArea: { marginVertical: -9, paddingVertical: 9 },
  help: {
    ...elevationShadowStyle(1),
    minHeight: 26,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: Colors.celadon,
    borderRadius: 13,
    backgroundColor: Colors.mintCream,
  },
  helpIcon: { width: 18 * DRAWING_GROWTH, height: 18 * DRAWING_GROWTH },
  helpText: { marginLeft: 4, fontSize: 10, color: Colors.fern },
})
