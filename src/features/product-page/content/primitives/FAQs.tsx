import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useRef, useState, type ReactNode } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import type { FaqEntry, RichText } from '@/features/product-page/content/contentDocument'
import { useIsNested } from '@/features/product-page/content/contentLayout'
import { MarkedText, type TextLook } from '@/features/product-page/content/MarkedText'
import { Nested, type Nesting } from '@/features/product-page/content/Nested'
import { PlusInCircle } from '@/features/product-page/content/pictures/PlusInCircle'
import { TOGGLE_MS, useOpenEntry } from '@/features/product-page/content/primitives/useOpenEntry'
import { nativeDriver } from '@/platform/views/motion/nativeDriver'
import { Unfolding } from '@/platform/views/motion/unfolding'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { H, V } from '@/ui/scale'

const BAR_WIDTH = H(6)

const QUESTION: TextLook = {
  style: { fontSize: H(14), lineHeight: H(20), textAlign: 'left' },
  color: Colors.grey140,
  boldFace: Fonts.manropeSemiBold,
  linkFace: Fonts.manropeSemiBold,
}

export function FAQs({ items = [], renderContent }: Nesting & { items?: FaqEntry[] }) {
  const [openIndex, toggleExpanded] = useOpenEntry()
  const isNested = useIsNested()
  if (items.length === 0) return null
  return (
    <View style={[styles.column, !isNested && styles.wide]}>
      {items.map(({ question, answer }, index) => (
        <Card
          key={index}
          question={question}
          isOpen={index === openIndex}
          onPress={() => toggleExpanded(index)}
        >
          {answer && <Nested style={styles.answer}>{renderContent(answer, String(index))}</Nested>}
        </Card>
      ))}
    </View>
  )
}

type CardProps = { question?: RichText; isOpen: boolean; onPress: () => void; children: ReactNode }

function Card({ question, isOpen, onPress, children }: CardProps) {
  const openness = useOpenness(isOpen)
  const translateX = openness.interpolate({ inputRange: [0, 1], outputRange: [-BAR_WIDTH, 0] })
  const rotate = openness.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '45deg'] })
  return (
    <View style={styles.card}>
      <BasePressable aria-expanded={isOpen} onPress={onPress} customStyle={styles.header}>
        <View style={styles.barPlace}>
          {isOpen && (
            <Animated.View style={{ transform: [{ translateX }] }}>
              <LinearGradient colors={[Colors.orange60, Colors.orange100]} style={styles.bar} />
            </Animated.View>
          )}
        </View>
        <View style={styles.question}>
          <MarkedText richText={question} look={QUESTION} />
        </View>
        <Animated.View style={{ transform: [{ rotate }] }}>
          <PlusInCircle size={H(30)} />
        </Animated.View>
      </BasePressable>
      <Unfolding isOpen={isOpen}>{children}</Unfolding>
    </View>
  )
}

/** Runs to 1 when the entry opens, and back to 0. */
function useOpenness(isOpen: boolean) {
  const [openness] = useState(() => new Animated.Value(0))
  const wasOpen = useRef(false)
  useEffect(() => {
    if (isOpen === wasOpen.current) return
    wasOpen.current = isOpen
    Animated.timing(openness, { toValue: Number(isOpen), duration: TOGGLE_MS, ...nativeDriver }).start()
  }, [isOpen, openness])
  return openness
}

const styles = StyleSheet.create({
  column: { gap: H(12), paddingVertical: H(4), backgroundColor: Colors.white },
  wide: { marginHorizontal: -H(20) },
  card: {
    borderRadius: H(12),
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 10px ${withOpacity(Colors.black, 0.09)}`,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: H(12),
    paddingRight: H(14),
    overflow: 'hidden',
  },
  barPlace: { width: BAR_WIDTH, height: V(36) },
  bar: { height: V(36), borderTopRightRadius: BAR_WIDTH, borderBottomRightRadius: BAR_WIDTH },
  question: { flex: 1, marginHorizontal: H(14) },
  answer: { paddingHorizontal: H(20), paddingBottom: H(16) },
})
