import { StyleSheet, View } from 'react-native'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { useAppSelector } from '@/core/store/state'
import { useLook } from '@/core/user/familyLooks'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors } from '@/ui/kit/colors'
import { personColors } from '@/ui/pictures/personColors'
import { PersonFigure } from '@/ui/pictures/PersonFigure'

type PortraitProps = {
  member?: CustomerRelation
  size: number
  /** The address of a small picture of the member. */
  image?: string
}

/** A member of the family on a dark page: their disc, in a white ring. For the customer, the photo fills the disc. */
export function Portrait({ member = { id: '' }, size, image }: PortraitProps) {
  const ownPhoto = useAppSelector(state => state.user.photo_url)
  const { own, isOutlined } = personColors(useLook(member))
  const photo = member.relationship === 'self' && ownPhoto
  const figure = <PersonFigure size={SMALL.height} color={isOutlined ? own : Colors.white} />
  const disc = { borderColor: own, backgroundColor: isOutlined ? Colors.white : own }
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      <View style={[styles.disc, disc]}>
        {photo ? (
          <BaseImage source={{ uri: photo }} fallback={figure} customStyle={styles.photo} />
        ) : image ? (
          <BaseImage source={{ uri: image }} resizeMode="contain" fallback={figure} customStyle={SMALL} />
        ) : (
          figure
        )}
      </View>
    </View>
  )
}

const SMALL = { width: 30, height: 34 }
const ROUND = 100

const styles = StyleSheet.create({
  ring: { padding: 2, borderRadius: ROUND, backgroundColor: Colors.white },
  disc: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: ROUND,
    overflow: 'hidden',
  },
  photo: { width: '100%', height: '100%' },
})
