/*
 * Frames one photo of the carousel and lays a cross over its corner. The card holds no list and no
 * place in it: it only reports the press, and the caller knows which photo is meant.
 */
import type { ReactNode } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { UploadColors } from '@/features/health-uploads/colors'
import { BasePressable } from '@/ui/basics/BasePressable'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { Cross } from '@/ui/pictures/signs'

type PhotoCardProps = {
  /** If false, the card leaves room for the edge of the next one. */
  isAlone: boolean
  onRemove: () => void
  children: ReactNode
}

export function PhotoCard({ isAlone, onRemove, children }: PhotoCardProps) {
  const { width } = useWindowDimensions()
  // In a window 390 wide, a lone card takes 350 and has 20 on both sides. Otherwise it takes 330
  // and ends at 350, which leaves 40 free.
  return (
    <View style={[styles.card, { width: width - (isAlone ? 40 : 60) }]}>
      {children}
      <BasePressable
        accessibilityLabel="Remove photo"
        hitSlop={10}
        onPress={onRemove}
        customStyle={styles.remove}
      >
        <Cross size={16} color={Colors.white} />
      </BasePressable>
    </View>
  )
}

/**
 * The cross is 24 wide, and its `hitSlop` of 10 on each side makes 44 to touch.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    marginLeft: 20,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: Colors.grey10,
    backgroundColor: UploadColors.paper,
    overflow: 'hidden',
  },
  remove: {
    position: 'absolute',
    top: 10,
    right: 10,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: withOpacity(Colors.black, 0.4),
  },
})
