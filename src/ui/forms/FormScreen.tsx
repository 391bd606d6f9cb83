import { useRef, type ReactNode, type RefObject } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FormFaults } from '@/ui/forms/formFaults'
import { Header } from '@/ui/forms/Header'
import { Colors } from '@/ui/kit/colors'
import { BottomBarGroup } from '@/ui/messages/BottomBarGroup'
import { useEdgeInset } from '@/ui/SafeArea'
import { Heading } from '@/ui/text/Heading'

type FormScreenProps = {
  title: string
  /** One screen back when left out. */
  onBack?: () => void
  /** Stands opposite the back button. */
  action?: ReactNode
  /** Stays below what scrolls; messages open above it. */
  footer?: ReactNode
  /** For a form that scrolls by itself. */
  scroller?: RefObject<ScrollView | null>
  children: ReactNode
}

/** A page that scrolls, with a title at its top. */
export function FormScreen({ title, onBack, action, footer, children, ...props }: FormScreenProps) {
  const bottom = useEdgeInset('bottom')
  const ownScroller = useRef<ScrollView>(null)
  const scroller = props.scroller ?? ownScroller
  const faults = useRef(new Map<string, number>())

  function note(label: string, top?: number) {
    if (top === undefined) faults.current.delete(label)
    else faults.current.set(label, top)
  }
  function showFirst() {
    if (faults.current.size > 0) scroller.current?.scrollTo({ y: Math.min(...faults.current.values()) })
  }

  return (
    <View style={styles.screen}>
      <Header onPressBack={onBack} element={action} />
      <ScrollView
        ref={scroller}
        // Android moves a field out of the keyboard's way by itself.
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <Heading>{title}</Heading>
        <FormFaults value={{ note, showFirst }}>{children}</FormFaults>
      </ScrollView>
      <BottomBarGroup>
        {footer}
        <View style={{ height: bottom }} />
      </BottomBarGroup>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.snow },
  content: { gap: 24, paddingHorizontal: 20, paddingBottom: 32 },
})
