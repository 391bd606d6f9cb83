/*
 * Draws the smaller parts of the kit for the gallery: icons, a card, a divider, shadows, shimmer
 * and loaders. Most of it is fixed. NearMisses remembers what was pressed last, so that the edges
 * between neighbouring press areas can be tried by hand, and Waiting keeps the flag that switches
 * between shimmer and content. The styles at the end serve all three components.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { CardGroupWithTitleDescriptionLeftRightComponents } from '@/ui/basics/CardGroupWithTitleDescriptionLeftRightComponents'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Icon } from '@/ui/basics/Icon'
import { Loader } from '@/ui/basics/Loader'
import { ShadowContainer } from '@/ui/basics/ShadowContainer'
import { ShowShimmer } from '@/ui/basics/ShowShimmer'
import { MiniLoader } from '@/ui/buttons/MiniLoader'
import { Row } from '@/ui/gallery/basics/Row'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { SplashLoader } from '@/ui/loading/SplashLoader'
import { Bookmark, ChevronDown, Pin } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

/**
 * The icon without a text is given an accessibilityLabel, since a screen reader would otherwise
 * have no words for it. In the row of raised tiles the depth is both the key and the argument, so
 * the numbers must differ from each other.
 */
export const Parts = () => (
  <>
    <Row name="icon: with a text after it, before it, none" style={styles.spread}>
      <Icon icon={<Pin size={20} color={Colors.green100} />} iconText="Bengaluru" />
      <Icon icon={<ChevronDown size={20} color={Colors.green100} />} iconText="More" textPrefix />
      <Icon accessibilityLabel="Keep" icon={<Bookmark />} />
    </Row>
    <NearMisses />
    <Row name="card" style={styles.card}>
      <CardGroupWithTitleDescriptionLeftRightComponents
        leftComponent={<Pin color={Colors.orange100} />}
        title="Home"
        titleTextStyle={{ fontFamily: Fonts.manropeBold }}
        description="House no. 34, Block A, Lotus Towers, 9th main road"
        centerComponentStyle={{ alignItems: 'flex-start', marginHorizontal: 12 }}
        rightComponent={<ChevronDown />}
      />
    </Row>
    <Row name="divider">
      <DashedDivider dashSize={10} dashGap={5} color={Colors.grey40} thickness={1} />
    </Row>
    <Row name="soft shadows: all round, from the top edge alone, in colour" style={styles.spread}>
      <ShadowContainer cornerRadius={12} style={styles.tile} />
      <ShadowContainer
        cornerRadius={12}
        side="top"
        startColor={withOpacity(Colors.black, 0.1)}
        style={styles.tile}
      />
      <ShadowContainer
        cornerRadius={12}
        startColor={withOpacity(Colors.tangerine, 0.2)}
        distance={8}
        style={styles.tile}
      />
    </Row>
    <Row name="raised by 1, 3, 6" style={styles.spread}>
      {[1, 3, 6].map(depth => (
        <View key={depth} style={[styles.tile, elevationShadowStyle(depth)]} />
      ))}
    </Row>
  </>
)

/**
 * Both icons lie inside a card that can be pressed as well. The innermost pressable under the
 * finger takes the press, so one on the pin reports "the pin" and not "the card". The text at the
 * end of the card shows which of the three it was.
 */
function NearMisses() {
  const [pressed, setPressed] = useState('nothing')
  // Takes the spoken name and the reported name from one word, so the two can't drift apart:
  // pressing the bookmark makes the text read "Pressed: the bookmark".
  const presses = (name: string) => ({ accessibilityLabel: name, onPress: () => setPressed(name) })
  return (
    <Row name="an icon takes presses 5 points around it: from its card, but not from its neighbour">
      <BasePressable role="group" {...presses('the card')} customStyle={styles.card}>
        <Icon icon={<Pin />} {...presses('the pin')} />
        <Icon icon={<Bookmark />} {...presses('the bookmark')} />
        <Text style={styles.pressed}>Pressed: {pressed}</Text>
      </BasePressable>
    </Row>
  )
}

export function Waiting() {
  // True shows the shimmer in place of the content, so the example starts with the shimmer and the
  // word "Show". A press makes it false: the word becomes "Hide" and "Here it is." can be read.
  const [isVisible, setVisible] = useState(true)
  // The second small loader is given no theme and stands on an orange ground, to be seen as it
  // would be inside a filled button. The loader and the splash get set heights, 110 and 240
  // points, that keep each to its part of the page.
  return (
    <>
      <Row name="shimmer: press the text to see the content">
        <Icon iconText={isVisible ? 'Show' : 'Hide'} onPress={() => setVisible(!isVisible)} />
        <ShowShimmer visible={isVisible} containerStyles={{ marginTop: 8 }} shimmerStyles={styles.shimmer}>
          <Text>Here it is.</Text>
        </ShowShimmer>
      </Row>
      <Row name="loader">
        <Loader style={{ height: 110 }} />
      </Row>
      <Row name="in a button" style={styles.spread}>
        <MiniLoader theme="orange" />
        <View style={{ backgroundColor: Colors.orange100, borderRadius: 10 }}>
          <MiniLoader />
        </View>
      </Row>
      <Row name="start of the app">
        <SplashLoader style={{ height: 240 }} />
      </Row>
    </>
  )
}

/**
 * The radius of tile is the same 12 that the shadow examples pass as cornerRadius. Change them
 * together, or the shadow no longer follows the corners.
 */
const styles = StyleSheet.create({
  spread: { flexDirection: 'row', justifyContent: 'space-between' },
  card: { flexDirection: 'row', padding: 16, borderRadius: 12, borderWidth: 1, borderColor: Colors.grey10 },
  pressed: { flex: 1, alignSelf: 'center', textAlign: 'right' },
  tile: { width: 88, height: 56, borderRadius: 12, backgroundColor: Colors.white },
  shimmer: { width: '100%', height: 72, borderRadius: 12 },
})
