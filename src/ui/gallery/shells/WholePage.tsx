/*
 * Shows an address page with a top bar, a scrolling form and a sticky button, in a modal that
 * covers the gallery. Two buttons open the same page with different safe area edges, so that the
 * results can be compared. The back button of the bar, the submit button and the system's request
 * to close all end in the same close function, and nothing is saved. A made-up route stands around
 * the top bar, as the gallery is not that screen.
 */
import { NavigationRouteContext } from '@react-navigation/native'
import { useState } from 'react'
import { Modal, ScrollView, StyleSheet } from 'react-native'
import type { Edge } from 'react-native-safe-area-context'
import { RouteNames } from '@/core/navigation/routeNames'
import { BottomStickySection } from '@/ui/bars/BottomStickySection'
import { TopNavigationBar } from '@/ui/bars/TopNavigationBar'
import { AnimatedSubmitButton } from '@/ui/buttons/AnimatedSubmitButton'
import { Openers } from '@/ui/gallery/shells/Openers'
import { InputWithIconAndLabel } from '@/ui/inputs/InputWithIconAndLabel'
import { Colors } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'

/** A page between its two bars. It must look the same with a safe area of its own, and without one. */
export function WholePage() {
  // Holds both whether the page is open and which edges it uses. Undefined means closed; an empty
  // array is truthy, so it opens the page with no safe edges. A check on the length would keep
  // that first case from ever opening.
  const [edges, setEdges] = useState<Edge[]>()
  const close = () => setEdges(undefined)
  return (
    <>
      <Openers
        open={{
          'Page to the edges': () => setEdges([]),
          'Page in the safe area': () => setEdges(['top', 'bottom']),
        }}
      />
      {edges && (
        <Modal aria-label="Address" statusBarTranslucent navigationBarTranslucent onRequestClose={close}>
          <SafeArea edges={edges} style={styles.page}>
            <NavigationRouteContext value={{ key: 'address', name: RouteNames.SAVE_ADDRESS_PAGE }}>
              <TopNavigationBar showProgress={false} showShadow={false} customHandleBackNavigation={close} />
            </NavigationRouteContext>
            <ScrollView contentContainerStyle={styles.form}>
              <InputWithIconAndLabel label="Address" required />
            </ScrollView>
            <BottomStickySection style={styles.panel}>
              <AnimatedSubmitButton label="Save Address and Proceed" onPress={close} />
            </BottomStickySection>
          </SafeArea>
        </Modal>
      )}
    </>
  )
}

/**
 * The page fills the modal through flex, which leaves the scroll view the room between the two
 * bars.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  form: { padding: 16 },
  panel: { padding: 16 },
})
