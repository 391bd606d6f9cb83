import { BottomTabBarHeightCallbackContext, type BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { TabActions, useIsFocused } from '@react-navigation/native'
import { startTransition, use, useOptimistic, useRef, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { TabButton } from '@/app/tabs/TabButton'
import type { TabDefinition } from '@/app/tabs/tabDefinitions'
import { system } from '@/platform/device/system'
import { Sliding } from '@/platform/views/motion/sliding'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { useBottomBar } from '@/ui/messages/bottomBar'
import { H, V } from '@/ui/scale'

type TabBarProps = Pick<BottomTabBarProps, 'state' | 'navigation' | 'insets'> & { tabs: TabDefinition[] }

const SIDE_SPACE = H(20)
/** The badge of the round button comes up above the bar. */
const BADGE_RISE = 12

/** Floats over the bottom of the pages. */
export function TabBar({ state, navigation, insets, tabs }: TabBarProps) {
  const tabWidth = (useWindowDimensions().width - 2 * SIDE_SPACE) / tabs.length
  const reportHeight = use(BottomTabBarHeightCallbackContext)
  const [height, setHeight] = useState(0)
  useBottomBar(height + BADGE_RISE, useIsFocused())

  const inFront = tabs.findIndex(({ name }) => name === state.routes[state.index]?.name)
  const [chosen, showAsChosen] = useOptimistic(inFront)
  const lastChoice = useRef({})

  const press = (index: number) => {
    const route = state.routes.find(({ name }) => name === tabs[index]?.name)
    if (!route) return
    const event = navigation.emit({ type: 'tabPress', target: route.key, canPreventDefault: true })
    if (index === chosen || event.defaultPrevented) return
    const choice = (lastChoice.current = {})
    // A page takes its time to draw, so the tab shows as chosen first.
    startTransition(async () => {
      showAsChosen(index)
      await nextPicture()
      // Unlike `navigate`, this doesn't close a screen that has opened above the tabs meanwhile.
      const jump = TabActions.jumpTo(route.name, route.params)
      if (choice === lastChoice.current) navigation.dispatch({ ...jump, target: state.key })
    })
  }

  return (
    <View
      role="tablist"
      onLayout={({ nativeEvent: { layout } }) => {
        setHeight(layout.height)
        reportHeight?.(layout.height)
      }}
      style={[styles.bar, { paddingBottom: insets.bottom }]}
    >
      <Sliding to={chosen * tabWidth} style={[styles.indicator, { width: tabWidth }]}>
        <View style={[styles.mark, { width: tabWidth / 2 }]} />
      </Sliding>
      {tabs.map((tab, index) => (
        <TabButton key={tab.name} tab={tab} isFocused={index === chosen} onPress={() => press(index)} />
      ))}
    </View>
  )
}

/** Resolves when the present picture is on the screen. Browsers call back before they draw a frame. */
const nextPicture = () => new Promise<void>(resolve => requestAnimationFrame(() => setTimeout(resolve)))

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    zIndex: 8,
    flexDirection: 'row',
    alignItems: 'center',
    // On small phones with large text the round button still needs this height.
    minHeight: Math.max(76, V(system.os === 'ios' ? 89 : 79)),
    paddingHorizontal: SIDE_SPACE,
    backgroundColor: Colors.white,
    borderTopLeftRadius: H(30),
    borderTopRightRadius: H(30),
    boxShadow: `0 -12px 32px ${withOpacity(Colors.grey80, 0.2)}`,
  },
  // Shows which tab is in front.
  indicator: { position: 'absolute', top: 0, left: SIDE_SPACE, height: 4, alignItems: 'center' },
  mark: {
    height: 4,
    backgroundColor: Colors.orange60,
    borderBottomLeftRadius: 30,
    borderBottomRightRadius: 30,
  },
})
