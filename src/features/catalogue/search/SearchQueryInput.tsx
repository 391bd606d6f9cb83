/*
 * Draws the search field and turns keystrokes into queries. The text changes at once, while the
 * query follows when the typing has paused; it then goes to the query hook and, through a
 * callback, to the screen above. Clearing the field takes the same path, so the empty query also
 * arrives after the pause.
 */
import { useEffect, useRef, useState, type RefObject } from 'react'
import { StyleSheet, View, type TextInput } from 'react-native'
import type { ProductType } from '@/core/catalogue/catalogueProduct'
import { useQueryHandling } from '@/features/catalogue/search/useQueryHandling'
import { system } from '@/platform/device/system'
import { BasePressable } from '@/ui/basics/BasePressable'
import { AppInput } from '@/ui/inputs/AppInput'
import { Colors } from '@/ui/kit/colors'
import { Cross, Magnifier } from '@/ui/pictures/signs'
import { H } from '@/ui/scale'
import { useSettledValue } from '@/ui/useSettledValue'

type SearchQueryInputProps = {
  activeTab: ProductType
  autoFocus: boolean
  /** Called together with the store's change, so that no list shows the last query's results under a new query. */
  onQuery: (query: string) => void
}

const TYPING_PAUSE_MS = 200

/** Keeps the text itself, so that a keystroke redraws only the field. */
export function SearchQueryInput({ activeTab, autoFocus, onQuery }: SearchQueryInputProps) {
  const field = useRef<TextInput>(null)
  const [text, setText] = useState('')
  const [isFocused, setFocused] = useState(false)
  // If 'vit' becomes 'vit ' after 150 ms, the wait starts anew and only 'vit ' becomes the query.
  const query = useSettledValue(text, TYPING_PAUSE_MS)
  useQueryHandling(query, activeTab)
  // React runs effects in the order they are declared, so any in the hook above run first; keep
  // this order. It also runs on mount with the empty query, which lets the screen show its tabs.
  // The callback must stay the same between renders, or it is called again each time.
  useEffect(() => onQuery(query), [onQuery, query])
  useAutoFocus(field, autoFocus)

  return (
    <View style={[styles.box, isFocused && styles.focused]}>
      <AppInput
        ref={field}
        value={text}
        onChangeText={setText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        placeholder="Search tests, health checkups..."
        accessibilityLabel="Search tests and checkups"
        autoCapitalize="none"
        autoCorrect={false}
        enterKeyHint="search"
        noShadow
        style={[styles.field, text !== '' && styles.filled]}
      />
      <View style={styles.magnifier}>
        <Magnifier size={20} color={isFocused ? Colors.orange100 : Colors.slate} />
      </View>
      {text !== '' && (
        <BasePressable
          accessibilityLabel="Clear search"
          onPress={() => setText('')}
          customStyle={styles.clear}
        >
          <Cross size={20} color={Colors.slate} />
        </BasePressable>
      )}
    </View>
  )
}

function useAutoFocus(field: RefObject<TextInput | null>, autoFocus: boolean) {
  useEffect(() => {
    if (!autoFocus) return
    // If the keyboard rises while the screen slides in, an iPhone moves it sideways with the screen.
    const waitMs = system.os === 'ios' ? 500 : 0
    // Set only once the frame has come. Leaving earlier cancels the frame, leaving later clears
    // the timer, and clearing an undefined timer does nothing.
    let timer: ReturnType<typeof setTimeout> | undefined
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(() => field.current?.focus(), waitMs)
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [field, autoFocus])
}

/**
 * Serves as the clear button's width and as the field's padding, so that text doesn't run under an
 * icon. On the right the room is kept only while there is text to clear.
 */
const ICON_ROOM = 44

// The icons lie over the field, so that a press on the magnifier begins typing too.
const styles = StyleSheet.create({
  box: { marginHorizontal: H(16), borderWidth: 1, borderColor: Colors.grey20, borderRadius: 12 },
  focused: { borderColor: Colors.orange100 },
  field: {
    width: '100%',
    height: 46,
    paddingLeft: ICON_ROOM,
    paddingRight: 8,
    paddingVertical: 0,
    borderWidth: 0,
    borderRadius: 12,
    fontSize: H(14),
  },
  filled: { paddingRight: ICON_ROOM },
  magnifier: {
    position: 'absolute',
    left: 14,
    height: '100%',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  clear: {
    position: 'absolute',
    right: 0,
    width: ICON_ROOM,
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
  },
})
