/*
 * Draws the top of the account screen: a green band with Back, title and Help, the customer's
 * photo, and a card with name, number and email. The band lies behind everything and reaches up
 * under the status bar, while the photo overlaps the card by half its height. The sizes depend on
 * each other through the constants near the end, from which the styles and the room for the card's
 * texts are both worked out. Nothing is kept in state here; presses and the upload's progress come
 * from the caller.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { UserState } from '@/core/user/userSlice'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { personColors } from '@/ui/pictures/personColors'
import { PersonDisc } from '@/ui/pictures/PersonFigure'
import { ChevronLeft, Pencil, SupportChat } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'
import { WholeWords } from '@/ui/text/WholeWords'

type ProfileHeaderProps = {
  /**
   * Just the fields that are shown, so a caller needn't hold a complete user.
   */
  user: Pick<UserState, 'first_name' | 'mobile_number' | 'email' | 'photo_url'>
  isDpUploading: boolean
  openGalleryUpload: () => void
  onPressBackButton: () => void
  onSupportPress: () => void
}

/**
 * `photo` gathers whatever isn't named before it, and all of that is passed to `Photo`. A new prop
 * for the header itself must be named here, or it ends up there.
 */
export function ProfileHeader({ user, onPressBackButton, onSupportPress, ...photo }: ProfileHeaderProps) {
  const top = useEdgeInset('top')
  // The width left for a line of text in the card: the window less both paddings on each side. A
  // window of 390 leaves 390 - 2 * (16 + 16) = 326. It has to follow the paddings in the styles,
  // which use the same two constants.
  const room = useWindowDimensions().width - 2 * (SIDE + CARD_SIDE)
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <LinearGradient
        colors={[Colors.deepGreen100, Colors.deepGreen80]}
        style={[styles.band, { height: BAND_HEIGHT + top }]}
      />
      <View style={styles.bar}>
        <View style={styles.side}>
          <BasePressable accessibilityLabel="Back" hitSlop={10} onPress={onPressBackButton}>
            <ChevronLeft color={Colors.white} />
          </BasePressable>
        </View>
        <Text accessibilityRole="header" maxFontSizeMultiplier={MOST_GROWTH} style={styles.title}>
          My Account
        </Text>
        <View style={[styles.side, styles.right]}>
          <BasePressable hitSlop={10} onPress={onSupportPress} customStyle={styles.help}>
            <SupportChat size={16} color={Colors.green100} />
            <Text maxFontSizeMultiplier={MOST_GROWTH} style={styles.helpText}>
              Help
            </Text>
          </BasePressable>
        </View>
      </View>
      <Photo address={user.photo_url} {...photo} />
      <LinearGradient colors={[Colors.deepGreen120, Colors.deepGreen140]} style={styles.card}>
        <WholeWords text={user.first_name} room={room} style={styles.name} />
        <WholeWords text={`+91-${user.mobile_number}`} room={room} style={styles.contact} />
        <WholeWords text={user.email} room={room} style={styles.contact} />
      </LinearGradient>
    </View>
  )
}

/**
 * Null, undefined and an empty address all lead to the drawn figure.
 */
type PhotoProps = Pick<ProfileHeaderProps, 'isDpUploading' | 'openGalleryUpload'> & {
  address?: string | null
}

/**
 * The figure appears in two cases: when there is no address, and as the fallback of a picture that
 * can't be shown. The spinner comes after both and so covers either, and the pencil comes last to
 * stay on top.
 */
const Photo = ({ address, isDpUploading, openGalleryUpload }: PhotoProps) => (
  <View style={styles.photo}>
    {address ? (
      <LinearGradient colors={[Colors.orange100, Colors.grey100]} style={styles.ring}>
        <BaseImage
          source={{ uri: address }}
          accessibilityLabel="Your photo"
          fallback={<NoPhoto />}
          customStyle={styles.picture}
        />
      </LinearGradient>
    ) : (
      <NoPhoto />
    )}
    {isDpUploading && (
      <ActivityIndicator
        accessibilityLabel="Uploading your photo"
        size="large"
        color={Colors.white}
        style={styles.uploading}
      />
    )}
    <BasePressable
      accessibilityLabel="Change your photo"
      hitSlop={10}
      onPress={openGalleryUpload}
      customStyle={styles.badge}
    >
      <Pencil size={16} color={Colors.deepGreen120} />
    </BasePressable>
  </View>
)

/** The customer's disc, as on all screens, in a white ring. */
const NoPhoto = () => (
  <View style={styles.noPhoto}>
    <PersonDisc size={PHOTO - 2 * RING} colors={personColors('self')} />
  </View>
)

/** The most by which a larger system text enlarges the header's texts. */
const MOST_GROWTH = 1.15
/**
 * Without the status bar, whose height is added on rendering: an inset of 47 makes the band 262
 * high.
 */
const BAND_HEIGHT = 215
const PHOTO = 108
/**
 * Taken off on both sides, so the disc in `NoPhoto` measures 108 - 2 * 3 = 102.
 */
const RING = 3
const SIDE = 16
const CARD_SIDE = 16

/**
 * `as const` keeps the words as literal types, which the styles demand; as plain strings they
 * wouldn't fit after spreading.
 */
const circle = { alignItems: 'center', justifyContent: 'center', borderRadius: PHOTO / 2 } as const

/**
 * Both `side` boxes grow from a basis of 0 and so get equal widths, which keeps the title centred
 * although Help is wider than the arrow. The card is pulled up by 54, half the photo, and its top
 * padding of 54 + 12 puts the name 12 below the photo's edge. As the card is drawn later, `photo`
 * needs its `zIndex` to stay in front. The picture of 100 inside the 108 circle leaves a gradient
 * ring of 4.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: SIDE },
  band: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    borderBottomLeftRadius: 32,
    borderBottomRightRadius: 32,
  },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56 },
  side: { flexGrow: 1, flexBasis: 0, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { fontFamily: Fonts.manropeBold, fontSize: 18, color: Colors.white },
  help: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 28,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: Colors.white,
  },
  helpText: { fontFamily: Fonts.manropeBold, fontSize: 12 },
  photo: { zIndex: 1, alignSelf: 'center', width: PHOTO, height: PHOTO, marginTop: 8 },
  ring: { ...circle, flex: 1 },
  picture: { width: 100, height: 100, borderRadius: 50, backgroundColor: Colors.grey100 },
  noPhoto: { ...circle, width: '100%', height: '100%', backgroundColor: Colors.white },
  // The spinner is as white as the figure.
  uploading: {
    ...StyleSheet.absoluteFill,
    borderRadius: PHOTO / 2,
    backgroundColor: withOpacity(Colors.black, 0.5),
  },
  badge: {
    position: 'absolute',
    right: 2,
    bottom: 2,
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: Colors.white,
    ...elevationShadowStyle(3),
  },
  card: {
    gap: 2,
    marginTop: -PHOTO / 2,
    paddingTop: PHOTO / 2 + 12,
    paddingHorizontal: CARD_SIDE,
    paddingBottom: 18,
    borderRadius: 20,
  },
  name: {
    fontFamily: Fonts.manropeExtraBold,
    fontSize: 22,
    lineHeight: 30,
    color: Colors.white,
    textAlign: 'center',
  },
  contact: {
    fontSize: 13,
    lineHeight: 20,
    color: withOpacity(Colors.white, 0.8),
    textAlign: 'center',
  },
})
