import { LinearGradient } from 'expo-linear-gradient'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import type { UserState } from '@/core/user/userSlice'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { elevationShadowStyle } from '@/ui/basics/elevationShadowStyle'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronLeft, Pencil, Person, SupportChat } from '@/ui/pictures/signs'
import { useEdgeInset } from '@/ui/SafeArea'
import { Text } from '@/ui/text/Text'

type ProfileHeaderProps = {
  user: Pick<UserState, 'first_name' | 'mobile_number' | 'email' | 'photo_url'>
  isDpUploading: boolean
  openGalleryUpload: () => void
  onPressBackButton: () => void
  onSupportPress: () => void
}

export function ProfileHeader({ user, onPressBackButton, onSupportPress, ...photo }: ProfileHeaderProps) {
  const top = useEdgeInset('top')
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <LinearGradient
        colors={[Colors.deepGreen100, Colors.deepGreen140]}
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
      <View style={styles.card}>
        <Text style={styles.name}>{user.first_name}</Text>
        <Text style={styles.contact}>+91-{user.mobile_number}</Text>
        <Text style={styles.contact}>{user.email}</Text>
      </View>
    </View>
  )
}

type PhotoProps = Pick<ProfileHeaderProps, 'isDpUploading' | 'openGalleryUpload'> & {
  address?: string | null
}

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
        style={StyleSheet.absoluteFill}
      />
    )}
    <BasePressable
      accessibilityLabel="Change your photo"
      hitSlop={10}
      onPress={openGalleryUpload}
      customStyle={styles.badge}
    >
      <Pencil size={16} color={Colors.grey100} />
    </BasePressable>
  </View>
)

const NoPhoto = () => (
  <View style={styles.noPhoto}>
    <Person size={44} color={Colors.white} />
  </View>
)

/** Of the texts that share the bar. */
const MOST_GROWTH = 1.15
const BAND_HEIGHT = 215
const PHOTO = 108

const circle = { alignItems: 'center', justifyContent: 'center', borderRadius: PHOTO / 2 } as const

const styles = StyleSheet.create({
  header: { paddingHorizontal: 16 },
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
  noPhoto: { ...circle, width: '100%', height: '100%', backgroundColor: Colors.grey100 },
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
    paddingHorizontal: 16,
    paddingBottom: 18,
    borderRadius: 20,
    backgroundColor: Colors.grey120,
  },
  name: {
    fontFamily: Fonts.manropeExtraBold,
    fontSize: 22,
    lineHeight: 30,
    color: Colors.white,
    textAlign: 'center',
  },
  contact: { fontSize: 13, lineHeight: 20, color: Colors.grey20, textAlign: 'center' },
})
