import { StyleSheet, View } from 'react-native'
import type { CustomerRelation } from '@/core/api/customerRecords'
import { useAppSelector } from '@/core/store/state'
import { useLook } from '@/core/user/familyLooks'
import { Avatar } from '@/ui/basics/Avatar'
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
  const look = useLook(member)
  const photo = member.relationship === 'self' && ownPhoto
  return (
    <View style={[styles.ring, { width: size, height: size }]}>
      {image && !photo ? (
        <View style={[styles.disc, { backgroundColor: personColors(look).own }]}>
          <BaseImage source={{ uri: image }} resizeMode="contain" fallback={FIGURE} customStyle={SMALL} />
        </View>
      ) : (
        <Avatar look={look} source={photo || undefined} size={size - 2 * RING} />
      )}
    </View>
  )
}

const SMALL = { width: 30, height: 34 }
const FIGURE = <PersonFigure size={SMALL.height} color={Colors.white} />
const RING = 2
const ROUND = 100

const styles = StyleSheet.create({
  ring: { padding: RING, borderRadius: ROUND, backgroundColor: Colors.white },
  disc: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: ROUND },
})
