import type { BottomSheetProps } from '@gorhom/bottom-sheet'
import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import {
  use,
  useEffect,
  useId,
  useImperativeHandle,
  useRef,
  useState,
  type ContextType,
  type ReactNode,
  type Ref,
} from 'react'
import { createSheetControl, useStage, type SheetControl, type SheetMethods } from '@/ui/sheets/sheetControl'
import { SheetHostContext } from '@/ui/sheets/SheetHost'
import { useSheetLibrary } from '@/ui/sheets/sheetLibrary'
import { useBackButton } from '@/ui/useBackButton'

/** Everything that the sheet library understands, for owners who want more than a shell gives. */
export type SheetSettings = Omit<
  Partial<BottomSheetProps>,
  'children' | 'snapPoints' | 'footerComponent' | 'ref'
> & {
  ref?: Ref<SheetMethods>
  /** Names the sheet for tests. */
  name?: string
  /** Points, or shares of the height such as "50%". */
  snapPoints?: (number | string)[]
  /** Stays at the lower edge while the content scrolls. */
  footer?: ReactNode
  /** Called when a presented sheet has gone, like `onClose`. */
  onDismiss?: () => void
}

export type SheetFrame = {
  /** The back button, the handle and a press beside the sheet close it. */
  isClosable: boolean
  /** The position from which the app behind is fully dimmed. */
  dimmedFrom: number
  title?: string
}

type SheetProps = SheetSettings & SheetFrame & { isPresented?: boolean; children: ReactNode }

/**
 * A sheet at the bottom, where it is written or, when presented, over the whole app. Its reference takes orders from
 * the start, long before the library that moves it has been loaded.
 */
export function Sheet({ ref, isPresented = false, index = 0, onClose, onDismiss, ...sheet }: SheetProps) {
  const [control] = useState(() =>
    createSheetControl({ index: Math.max(index, 0), startsOpen: !isPresented && index >= 0 }),
  )
  useImperativeHandle(ref, () => control, [control])
  useClosingReport(control, () => new Set([onDismiss, onClose]).forEach(report => report?.()))
  const screen = { navigation: use(NavigationContext), route: use(NavigationRouteContext) }

  const body = <SheetBody {...sheet} control={control} index={Math.max(index, 0)} screen={screen} />
  return isPresented ? <InHost control={control}>{body}</InHost> : body
}

function useClosingReport(control: SheetControl, onClosed: () => void) {
  const report = useRef(onClosed)
  useEffect(() => {
    report.current = onClosed
  })
  useEffect(() => {
    let wasOpen = control.stage() === 'open'
    return control.subscribe(() => {
      const isOpen = control.stage() === 'open'
      if (wasOpen && !isOpen) report.current()
      wasOpen = isOpen
    })
  }, [control])
}

export type SheetBodyProps = Omit<SheetProps, 'ref' | 'isPresented' | 'onClose' | 'onDismiss'> & {
  control: SheetControl
}

type Screen = {
  navigation: ContextType<typeof NavigationContext>
  route: ContextType<typeof NavigationRouteContext>
}

/** The content of a presented sheet is drawn over all screens and still finds the one that it belongs to. */
function SheetBody({ screen, ...sheet }: SheetBodyProps & { screen: Screen }) {
  const { control, isClosable } = sheet
  const stage = useStage(control)
  const library = useSheetLibrary(stage === 'open', control.closed)
  useBackButton(() => isClosable && control.close(), stage === 'open')
  if (!library || stage === 'away') return null
  return (
    <NavigationContext value={screen.navigation}>
      <NavigationRouteContext value={screen.route}>
        <library.LiveSheet {...sheet} isOpen={stage === 'open'} />
      </NavigationRouteContext>
    </NavigationContext>
  )
}

function InHost({ control, children }: { control: SheetControl; children: ReactNode }) {
  const host = use(SheetHostContext)
  const id = useId()
  const isOpen = useStage(control) === 'open'
  useEffect(() => {
    if (isOpen) host?.place({ id, control, sheet: children })
  })
  // A sheet whose screen goes away still moves out of view by itself.
  useEffect(() => control.close, [control])
  return host ? null : children
}
