/*
 * Draws a header that opens or closes the content below it. The parent holds the title of the open
 * section; an Accordion compares it with its own title and reports a press through setExpanded.
 * Sections that share this state must therefore have different titles.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BasePressable } from '@/ui/basics/BasePressable'
import { DashedDivider } from '@/ui/basics/DashedDivider'
import { easeInEaseOut } from '@/ui/basics/easeInEaseOut'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown, ChevronUp } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type AccordionProps = {
  title: string
  disabled?: boolean
  /** The title of the open section. */
  expanded: string
  setExpanded: (title: string) => void
  /** The last section has no line below it. */
  isLast?: boolean
  /**
   * Mounted only while the section is open, so state kept inside the children is lost on closing.
   * Whatever must last belongs in a parent.
   */
  children: ReactNode
}

/** One of several sections. Only one of them is open at a time. */
export function Accordion({ title, disabled, expanded, setExpanded, isLast, children }: AccordionProps) {
  const isOpen = title === expanded
  const Arrow = isOpen ? ChevronUp : ChevronDown

  function toggle() {
    easeInEaseOut()
    // Naming this section also closes the one that was open, since its title no longer matches.
    setExpanded(isOpen ? '' : title)
  }

  return (
    <View>
      <BasePressable aria-expanded={isOpen} disabled={disabled} onPress={toggle} customStyle={styles.header}>
        <Text style={styles.title}>{title}</Text>
        <Arrow size={22} color={Colors.grey80} />
      </BasePressable>
      {isOpen ? (
        <View style={styles.content}>{children}</View>
      ) : (
        !isLast && <DashedDivider dashSize={4} dashGap={4} thickness={1} color={Colors.grey20} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, fontFamily: Fonts.manropeBold, fontSize: 16, lineHeight: 22 },
  content: { paddingBottom: 16 },
})
