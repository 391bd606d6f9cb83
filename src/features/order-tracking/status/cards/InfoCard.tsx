/*
 * Frames a ready-made picture element in a white, shadowed box.
 */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { Colors, withOpacity } from '@/ui/kit/colors'

/** A tip about the current step. */
export const InfoCard = ({ infoImage }: { infoImage: ReactElement }) => (
  <View style={styles.card}>{infoImage}</View>
)

/**
 * The hidden overflow cuts the picture's corners to the card's radius; the minimum height lets a
 * taller picture stretch the card.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 68,
    maxWidth: 299,
    marginTop: 12,
    borderRadius: 12,
    backgroundColor: Colors.white,
    boxShadow: `0px 2px 8px ${withOpacity(Colors.black, 0.06)}`,
    overflow: 'hidden',
  },
})
