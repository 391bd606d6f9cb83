import { StyleSheet } from 'react-native'
import { useAppSelector } from '@/core/store/state'
import { useLook, type Look, type Person } from '@/core/user/familyLooks'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors } from '@/ui/kit/colors'
import { personColors } from '@/ui/pictures/personColors'
import { PersonDisc } from '@/ui/pictures/PersonFigure'

type PictureProps = {
  /** Left out for somebody from outside the family. */
  look?: Look
  /** The photo's path or address. */
  source?: string | null
  size: number
}

/** Somebody's photo in a ring of their colour, or the figure on a disc of it. */
export function Avatar({ look, source, size }: PictureProps) {
  const colors = personColors(look)
  const disc = <PersonDisc size={size} colors={colors} />
  if (!source) return disc
  const ring = { borderWidth: Math.max(1.5, size / 24), borderColor: colors.own }
  return (
    <BaseImage
      source={{ uri: source }}
      fallback={disc}
      customStyle={[styles.photo, { width: size, height: size, borderRadius: size / 2 }, ring]}
    />
  )
}

/** A member of the family, on any screen. Only the customer has a photo. */
export function MemberAvatar({ person, size }: { person: Person; size: number }) {
  return <AvatarWithLook look={useLook(person)} size={size} />
}

/** A person whose look the caller knows already, such as a patient of the cart. */
export function AvatarWithLook({ look, size }: Omit<PictureProps, 'source'>) {
  const photo = useAppSelector(state => state.user.photo_url)
  return <Avatar look={look} source={look === 'self' ? photo : undefined} size={size} />
}

const styles = StyleSheet.create({ photo: { flexShrink: 0, backgroundColor: Colors.white } })
