import { createPortal } from 'react-dom'
import { SafeAreaInsetsContext, SafeAreaProvider } from 'react-native-safe-area-context'
import { system } from '@/platform/device/system'
import { givenSettings } from '@/platform/start/givenSettings'
import type { SafeAreaRootProps, StartInsets } from './safeArea.types'

const playsPhone = givenSettings.BROWSER_SAFE_AREAS === 'true'

export const startInsets: StartInsets = playsPhone ? { top: 47, bottom: 48 } : { top: 0, bottom: 0 }

const insets = { ...startInsets, left: 0, right: 0 }
const startMetrics = { insets, frame: { x: 0, y: 0, ...system.windowSize() } }

/** If the browser has a notch, it is found right after the start. A played phone's notch replaces it. */
export const SafeAreaRoot = ({ children }: SafeAreaRootProps) => (
  <SafeAreaProvider initialMetrics={startMetrics}>
    {playsPhone ? (
      <SafeAreaInsetsContext value={insets}>
        {children}
        {createPortal(systemBars, document.body)}
      </SafeAreaInsetsContext>
    ) : (
      children
    )}
  </SafeAreaProvider>
)

// As on a phone they lie over everything and keep their touches: a button under them can't be pressed.
const systemBars = (
  <div aria-hidden>
    <div className="system-bar upper" style={{ height: insets.top }} />
    <div className="system-bar lower" style={{ height: insets.bottom }} />
  </div>
)
