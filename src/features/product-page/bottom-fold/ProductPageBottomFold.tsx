/*
 * Draws the sections in the order of the list, each with the component that fits its key. The list
 * has already been read, so the switch needs no default for unknown keys. A section's id may be
 * missing or repeated, so the index is part of the React key and keeps it unique.
 */
import { StyleSheet, View } from 'react-native'
import type { BottomFoldSection } from '@/features/product-page/bottom-fold/asBottomFoldSection'
import { TestimonialCarousel } from '@/features/product-page/bottom-fold/TestimonialCarousel'
import { UserBookedProductCarousel } from '@/features/product-page/bottom-fold/UserBookedProductCarousel'
import { VideoThumbnailPlayer } from '@/features/product-page/bottom-fold/VideoThumbnailPlayer'
import { Colors } from '@/ui/kit/colors'

type BottomFoldProps = { sections: BottomFoldSection[]; productName?: string }

/** The blocks that the document puts under its last section. Only the banners can be switched off. */
export const ProductPageBottomFold = ({ sections, productName }: BottomFoldProps) => (
  <View style={styles.fold}>
    {sections.map((section, index) => (
      <Block key={`${section.id}-${index}`} section={section} productName={productName} />
    ))}
  </View>
)

function Block({ section, productName }: { section: BottomFoldSection; productName?: string }) {
  // Switching on the key also narrows the type of `section.data`, so each component gets its own
  // kind of data. A key that is added to the reader needs a case here to be drawn.
  switch (section.key) {
    case 'UserBookedProductCarousel':
      return <UserBookedProductCarousel data={section.data} />
    case 'ImageBannersProductPage':
      return <TestimonialCarousel data={section.data} enabled={section.enabled} />
    case 'ProductVideo':
      return <VideoThumbnailPlayer data={section.data} productName={productName} />
  }
}

// The carousels' neighbouring slides reach beyond the window.
const styles = StyleSheet.create({ fold: { backgroundColor: Colors.white, overflow: 'hidden' } })
