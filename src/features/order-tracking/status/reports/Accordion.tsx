/*
 * Shows a bordered box whose header opens and closes the content below it. The open state lives in
 * here, so a box starts closed and a new mount closes it again. One flag drives the subtitle, the
 * chevron's turn, the accessibility state and Unfolding.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Unfolding } from '@/platform/views/motion/unfolding'
import { BasePressable } from '@/ui/basics/BasePressable'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { Text } from '@/ui/text/Text'

type AccordionProps = {
  /**
   * Stays visible in both states, unlike the subtitle.
   */
  title?: string
  /** Shown while it is closed. */
  subtitle: ReactNode
  children: ReactNode
}

export function Accordion({ title, subtitle, children }: AccordionProps) {
  const [isOpen, setIsOpen] = useState(false)

  // easeInEaseOut() goes first because a layout animation has to be set up before the render that
  // it is to animate.
  function toggle() {
    easeInEaseOut()
    setIsOpen(!isOpen)
  }

  return (
    <View style={styles.box}>
      <BasePressable aria-expanded={isOpen} onPress={toggle} customStyle={styles.header}>
        <View style={styles.texts}>
          <Text style={styles.title}>{title}</Text>
          {!isOpen && subtitle}
        </View>
        <View style={isOpen && styles.turned}>
          <ChevronDown size={20} />
        </View>
      </BasePressable>
      <Unfolding isOpen={isOpen}>
        <View style={styles.content}>{children}</View>
      </Unfolding>
    </View>
  )
}

/**
 * The hidden overflow keeps unfolding content inside the rounded corners.
 */
const styles = StyleSheet.create({
  box: { borderWidth: 1, borderColor: Colors.grey10, borderRadius: 10, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, padding: 10 },
  texts: { flex: 1, gap: 2 },
  title: { fontFamily: Fonts.manropeBold, fontSize: H(14), lineHeight: H(20) },
  turned: { transform: [{ rotate: '180deg' }] },
  content: { gap: 12, paddingHorizontal: 10, paddingBottom: 12 },
})
