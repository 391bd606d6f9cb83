import { StyleSheet } from 'react-native'
import { useIsNested } from '@/features/product-page/content/contentLayout'
import { PAGE_WIDTH } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { Colors } from '@/ui/kit/colors'
import { H, V } from '@/ui/scale'

export function CustomImage({ src, alt }: { src?: string; alt?: string }) {
  const isNested = useIsNested()
  if (!src) return null
  return (
    <BaseImage
      source={{ uri: src }}
      accessibilityLabel={alt}
      customStyle={[styles.box, !isNested && styles.wide]}
    />
  )
}

const styles = StyleSheet.create({
  box: { height: V(124), borderRadius: H(16), backgroundColor: Colors.grey05 },
  wide: { width: PAGE_WIDTH - H(40), alignSelf: 'center' },
})
