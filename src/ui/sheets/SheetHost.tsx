import { createContext, useEffect, useMemo, useState, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Unreachable } from '@/platform/views/unreachable'
import { useStage, type SheetControl } from '@/ui/sheets/sheetControl'
import { loadSheets } from '@/ui/sheets/sheetLibrary'

type PlacedSheet = { id: string; control: SheetControl; sheet: ReactNode }

type SheetPlaces = { place(sheet: PlacedSheet): void }

export const SheetHostContext = createContext<SheetPlaces | undefined>(undefined)

const QUIET_AFTER_MS = 3_000

/** Where presented sheets open: over `children`, which can't be reached meanwhile. The newest sheet is on top. */
export function SheetHost({ children }: { children: ReactNode }) {
  const [placed, setPlaced] = useState<PlacedSheet[]>([])
  const places = useMemo<SheetPlaces>(
    () => ({
      place: sheet =>
        setPlaced(sheets =>
          sheets.some(({ id }) => id === sheet.id)
            ? sheets.map(other => (other.id === sheet.id ? sheet : other))
            : [...sheets, sheet],
        ),
    }),
    [],
  )
  const remove = (id: string) => setPlaced(sheets => sheets.filter(sheet => sheet.id !== id))
  useEarlyLoading()
  return (
    <SheetHostContext value={places}>
      <Unreachable when={placed.length > 0} style={styles.app}>
        {children}
      </Unreachable>
      {placed.map(({ id, control, sheet }, position) => (
        <Unreachable
          key={id}
          when={position < placed.length - 1}
          pointerEvents="box-none"
          style={StyleSheet.absoluteFill}
        >
          <Placed control={control} onClosed={() => remove(id)}>
            {sheet}
          </Placed>
        </Unreachable>
      ))}
    </SheetHostContext>
  )
}

type PlacedProps = { control: SheetControl; onClosed(): void; children: ReactNode }

function Placed({ control, onClosed, children }: PlacedProps) {
  const isOpen = useStage(control) === 'open'
  useEffect(() => {
    if (!isOpen) onClosed()
  })
  return children
}

/** The notice that the connection is gone is a sheet too, and can't wait until then to be fetched. */
function useEarlyLoading() {
  useEffect(() => {
    const timer = setTimeout(() => loadSheets().catch(() => undefined), QUIET_AFTER_MS)
    return () => clearTimeout(timer)
  }, [])
}

const styles = StyleSheet.create({ app: { flex: 1 } })
