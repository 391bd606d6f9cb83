import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import type { AddOption, Tile } from '@/features/health-profile/add-record/addOptions'
import { Unfolding } from '@/platform/views/motion/unfolding'
import { BasePressable } from '@/ui/basics/BasePressable'
import { useFirstTapOnly } from '@/ui/buttons/useFirstTapOnly'
import { Colors } from '@/ui/kit/colors'
import { Fonts } from '@/ui/kit/fonts'
import { ChevronDown, ChevronRight, ChevronUp } from '@/ui/pictures/signs'
import { Text } from '@/ui/text/Text'

type AddOptionRowProps = {
  option: AddOption
  isOpen: boolean
  onPress: () => void
  onPressTile: (tile: Tile) => void
}

/** A kind of record that can be added. Some rows unfold tiles, from which the customer chooses the source. */
export function AddOptionRow({ option, isOpen, onPress, onPressTile }: AddOptionRowProps) {
  const { title, Icon } = option
  const firstTapOnly = useFirstTapOnly()
  const tiles = 'subOptions' in option ? option.subOptions : undefined
  // The tiles begin below the title, unless the last tile wouldn't fit on the screen then.
  const room = useWindowDimensions().width - SHEET_PADDINGS
  const paddingLeft = Math.max(0, Math.min(INDENT, room - TILES_WIDTH))
  const Arrow = !tiles ? ChevronRight : isOpen ? ChevronUp : ChevronDown
  return (
    <>
      <BasePressable
        aria-expanded={tiles && isOpen}
        onPress={() => firstTapOnly(onPress)}
        customStyle={styles.row}
      >
        <View style={styles.icon}>
          <Icon />
        </View>
        <Text style={styles.title}>{title}</Text>
        <Arrow size={20} color={Colors.grey80} />
      </BasePressable>
      {tiles && (
        <Unfolding isOpen={isOpen}>
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={[styles.tiles, { paddingLeft }]}
          >
            {tiles.map(tile => (
              <BasePressable key={tile.source} onPress={() => onPressTile(tile)} customStyle={styles.tile}>
                <tile.Icon size={26} color={Colors.astonGreen80} />
                <Text maxFontSizeMultiplier={1.2} style={styles.tileTitle}>
                  {tile.title}
                </Text>
              </BasePressable>
            ))}
          </ScrollView>
        </Unfolding>
      )}
    </>
  )
}

const SHEET_PADDINGS = 40
const INDENT = 56
const TILE = { width: 82, height: 88 }
const GAP = 8
/** The width of three tiles: photo, image and PDF. */
const TILES_WIDTH = 3 * TILE.width + 2 * GAP

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 10 },
  icon: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: Colors.grey05,
  },
  title: { flex: 1, fontFamily: Fonts.manropeSemiBold, fontSize: 14, lineHeight: 20 },
  tiles: { gap: GAP, paddingTop: 2, paddingBottom: 12 },
  tile: {
    ...TILE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderWidth: 1,
    borderColor: Colors.grey10,
    borderRadius: 12,
  },
  tileTitle: { fontFamily: Fonts.manropeSemiBold, fontSize: 11, lineHeight: 16, textAlign: 'center' },
})
