import {
  createContext,
  use,
  useEffect,
  useId,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react'
import { StyleSheet } from 'react-native'
import { keepTrying } from '@/core/http/keepTrying'
import { Unreachable } from '@/platform/views/unreachable'
import { askForButtons } from '@/ui/bars/systemSigns'
import { DrawingLag } from '@/ui/basics/SheetTextInput'
import { ContextCarrier } from '@/ui/sheets/ContextCarrier'
import { useStage } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'
import { createSheetPile, type PiledSheet, type SheetLayer, type SheetPile } from '@/ui/sheets/sheetPile'
import { useIsInFront } from '@/ui/useIsInFront'

const Pile = createContext<SheetPile | undefined>(undefined)

const QUIET_AFTER_MS = 3_000

/**
 * Draws all sheets over `children`, which nobody can reach meanwhile. If a sheet were drawn where it is written, it
 * would lie under the tabs, or a card would cut it off. Screen readers could also reach the page behind it.
 */
export function SheetHost({ children }: { children: ReactNode }) {
  const [pile] = useState(createSheetPile)
  const layers = useSyncExternalStore(pile.subscribe, pile.current)
  const front = layers.filter(layer => layer.isShown).at(-1)
  const hasSheet = front !== undefined
  // A sheet is light at its lower edge, even over a dark screen. So the phone's buttons must be dark.
  useEffect(() => (hasSheet ? askForButtons('dark', 'sheet') : undefined), [hasSheet])
  useEarlyLoading()
  return (
    <Pile value={pile}>
      <Unreachable when={hasSheet} style={styles.app}>
        {children}
      </Unreachable>
      {layers.map(layer => (
        <Layer key={layer.id} {...layer} isInFront={layer === front} />
      ))}
    </Pile>
  )
}

/** Whether the caller's screen is in front and no sheet lies over it. */
export function useIsInSight(): boolean {
  const pile = use(Pile)
  const hasSheet = useSyncExternalStore(
    onChange => pile?.subscribe(onChange) ?? (() => {}),
    () => pile?.current().some(layer => layer.isShown) ?? false,
  )
  return useIsInFront() && !hasSheet
}

function Layer({ control, content, isShown, isInFront }: SheetLayer & { isInFront: boolean }) {
  const isInReach = useStage(control) === 'open' && isInFront
  return (
    <Unreachable
      when={!isInReach}
      aria-hidden={isShown ? undefined : true}
      // On a busy phone, the second tap of a double tap may arrive before the sheet is out of reach.
      onStartShouldSetResponderCapture={() => control.stage() !== 'open'}
      style={[StyleSheet.absoluteFill, !isShown && styles.unseen]}
    >
      {content(isInReach)}
    </Unreachable>
  )
}

type InHostProps = Pick<PiledSheet, 'control' | 'screen'> & {
  /** When the owner is removed, the sheet slides out of view instead of disappearing at once. */
  outlivesOwner: boolean
  children: PiledSheet['content']
}

/** Lets the host draw a sheet, with all contexts of this place. If a test shows a screen alone, there is no host. */
export function InHost({ children, ...sheet }: InHostProps) {
  const pile = use(Pile)
  const lag = use(DrawingLag) + 1
  const isOpen = useStage(sheet.control) === 'open'
  if (!pile) return children(isOpen)
  return (
    <ContextCarrier upTo={Pile}>
      {carry => (
        <OnPile {...sheet} pile={pile}>
          {isInReach => carry(<DrawingLag value={lag}>{children(isInReach)}</DrawingLag>)}
        </OnPile>
      )}
    </ContextCarrier>
  )
}

function OnPile({ pile, control, screen, outlivesOwner, children }: InHostProps & { pile: SheetPile }) {
  const id = useId()
  // A layout effect runs before anything is painted, so owner and sheet change in the same picture.
  useLayoutEffect(() => {
    const put = () => pile.put({ id, control, screen, content: children })
    put()
    // If a sheet closes and opens again between two drawings, it has left the pile, and no drawing here puts it back.
    return control.subscribe(put)
  })
  useEffect(
    () => () => (outlivesOwner ? control.close() : pile.remove(id)),
    [pile, id, control, outlivesOwner],
  )
  return null
}

/**
 * Loads the sheets' code early. The notice about a lost connection is a sheet, too, and its code couldn't be fetched
 * then.
 */
function useEarlyLoading() {
  useEffect(() => {
    let stop = () => {}
    const timer = setTimeout(() => {
      stop = keepTrying(() => loadSheets().then(() => true))
    }, QUIET_AFTER_MS)
    return () => {
      clearTimeout(timer)
      stop()
    }
  }, [])
}

const styles = StyleSheet.create({ app: { flex: 1 }, unseen: { opacity: 0 } })
