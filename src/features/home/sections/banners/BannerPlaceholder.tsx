import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import { CONTENT_WIDTH } from '@/features/product-sections/sectionLayout'
import { BaseImage } from '@/ui/basics/BaseImage'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Shimmer } from '@/ui/basics/Shimmer'
import { H } from '@/ui/scale'

/** Height for each point of width. */
const RATIOS = { 'B-P-XL': 0.57, 'B-P-L': 0.45, 'B-M': 0.41, 'B-P-S': 0.35, 'B-XXL': 1.3 }

export type BannerKind = keyof typeof RATIOS

type BannerPlaceholderProps = {
  type: BannerKind
  loading?: boolean
  url?: string
  /** Shown until the picture has come, and if it fails. */
  fallbackImage: ReactElement
  accessibilityLabel?: string
  onPress: () => void
}

/**
 * A banner: a picture across the page that customers can press. `BrandPrimary` chooses the picture for a missing one.
 */
export function BannerPlaceholder(props: BannerPlaceholderProps) {
  const { type, loading, url, fallbackImage, accessibilityLabel = 'Banner', onPress } = props
  const size = { width: CONTENT_WIDTH, height: CONTENT_WIDTH * RATIOS[type] }
  if (loading) return <Shimmer style={[styles.banner, size]} />
  return (
    <BasePressable
      accessibilityLabel={accessibilityLabel}
      onPress={() => onPress()}
      customStyle={styles.banner}
    >
      <BaseImage
        source={{ uri: url }}
        priority="high"
        resizeMode="contain"
        placeholder={fallbackImage}
        customStyle={size}
      />
    </BasePressable>
  )
}

const styles = StyleSheet.create({ banner: { alignSelf: 'center', borderRadius: H(10) } })
