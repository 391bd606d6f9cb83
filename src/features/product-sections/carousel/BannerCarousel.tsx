/*
 * Lays out a section with slides: background, heading, an optional strip, chips or banner, then
 * the pager and its dots. `useSlides` turns pictures or card items into elements, and `measuresOf`
 * gives the height that slides, placeholders and pager share. One shared value, `progress`, links
 * the pager with the dots and the marketing banner. While loading, placeholders stand in for the
 * slides and dots. The data and the chosen filter belong to the caller.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'
import { ProductCard, type CartCardItem } from '@/features/product-sections/card/ProductCard'
import { NARROW_CARD_WIDTH } from '@/features/product-sections/card/ProductPageTestCardWidget'
import { CarouselPagination } from '@/features/product-sections/carousel/CarouselPagination'
import { FilterChips, type Filter } from '@/features/product-sections/carousel/FilterChips'
import {
  MarketingBanner,
  MarketingBannerPlaceholder,
  type BannerRecord,
} from '@/features/product-sections/carousel/MarketingBanner'
import { RecommendationStrip } from '@/features/product-sections/carousel/RecommendationStrip'
import {
  CardSlide,
  PictureSlide,
  SlidePlaceholders,
  ViewAllCard,
  type TestimonialSlide,
} from '@/features/product-sections/carousel/slides'
import { SectionHeading } from '@/features/product-sections/SectionHeading'
import { CARD_GROWTH, CONTENT_WIDTH, PAGE_WIDTH } from '@/features/product-sections/sectionLayout'
import { Shimmer } from '@/ui/basics/Shimmer'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Pager } from '@/ui/pager/Pager'
import { DRAWING_GROWTH, H, V } from '@/ui/scale'

export type { TestimonialSlide }

type BannerCarouselProps<Tag extends Filter = Filter> = {
  /** Pictures, or product cards: plain, or under a recommendation, a row of chips or a marketing banner. */
  type: 'testimonials' | 'normal' | 'recommended' | 'withFilters' | 'withBanner'
  /**
   * Also names the pager for screen readers, except under a marketing banner, and begins the label
   * of each picture.
   */
  SectionTitle?: string
  hideTitle?: boolean
  loading?: boolean
  /** The chips are being loaded. While the slides load, `false` shows the title, and undefined doesn't. */
  filterLoading?: boolean
  noBackGround?: boolean
  extraStylesParentContainer?: StyleProp<ViewStyle>
  loop?: boolean
  autoplay?: boolean
  /** Milliseconds. */
  autoplayInterval?: number
  /**
   * Leaves out the dots and their placeholder.
   */
  hidePagination?: boolean

  testimonialsData?: TestimonialSlide[]
  /** Design points. */
  testimonialHeight?: number

  /** null leaves the whole section out. */
  testCardWidgetData?: CartCardItem[] | null
  /** Narrow cards. */
  productPage?: boolean
  /**
   * Adds a last slide after the cards. The list is then never empty, so `insteadOfCards` doesn't
   * show.
   */
  viewAllCard?: boolean
  onViewAllClick?: () => void
  /** Shown if there are no cards. */
  insteadOfCards?: ReactNode

  /**
   * Read only by the type `recommended`.
   */
  recommendedText?: string

  filters?: Tag[]
  /**
   * Its id is also the pager's key, so a change of it mounts a new pager.
   */
  active?: Filter
  setActiveFilter?: (tag: Tag) => void

  /**
   * A list with entries is drawn for other types too. Only `withBanner` shows a placeholder for it
   * while loading.
   */
  bannerData?: BannerRecord[]
  marketingBannerFallbackImage?: ReactNode
}

/** Smaller on a narrow phone, so that the cards don't overlap. */
const NARROW_OFFSET = Math.min(H(150), PAGE_WIDTH - NARROW_CARD_WIDTH - H(8))

/**
 * Both tints are the same green, so the gradient changes only in opacity: tinted in two corners
 * and clear between them.
 */
const TINT = withOpacity(Colors.green100, 0.08)
const CLEAR = withOpacity(Colors.green100, 0)

