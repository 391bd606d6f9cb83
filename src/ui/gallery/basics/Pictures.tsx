/*
 * Renders three rows of pictures so that their variants can be compared by eye. The first row
 * varies who an avatar stands for, the second varies the resize mode of remote images, and the
 * third forces loading to fail. Nothing here holds state: the image sources are built once, when
 * the module loads, and shared by the examples.
 */
import { StyleSheet } from 'react-native'
import { settings } from '@/core/settings'
import { RELATIVE_COLORS } from '@/core/user/familyLooks'
import { Avatar } from '@/ui/basics/Avatar'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Row } from '@/ui/gallery/basics/Row'
import { Colors } from '@/ui/kit/colors'
import { Notice } from '@/ui/pictures/signs'

const banner = { uri: `${settings.MEDIA_HOST}/banners/fever.svg` }
const icon = { uri: `${settings.MEDIA_HOST}/icons/timings.svg` }
/**
 * The URI is well formed but its payload is no PNG, so loading fails on the device itself,
 * whatever the network does.
 */
const missing = { uri: 'data:image/png;base64,broken' }

/**
 * The numbered looks start at 0 and run to twice RELATIVE_COLORS minus one: with 3 colours there
 * would be six avatars, 0 to 5. The last avatar gets neither a look nor a source.
 */
export const Pictures = () => (
  <>
    <Row name="people: the customer, relatives, somebody else" style={[styles.row, styles.people]}>
      <Avatar look="self" size={48} />
      <Avatar look="self" source={banner.uri} size={48} />
      {Array.from({ length: 2 * RELATIVE_COLORS }, (_, look) => (
        <Avatar key={look} look={look} size={48} />
      ))}
      <Avatar size={48} />
    </Row>
    <Row name="from the media host: filling, fitted, centred" style={styles.row}>
      <BaseImage source={banner} accessibilityLabel="Fever checkup" customStyle={styles.box} />
      <BaseImage source={banner} resizeMode="contain" customStyle={styles.box} />
      <BaseImage source={icon} resizeMode="center" customStyle={styles.box} />
    </Row>
    <Row name="failed: with a fallback, without" style={styles.row}>
      <BaseImage
        testID="with fallback"
        source={missing}
        fallback={<Notice size={32} color={Colors.grey60} />}
        customStyle={styles.box}
      />
      <BaseImage
        testID="without fallback"
        source={missing}
        accessibilityLabel="Missing banner"
        customStyle={styles.box}
      />
    </Row>
  </>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  people: { flexWrap: 'wrap' },
  box: { width: 100, height: 100, borderRadius: 12, backgroundColor: Colors.grey10 },
})
