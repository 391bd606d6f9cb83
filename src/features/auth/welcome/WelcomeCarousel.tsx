/*
 * Draws four pictures as one endless row, with a dot for each underneath. `useEndlessSlides` owns
 * the motion: it takes the number of slides and their width, and gives back the settled slide, a
 * place for each slide and the shift of the track. The component only turns these into layout, so
 * touches reach the hook through `responder` and come back as new places.
 */
import type { ComponentType } from 'react'
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native'
import { BookingPicture } from '@/features/auth/pictures/BookingPicture'
import { DoorstepPicture } from '@/features/auth/pictures/DoorstepPicture'
import { FamilyPicture } from '@/features/auth/pictures/FamilyPicture'
import { LaboratoryPicture } from '@/features/auth/pictures/LaboratoryPicture'
import { useEndlessSlides } from '@/features/auth/welcome/useEndlessSlides'
import { Colors, withOpacity } from '@/ui/kit/colors'
import normalize from '@/ui/normalize'
import { H } from '@/ui/scale'

/**
 * The description isn't drawn. Screen readers get it as the label of the whole carousel.
 */
type Slide = { Picture: ComponentType; description: string }

const loginCarousel: Slide[] = [
  { Picture: BookingPicture, description: 'A woman books a test on her phone, at home on the sofa.' },
  { Picture: DoorstepPicture, description: 'A smiling phlebotomist arrives at the door with his case.' },
  { Picture: LaboratoryPicture, description: 'A scientist checks a sample in the laboratory.' },
  { Picture: FamilyPicture, description: 'A family looks at its reports on a phone.' },
]

/** Space above the dots, by the height of the window. */
const SPACES = [
  { upTo: 645, space: 30 },
  { upTo: 730, space: 40 },
  { upTo: 780, space: 60 },
  { upTo: Infinity, space: 80 },
]

/**
 * The first row that isn't exceeded wins, so `SPACES` must stay sorted by `upTo`. A height of 700
 * passes 645 and stops at 730, which gives 40, while exactly 645 still gives 30.
 */
const spaceAboveDots = (windowHeight: number) => SPACES.find(({ upTo }) => windowHeight <= upTo)?.space ?? 0

export function WelcomeCarousel() {
  const { width, height } = useWindowDimensions()
  // Slides and track must use the same width, or the pictures would drift from their places. With
  // slide 0 settled, `placeOf` gives 0, 1, 2 and -1, so the last picture waits on the left for a
  // swipe back.
  const { active, placeOf, trackPosition, responder } = useEndlessSlides(loginCarousel.length, width)
  return (
    <>
      <View
        {...responder}
        accessible
        accessibilityRole="image"
        accessibilityLabel={loginCarousel[active]?.description}
        style={[styles.carousel, { maxHeight: width - normalize(60) }]}
      >
        <Animated.View style={[styles.track, { transform: [{ translateX: trackPosition }] }]}>
          {loginCarousel.map(({ Picture }, index) => (
            <View key={index} style={[styles.slide, { width, left: placeOf(index) * width }]}>
              <Picture />
            </View>
          ))}
        </Animated.View>
      </View>
      <View style={[paginationStyles.row, { marginTop: normalize(spaceAboveDots(height)) }]}>
        {loginCarousel.map((_, index) => (
          <View key={index} style={[paginationStyles.dot, index === active && paginationStyles.activeDot]} />
        ))}
      </View>
    </>
  )
}

/** A browser would take a sideways swipe for scrolling, and wouldn't report it. */
const keepsSwipes: object = { touchAction: 'pan-y' }

const styles = StyleSheet.create({
  carousel: { ...keepsSwipes, flex: 1, width: '100%', overflow: 'hidden', cursor: 'auto' },
  track: { flex: 1 },
  slide: { position: 'absolute', top: 0, bottom: 0 },
})

const paginationStyles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    marginBottom: H(24),
  },
  dot: { width: 24, height: 4, borderRadius: 2, backgroundColor: withOpacity(Colors.tangerine, 0.4) },
  activeDot: { backgroundColor: Colors.tangerine },
})