/** The body of a section with cards or pictures to swipe through. It loads and stores nothing. */
export function BannerCarousel<Tag extends Filter>(props: BannerCarouselProps<Tag>) {
  const { type, SectionTitle, loading = false, filterLoading, bannerData } = props
  // Must stay one value for all three users. With separate ones the dots and the banner would no
  // longer follow the pager.
  const progress = useSharedValue(0)
  // Called before the early return, so that the hooks run in the same order on each render.
  const slides = useSlides(props)
  // While loading, null still draws the placeholders; the section goes away only once loading is
  // over. Undefined doesn't hide it but counts as an empty list.
  if (!loading && props.testCardWidgetData === null) return null

  const showsPictures = type === 'testimonials'
  const { height, parallaxOffset } = measuresOf(props)
  // The body is chosen in this order: placeholders while loading, then `insteadOfCards` if there
  // are no slides and it was given, else the pager, even with an empty list.
  return (
    <View testID="section-carousel" style={[styles.box, props.extraStylesParentContainer]}>
      {!showsPictures && !loading && !props.noBackGround && (
        <LinearGradient
          colors={[TINT, CLEAR, TINT]}
          start={{ x: 1, y: 0 }}
          end={{ x: 0, y: 1 }}
          style={StyleSheet.absoluteFill}
        />
      )}
      {type !== 'withBanner' &&
        !props.hideTitle &&
        (loading && filterLoading !== false ? (
          <Shimmer style={styles.titlePlaceholder} />
        ) : (
          <SectionHeading title={SectionTitle} />
        ))}
      {type === 'recommended' && <RecommendationStrip text={props.recommendedText} loading={loading} />}
      {type === 'withFilters' && (
        <FilterChips
          filters={props.filters ?? []}
          active={props.active}
          loading={filterLoading}
          onChoose={props.setActiveFilter}
        />
      )}
      {type === 'withBanner' && loading ? (
        <MarketingBannerPlaceholder />
      ) : (
        !!bannerData?.length && (
          <MarketingBanner
            bannerData={bannerData}
            scrollX={progress}
            fallbackImage={props.marketingBannerFallbackImage}
          />
        )
      )}
      {loading ? (
        <SlidePlaceholders
          height={height}
          blockHeight={showsPictures ? height : Math.min(height, H(220) + CARD_GROWTH)}
          gap={H(16)}
        />
      ) : slides.length === 0 && props.insteadOfCards ? (
        <View style={styles.instead}>{props.insteadOfCards}</View>
      ) : (
        <Pager
          // A new chip starts with its first card.
          key={props.active?.id}
          label={type === 'withBanner' ? undefined : SectionTitle}
          slides={slides}
          width={PAGE_WIDTH}
          height={height}
          parallaxOffset={parallaxOffset}
          progress={progress}
          loop={props.loop}
          autoplay={props.autoplay}
          autoplayInterval={props.autoplayInterval}
        />
      )}
      {!props.hidePagination &&
        (loading ? (
          <Shimmer style={[styles.dotsPlaceholder, { marginTop: V(showsPictures ? 30 : 10) }]} />
        ) : (
          <View style={styles.dots}>
            <CarouselPagination data={slides} scrollX={progress} />
          </View>
        ))}
    </View>
  )
}

/**
 * Leaves out the two props that are typed with `Tag`. Under strict function types a setter for a
 * narrower tag can't stand in for one that takes any `Filter`, so the helpers couldn't accept the
 * props otherwise.
 */
type Content = Omit<BannerCarouselProps, 'filters' | 'setActiveFilter'>

/**
 * `productPage` is tested first and wins over `type`. Pictures multiply their height by
 * `DRAWING_GROWTH`, while cards add `CARD_GROWTH`, the narrow ones half of it. A
 * `testimonialHeight` of 0 counts as missing and gives 295.
 */
function measuresOf({ type, productPage, testimonialHeight }: Content) {
  if (productPage) return { height: V(180) + CARD_GROWTH / 2, parallaxOffset: NARROW_OFFSET }
  const height = type === 'testimonials' ? V(testimonialHeight || 295) * DRAWING_GROWTH : H(230) + CARD_GROWTH
  return { height, parallaxOffset: H(40) }
}

/**
 * Missing data gives an empty list. The keys are positions, so another card at the same index
 * reuses the mounted slide, unless the pager itself is new.
 */
function useSlides(content: Content): ReactElement[] {
  const {
    type,
    SectionTitle,
    testimonialsData,
    testCardWidgetData,
    productPage,
    viewAllCard,
    onViewAllClick,
  } = content
  // Pictures leave here, so `viewAllCard` has no effect on them.
  if (type === 'testimonials') {
    // The same calculation as for the pager, so that picture and pager agree in height.
    const { height } = measuresOf(content)
    // Labels count from 1. With no title, or an empty one, the first picture is "Banner 1".
    return (testimonialsData ?? []).map((slide, index) => (
      <PictureSlide
        key={index}
        slide={slide}
        height={height}
        label={`${SectionTitle || 'Banner'} ${index + 1}`}
      />
    ))
  }
  // The closing "view all" slide gets this width too, so all slides of a row match.
  const width = productPage ? NARROW_CARD_WIDTH : CONTENT_WIDTH
  const cards = (testCardWidgetData ?? []).map((item, index) => (
    <CardSlide key={index} width={width}>
      <ProductCard item={item} isNarrow={productPage} />
    </CardSlide>
  ))
  // With five cards the extra slide makes six. The dots count slides and not products, so the
  // first one then reads "1/6".
  if (!viewAllCard) return cards
  return [
    ...cards,
    <CardSlide key="viewAllCard" width={width}>
      <ViewAllCard onPress={onViewAllClick} />
    </CardSlide>,
  ]
}

/**
 * `dots` keeps its height even when there are no slides and the pagination draws nothing, so the
 * space below the content stays the same.
 */
const styles = StyleSheet.create({
  box: { width: '100%' },
  titlePlaceholder: {
    width: CONTENT_WIDTH,
    height: H(34),
    alignSelf: 'center',
    marginBottom: V(20),
    borderRadius: H(10),
  },
  instead: { paddingTop: V(16) },
  dots: { height: V(21), marginTop: V(20) },
  dotsPlaceholder: { width: 200, height: 30, alignSelf: 'center', borderRadius: H(10) },
})
