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

/** A member of the family on a dark page, in a ring of their colour. For the customer, the photo fills the ring. */
export function Portrait({ member = { id: '' }, size, image }: PortraitProps) {
  const ownPhoto = useAppSelector(state => state.user.photo_url)
  const { onDark: color } = personColors(useLook(member))
  const photo = member.relationship === 'self' && ownPhoto
  const figure = <PersonFigure size={SMALL.height} color={color} />
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2, borderColor: color }]}>
      {photo ? (
        <BaseImage source={{ uri: photo }} fallback={figure} customStyle={styles.photo} />
      ) : image ? (
        <BaseImage source={{ uri: image }} resizeMode="contain" fallback={figure} customStyle={SMALL} />
      ) : (
        figure
      )}
    </View>
  )
}

const SMALL = { width: 30, height: 34 }

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    backgroundColor: Colors.grey140,
    overflow: 'hidden',
  },
  photo: { width: '100%', height: '100%' },
})
