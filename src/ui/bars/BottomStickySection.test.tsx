import { ThemeProvider } from '@react-navigation/native'
import { render, screen } from '@testing-library/react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { BottomStickySection } from '@/ui/bars/BottomStickySection'
import { SafeArea } from '@/ui/SafeArea'
import { Sheet } from '@/ui/sheets/Sheet'
import { SheetHost } from '@/ui/sheets/SheetHost'
import { lightTheme } from '@/ui/theme'

const panel = <BottomStickySection testID="panel" style={{ height: 85, padding: 16 }} />

test.each([
  ['at the screen’s edge', panel, 48],
  ['in a safe area', <SafeArea key="all">{panel}</SafeArea>, 0],
  [
    'in one that clears only the top',
    <SafeArea key="top" edges={['top']}>
      {panel}
    </SafeArea>,
    48,
  ],
  [
    'as a sheet’s footer',
    <Sheet key="sheet" accessibilityLabel="Cart" isClosable dimmedFrom={0} footerComponent={panel}>
      {null}
    </Sheet>,
    0,
  ],
])('%s the system’s bar gets its room once', async (_where, page, room) => {
  render(
    <SafeAreaInsetsContext value={{ top: 47, bottom: 48, left: 0, right: 0 }}>
      <ThemeProvider value={lightTheme}>
        <SheetHost>{page}</SheetHost>
      </ThemeProvider>
    </SafeAreaInsetsContext>,
  )
  expect(await screen.findByTestId('panel')).toHaveStyle({ height: 85 + room, paddingBottom: 16 + room })
})
