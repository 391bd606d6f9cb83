/*
 * Draws the two panels behind the pictures: the upper with two title lines and an optional fact,
 * the lower with a longer text. In each panel the slides' texts are stacked in one place, and
 * CrossFade shows those that match scrollX. The panel heights are worked out once on load and
 * exported, because the carousel needs them to size the card and to place its pictures on the
 * border.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, View } from 'react-native'
import type { SharedValue } from 'react-native-reanimated'
import type { Banner } from '@/core/config/documents/pages/sectionConfig'
import { CrossFade } from '@/features/home/sections/lab/CrossFade'
import { LabIconFallback } from '@/features/home/sections/lab/pictures/LabFallback'
import { CONTENT_WIDTH, TEXT_GROWTH } from '@/features/product-sections/sectionLayout'
import { system } from '@/platform/device/system'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type Following = { scrollX: SharedValue<number> }

/** With large text the panel grows by as much as its lines do. */
export const TOP_HEIGHT = H(280) + H(102) * (TEXT_GROWTH - 1)

/**
 * `margin` is not scaled by H. The line estimate below and the left and right edges of the
 * `detail` style both use it, so the text's real width agrees with the estimate.
 */
const DETAIL = { top: H(90), margin: 28, fontSize: H(14), lineHeight: H(24) }
/** In the design the text has three lines. In large text, or on a narrow phone, it needs more. */
const DETAIL_LINES = Math.max(
  3,
  Math.ceil((3 * 248 * DETAIL.fontSize * TEXT_GROWTH) / 14 / (CONTENT_WIDTH - 2 * DETAIL.margin)),
)
/**
 * The sum is the space above the text, its lines, and H(56) below, where the dots lie. For the
 * line count, take a font size of 14, a growth of 1.3 and a content width of 304: the text is 248
 * wide, and 3 × 1.3 = 3.9 rounds up to 4 lines.
 */
export const BOTTOM_HEIGHT = DETAIL.top + DETAIL_LINES * DETAIL.lineHeight * TEXT_GROWTH + H(56)

const ACCENT = [Colors.orange40, Colors.orange100] as const

/**
 * The claims lie absolutely, so they add nothing to the panel's fixed height. Each title line
 * shrinks to fit instead of wrapping. One of icon, iconTitle and iconSubText is enough for the
 * fact to appear.
 */
export const TopCardItem = ({ topCardContent, scrollX }: Following & { topCardContent: Banner[] }) => (
  <View style={styles.top}>
    <LinearGradient colors={ACCENT} style={styles.accentBar} />
    {topCardContent.map((entry, position) => (
      <CrossFade
        key={position}
        scrollX={scrollX}
        position={position}
        count={topCardContent.length}
        style={styles.claim}
      >
        <View>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
            {entry.titleTop}
          </Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
            {entry.titleBottom}
          </Text>
        </View>
        {Boolean(entry.icon || entry.iconTitle || entry.iconSubText) && <Fact {...entry} />}
      </CrossFade>
    ))}
  </View>
)

/**
 * Parts may be missing here. Without an icon the image has an undefined address, with
 * LabIconFallback as its placeholder.
 */
const Fact = ({ icon, iconTitle, iconSubText }: Banner) => (
  <View style={styles.fact}>
    <LinearGradient colors={ACCENT} style={styles.iconBox}>
      <BaseImage
        source={{ uri: icon }}
        resizeMode="contain"
        placeholder={<LabIconFallback />}
        customStyle={styles.icon}
      />
    </LinearGradient>
    <View>
      <Text style={styles.iconTitle}>{iconTitle}</Text>
      <Text style={styles.iconSubText}>{iconSubText}</Text>
    </View>
  </View>
)

export function BottomCardItem({ bottomText, scrollX }: Following & { bottomText: (string | undefined)[] }) {
  // If no slide has a text, the green panel is left out and the card's own gradient shows there,
  // as the card keeps its full height. If only some lack one, the panel stays and is empty at
  // those slides.
  if (!bottomText.some(Boolean)) return null
  return (
    <LinearGradient
      colors={[Colors.astonGreen80, Colors.astonGreen140]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.bottom}
    >
      {bottomText.map((text, position) => (
        <CrossFade
          key={position}
          scrollX={scrollX}
          position={position}
          count={bottomText.length}
          style={styles.detail}
        >
          <Text numberOfLines={DETAIL_LINES} style={styles.detailText}>
            {text}
          </Text>
        </CrossFade>
      ))}
    </LinearGradient>
  )
}

/**
 * Dividing the title's size by the font scale takes back the growth that the system adds. A
 * content width of 345 gives 25 at a scale of 1 and 20 at 1.25, and H(22) is the upper limit.
 */
const styles = StyleSheet.create({
  top: { height: TOP_HEIGHT },
  accentBar: {
    marginTop: H(32),
    width: H(8),
    height: H(59),
    borderTopRightRadius: H(8),
    borderBottomRightRadius: H(8),
  },
  claim: { position: 'absolute', top: H(28), left: H(28), right: 0, gap: H(22) },
  title: {
    fontFamily: Fonts.manropeBold,
    // On the narrowest phones, and in large text, the longest built-in line would pass the edge.
    fontSize: Math.min(H(22), CONTENT_WIDTH / 13.8 / system.fontScale),
    lineHeight: H(32),
    color: Colors.astonGreen100,
  },
  fact: { flexDirection: 'row', alignItems: 'center', gap: H(16) },
  iconBox: {
    width: H(35),
    height: H(35),
    borderRadius: H(5.9),
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: H(30), height: H(30) },
  iconTitle: { fontFamily: Fonts.manropeExtraBold, fontSize: H(14) },
  iconSubText: { fontFamily: Fonts.manropeMedium, fontSize: H(14) },
  bottom: { height: BOTTOM_HEIGHT },
  detail: { position: 'absolute', top: DETAIL.top, left: DETAIL.margin, right: DETAIL.margin },
  detailText: {
    fontFamily: Fonts.manropeMedium,
    fontSize: DETAIL.fontSize,
    lineHeight: DETAIL.lineHeight,
    color: Colors.white,
  },
})
