/*
 * Shows a single banner that can be pressed, with its picture and words looked up in `BANNERS` by
 * `kind`. The same `kind` decides where a press leads: "orderNow" opens the search, and the others
 * open the form for editing the member.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { CustomerRelation, RecordId } from '@/core/api/customerRecords'
import { picture } from '@/core/config/addresses'
import type { MediaName } from '@/core/config/media'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import type { BannerKind } from '@/features/health-profile/member-page/snapshot/useBannerKind'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { Text } from '@/ui/text/Text'

/**
 * `userId` and `customer` matter just for the edit screen. They are handed on as they are, even
 * when undefined.
 */
type SnapshotBannerProps = { kind: BannerKind; userId?: RecordId; customer?: CustomerRelation }

/** Stands in for the list if a member has no values. */
export function SnapshotBanner({ kind, userId, customer }: SnapshotBannerProps) {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { width } = useWindowDimensions()
  // The words serve twice: as the label for screen readers, and as the text of the fallback that
  // `BaseImage` gets. `BANNERS` is declared further down, which works because the component first
  // runs after the module has been evaluated.
  const { media, words } = BANNERS[kind]

  // A new kind leads to the edit screen unless it gets a case of its own here.
  const open = () =>
    kind === 'orderNow'
      ? navigation.navigate(RouteNames.SEARCH)
      : navigation.navigate(RouteNames.HEALTH_PROFILE_EDIT_MEMBER_SCREEN, { userId, customer })

  return (
    <BasePressable accessibilityLabel={words} onPress={open} customStyle={styles.banner}>
      <BaseImage
        source={{ uri: picture(media) }}
        resizeMode="contain"
        customStyle={[styles.picture, { width: width - 40 }]}
        fallback={
          <View style={styles.words}>
            <Text style={styles.text}>{words}</Text>
          </View>
        }
      />
    </BasePressable>
  )
}

/**
 * The `Record` type makes the compiler ask for an entry for each kind, so the lookup by `kind`
 * always finds one.
 */
const BANNERS: Record<BannerKind, { media: MediaName; words: string }> = {
  orderNow: { media: 'profileOrderNow', words: 'Order now' },
  addMedicalCondition: { media: 'profileAddConditions', words: 'Add health conditions' },
  addFamilyCondition: { media: 'profileAddFamilyConditions', words: 'Add conditions in the family' },
  completeProfile: { media: 'profileComplete', words: 'Complete the profile' },
}

/**
 * The picture's width is set in the component, as the window's width less 40. Since the banner is
 * centred, a window 390 wide gives a picture of 350 with 20 free on either side.
 */
const styles = StyleSheet.create({
  banner: { alignSelf: 'center', marginTop: 20, borderRadius: 16 },
  picture: { height: 172, borderRadius: 16 },
  words: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.deepGreen20,
  },
  text: { fontFamily: Fonts.manropeBold, fontSize: 18, color: Colors.deepGreen140 },
})
