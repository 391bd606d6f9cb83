import type { ComponentType } from 'react'
import { StyleSheet } from 'react-native'
import type { SectionKey } from '@/core/config/documents/pages/sectionConfig'
import { ActiveOrderSection } from '@/features/active-orders/ActiveOrderSection'
import {
  BrandPrimaryL,
  BrandPrimaryM,
  BrandPrimaryS,
  BrandPrimaryXL,
} from '@/features/home/sections/banners/BrandPrimary'
import { CategorySection } from '@/features/home/sections/category/CategorySection'
import { IconGridSection } from '@/features/home/sections/icon-grid/IconGridSection'
import { AppUpdateSection } from '@/features/home/sections/update/AppUpdateSection'
import { ValuePropsSection } from '@/features/home/sections/ValuePropsSection'
import type { SectionProps } from '@/features/product-sections/frame/sectionProps'
import { Shimmer } from '@/ui/basics/Shimmer'
import { lazyComponent } from '@/ui/loading/lazyComponent'
import { H, V } from '@/ui/scale'

type Section = ComponentType<SectionProps>

/** It has a height, since the list would otherwise count the rows below it as seen. */
const SectionOnItsWay = () => <Shimmer style={styles.onItsWay} />

/** For a section with a pager or product cards. A page's first rows don't wait for those. */
const loadedLater = (importSection: () => Promise<Section>) => lazyComponent(importSection, SectionOnItsWay)

/** The component for each kind of section, on all three pages. */
export const SECTION_COMPONENTS: Record<SectionKey, Section> = {
  ActiveOrderSection,
  AppUpdateSection,
  BrandPrimaryS,
  BrandPrimaryM,
  BrandPrimaryL,
  BrandPrimaryXL,
  CategorySection,
  IconGridSection,
  ValuePropsSection,
  CustomImageBannerSection: loadedLater(
    async () =>
      (await import('@/features/home/sections/banners/CustomImageBannerSection')).CustomImageBannerSection,
  ),
  TestimonialsSection: loadedLater(
    async () => (await import('@/features/home/sections/banners/TestimonialsSection')).TestimonialsSection,
  ),
  LabSection: loadedLater(async () => (await import('@/features/home/sections/lab/LabSection')).LabSection),
  MarketingWithProductCardsSection: loadedLater(
    async () =>
      (await import('@/features/product-sections/MarketingWithProductCardsSection'))
        .MarketingWithProductCardsSection,
  ),
  MasonryGridSection: loadedLater(
    async () => (await import('@/features/product-sections/MasonryGridSection')).MasonryGridSection,
  ),
  MostBooked: loadedLater(async () => (await import('@/features/product-sections/MostBooked')).MostBooked),
  PreviouslyBookedSection: loadedLater(
    async () => (await import('@/features/product-sections/PreviouslyBookedSection')).PreviouslyBookedSection,
  ),
  ProductSection: loadedLater(
    async () => (await import('@/features/product-sections/ProductSection')).ProductSection,
  ),
  ProductSectionWithFilters: loadedLater(
    async () =>
      (await import('@/features/product-sections/ProductSectionWithFilters')).ProductSectionWithFilters,
  ),
  CompareCheckups: loadedLater(
    async () =>
      (await import('@/features/product-sections/comparison/CheckupComparisonBanner'))
        .CheckupComparisonBanner,
  ),
}

const styles = StyleSheet.create({
  onItsWay: { height: V(240), marginHorizontal: H(28), borderRadius: H(16) },
})
