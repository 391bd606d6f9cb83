/*
 * Shows a picture with a play button and, after a tap, a web view with the video in its place. The
 * change goes one way: once playing, it stays so until the component is unmounted. The outer view
 * has the same fixed height in both states, so the blocks below don't jump.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { EventNames } from '@/analytics/eventNames'
import { pathSegment, uri } from '@/core/http/uri'
import { settings } from '@/core/settings'
import type { VideoData } from '@/features/product-page/bottom-fold/asBottomFoldSection'
import { PLAY_BUTTON_SIZE, PlayButton } from '@/features/product-page/bottom-fold/pictures/PlayButton'
import { reportPress } from '@/features/product-page/pageEvents'
import { PAGE_WIDTH } from '@/features/product-sections/sectionLayout'
import { WebView } from '@/platform/views/web-pages/webView'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'

/** Shows a picture, and loads the video from its host only when tapped. */
export function VideoThumbnailPlayer({ data, productName }: { data?: VideoData; productName?: string }) {
  const [isPlaying, setPlaying] = useState(false)
  // The id must fit into one segment of the URL's path. If it is missing or can't be one, as with
  // `..`, nothing is drawn.
  const videoId = pathSegment(data?.videoId)
  if (!videoId) return null

  function play() {
    setPlaying(true)
    reportPress(EventNames.videoWidgetClicked, productName)
  }

  return (
    <View style={styles.place}>
      {isPlaying ? (
        <View style={styles.player}>
          <WebView
            url={settings.EMBED_HOST + uri`/${videoId}?autoplay=1&fullscreen=1`}
            playsVideo
            style={styles.page}
          />
        </View>
      ) : (
        <BasePressable accessibilityLabel="Play the video" onPress={play} customStyle={styles.touchable}>
          <BaseImage source={{ uri: data?.thumbnailSrc }} customStyle={styles.thumbnail} />
          <View style={styles.button}>
            <PlayButton />
          </View>
        </BasePressable>
      )}
    </View>
  )
}

// Shrinks on a narrow phone, so that the whole picture shows.
const WIDTH = Math.min(H(322), PAGE_WIDTH - H(40))
/**
 * Keeps the picture's ratio: a width of 322 gives a height of 136, and 280 gives about 118.
 */
const HEIGHT = (WIDTH * 136) / 322
/**
 * Room for the part of the play button that hangs below the picture. Half of it takes presses: if
 * V leaves 68 as it is, that is 34, just enough for the button's white disc with its radius of 33.
 */
const BELOW = V(68)
/**
 * Lies behind the picture and the web page, and so shows until they have loaded.
 */
const dark = { backgroundColor: Colors.astonGreen140 }

const styles = StyleSheet.create({
  place: { height: HEIGHT + BELOW, alignItems: 'center', marginHorizontal: H(20), marginTop: V(34) },
  // The play button lies on the picture's lower edge. So the lower half of the button must take presses, too.
  touchable: { width: WIDTH, height: HEIGHT + BELOW / 2 },
  thumbnail: { ...dark, height: HEIGHT, borderRadius: H(30) },
  button: {
    position: 'absolute',
    top: HEIGHT - PLAY_BUTTON_SIZE / 2,
    alignSelf: 'center',
    pointerEvents: 'none',
  },
  player: { width: WIDTH, ...dark, height: HEIGHT, borderRadius: H(20), overflow: 'hidden' },
  page: dark,
})
