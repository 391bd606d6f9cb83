/*
 * Draws the examples one below the other on a scrolling page, each under its title. The page sits
 * inside the providers that components may look for: store, gestures, safe area, navigation and
 * sheets. The hosts for snackbars and toasts come after it, since later siblings are drawn above
 * earlier ones. Without a list from the caller, the page shows EXAMPLES.
 */
import { NavigationContainer } from '@react-navigation/native'
import { configureStore } from '@reduxjs/toolkit'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Provider } from 'react-redux'
import { GestureRoot } from '@/platform/device/input/gestureRoot'
import { SafeAreaRoot } from '@/platform/views/safeArea'
import { basics } from '@/ui/gallery/basics'
import type { Example } from '@/ui/gallery/example'
import { shells } from '@/ui/gallery/shells'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { SnackbarHost } from '@/ui/messages/SnackbarHost'
import { ToastHost } from '@/ui/messages/ToastHost'
import { SafeArea } from '@/ui/SafeArea'
import { SheetHost } from '@/ui/sheets/SheetHost'
import { Text } from '@/ui/text/Text'
import { lightTheme } from '@/ui/theme'

/** Nothing here is kept or sent; some components only want a store to speak to. */
const store = configureStore({ reducer: () => ({}) })

/**
 * The order here is the order on the page. Titles must differ across both lists, because each
 * serves as the key and the testID of its example.
 */
export const EXAMPLES = [...basics, ...shells]

/** Every component of the kit in every state, on one page, for developers. */
export function Gallery({ examples = EXAMPLES }: { examples?: Example[] }) {
  // Example has to keep its capital when it is taken out of the record: JSX reads a lowercase tag
  // as a built-in element. Rendered as a component, it can use hooks and hold its own state.
  return (
    <Provider store={store}>
      <GestureRoot>
        <SafeAreaRoot>
          <NavigationContainer theme={lightTheme}>
            <SheetHost>
              <SafeArea style={styles.page}>
                <ScrollView>
                  {examples.map(({ title, Example }) => (
                    <View key={title} testID={title} style={styles.example}>
                      <Text accessibilityRole="header" style={styles.title}>
                        {title}
                      </Text>
                      <Example />
                    </View>
                  ))}
                </ScrollView>
              </SafeArea>
            </SheetHost>
          </NavigationContainer>
        </SafeAreaRoot>
        <SnackbarHost />
        <ToastHost />
      </GestureRoot>
    </Provider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.white },
  example: { paddingVertical: 16, borderBottomWidth: 1, borderBottomColor: Colors.grey10 },
  title: { marginHorizontal: 16, marginBottom: 12, fontFamily: Fonts.manropeExtraBold, fontSize: 18 },
})
