/*
 * Draws the rounded top of a filtered list: a back link on a gradient and, when there is something
 * to tell, a divider, a picture and two texts. A single flag, worked out from the title, the text
 * and the picture's address, decides between the bare and the tall form. In the tall form
 * `loading` covers the texts with a shimmer and hides the picture. The picture lies outside the
 * layout flow, so the texts have to keep clear of it by a margin.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackLink } from '@/ui/bars/BackLink'
import { BaseImage } from '@/ui/basics/BaseImage'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { ShowShimmer } from '@/ui/basics/ShowShimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type FilteredViewHeaderProps = {
  title?: string
  subText?: string
  imageURL?: string
  fallbackImage?: ReactNode
  /**
   * Hides the picture through opacity alone, so it stays mounted and can load behind the shimmer.
   */
  loading: boolean
  onBackPress: () => void
}

/** Only a back button when there is no title, text or picture. */
export function FilteredViewHeader(props: FilteredViewHeaderProps) {
  const { title, subText, imageURL, fallbackImage, loading, onBackPress } = props
  // Empty strings count as nothing. `fallbackImage` and `loading` don't count either: a header
  // that is loading without any of the three stays bare, with no shimmer, and grows once one of
  // them arrives.
  const hasContent = Boolean(title || subText || imageURL)
  // The shadow and the white backing belong to the outer view, while the inner gradient clips what
  // overflows. The circle comes before the back link, so it is painted beneath it.
  return (
    <View style={[styles.rounded, styles.raised]}>
      <LinearGradient
        colors={[Colors.white, Colors.mist]}
        style={[styles.rounded, styles.header, hasContent && styles.tall]}
      >
        {hasContent && (
          <LinearGradient
            colors={[withOpacity(Colors.green100, 0.1), withOpacity(Colors.green100, 0)]}
            start={{ x: 0.37, y: 1 }}
            end={{ x: 0.6, y: 0.14 }}
            style={styles.circle}
          />
        )}
        <BackLink onPress={onBackPress} />
        {hasContent && (
          <>
            <DashedDivider dashSize={5} dashGap={5} thickness={1} color={Colors.grey20} />
            {imageURL ? (
              <BaseImage
                source={{ uri: imageURL }}
                priority="high"
                resizeMode="contain"
                fallback={fallbackImage}
                customStyle={[styles.picture, loading && styles.unseen]}
              />
            ) : null}
            <View style={styles.texts}>
              <ShowShimmer visible={loading} shimmerStyles={styles.shimmer}>
                <View style={[styles.lines, Boolean(imageURL) && styles.besidePicture]}>
                  <Text role="heading" numberOfLines={2} style={styles.title}>
                    {title}
                  </Text>
                  <Text numberOfLines={3} style={styles.subText}>
                    {subText}
                  </Text>
                </View>
              </ShowShimmer>
            </View>
          </>
        )}
      </LinearGradient>
    </View>
  )
}

/**
 * Used for the padding and for the picture's right offset. An absolutely placed child ignores its
 * parent's padding, so the picture needs the same inset to end where the other content ends.
 */
const INSET = H(28)
/**
 * Both the picture's width and the margin that the texts leave for it. If the two differed, long
 * titles could run under the picture.
 */
const PICTURE_WIDTH = H(126)

/**
 * The circle's radius, 92, is half its side, 184. Its negative offsets push it past the top right
 * corner, where the header's hidden overflow cuts it off.
 */
const styles = StyleSheet.create({
  rounded: { borderBottomLeftRadius: H(30), borderBottomRightRadius: H(30) },
  raised: { backgroundColor: Colors.white, boxShadow: `0px 4px 12px ${withOpacity(Colors.black, 0.1)}` },
  header: { gap: 4, paddingHorizontal: INSET, paddingVertical: 12, overflow: 'hidden' },
  tall: { minHeight: H(224) },
  circle: {
    position: 'absolute',
    top: -20,
    right: -45,
    width: H(184),
    height: H(184),
    borderRadius: H(92),
  },
  picture: { position: 'absolute', right: INSET, bottom: 0, width: PICTURE_WIDTH, height: H(130) },
  unseen: { opacity: 0 },
  texts: { flexGrow: 1, justifyContent: 'center' },
  shimmer: { height: H(100), borderRadius: 10 },
  lines: { gap: 6 },
  besidePicture: { maxWidth: H(187), marginRight: PICTURE_WIDTH },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(18), lineHeight: H(24), color: Colors.grey140 },
  subText: { fontFamily: Fonts.manropeMedium, fontSize: H(14), lineHeight: H(20), color: Colors.grey80 },
})
