/*
 * Draws the upper part of a page's header: either a title with sub-text and perhaps a picture at
 * its side, or one wide picture alone. Both forms take the same banner address and loading flag,
 * and put a shimmer in the place of their content while loading. In the titled form the side
 * picture waits until loading is over and then fades with the list's scroll offset, which the
 * caller hands in as `collapse`.
 */
import { StyleSheet, View } from 'react-native'
import { TopSectionPlaceholder } from '@/features/home/header/pictures/TopSectionPlaceholder'
import { ScrollFollower } from '@/platform/views/lists/scrollFollower'
import type { ScrollFollowerProps } from '@/platform/views/lists/scrollFollower.types'
import { BaseImage } from '@/ui/basics/BaseImage'
import { ShowShimmer } from '@/ui/basics/ShowShimmer'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

/** The header doesn't grow with the customer's text size: larger words would lie over the city. */
const MOST_GROWTH = 1.2

type HeaderBannerProps = { bannerUrl?: string; loading: boolean }

type HeaderTitleProps = HeaderBannerProps & {
  title?: string
  subText?: string
  /**
   * true puts the words at the left with a small inset; false centres them and moves them down by
   * V(14).
   */
  isPersonalised: boolean
  /**
   * Has no `shift`, so the side picture gets the fade but no movement of its own.
   */
  collapse: Pick<ScrollFollowerProps, 'scrollY' | 'distance'>
}

export function HeaderTitle({
  title,
  subText,
  bannerUrl,
  isPersonalised,
  loading,
  collapse,
}: HeaderTitleProps) {
  // The column's style places the text boxes, and this aligns the lines inside them. Sub-text of
  // up to three lines needs both to look centred.
  const textAlign = isPersonalised ? 'left' : 'center'
  return (
    <View style={styles.row}>
      <View style={[styles.column, isPersonalised ? styles.atLeft : styles.centred]}>
        <ShowShimmer visible={loading} shimmerStyles={styles.titleShimmer}>
          {Boolean(title) && (
            <Text
              role="heading"
              numberOfLines={1}
              maxFontSizeMultiplier={MOST_GROWTH}
              style={{ ...styles.title, textAlign }}
            >
              {title}
            </Text>
          )}
          <Text
            numberOfLines={3}
            maxFontSizeMultiplier={MOST_GROWTH}
            style={{ ...styles.subText, textAlign }}
          >
            {subText}
          </Text>
        </ShowShimmer>
      </View>
      {!loading && Boolean(bannerUrl) && (
        <ScrollFollower {...collapse} fades style={styles.side}>
          <BaseImage
            source={{ uri: bannerUrl }}
            resizeMode="contain"
            priority="high"
            customStyle={styles.sidePicture}
          />
        </ScrollFollower>
      )}
    </View>
  )
}

/** The picture of a header without a title. */
export const HeaderBanner = ({ bannerUrl, loading }: HeaderBannerProps) => (
  <ShowShimmer visible={loading} containerStyles={styles.banner} shimmerStyles={styles.bannerShimmer}>
    <BaseImage
      source={{ uri: bannerUrl }}
      resizeMode="contain"
      priority="high"
      fallback={<TopSectionPlaceholder />}
      customStyle={styles.banner}
    />
  </ShowShimmer>
)

/**
 * Column and side share the row's width 2 to 1; without a picture the column takes all of it. The
 * side picture is as tall as the row, V(138), so a change to one height needs the other.
 */
const styles = StyleSheet.create({
  row: { height: V(138), flexDirection: 'row', alignItems: 'center' },
  column: { flex: 2, gap: V(4) },
  centred: { alignItems: 'center', paddingTop: V(14) },
  atLeft: { paddingLeft: H(10) },
  title: { fontFamily: Fonts.manropeExtraBold, fontSize: H(24), lineHeight: H(32) },
  subText: { fontFamily: Fonts.manropeMedium, fontSize: H(14), lineHeight: H(20), color: Colors.grey80 },
  titleShimmer: { width: H(200), height: V(60), borderRadius: H(10) },
  side: { flex: 1, alignItems: 'flex-end' },
  sidePicture: { width: H(100), height: V(138) },
  banner: { height: V(190), justifyContent: 'center' },
  bannerShimmer: { height: V(152), borderRadius: H(14) },
})
