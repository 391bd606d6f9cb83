import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { UnderConstruction } from '@/ui/pictures/UnderConstruction'
import { Text } from '@/ui/text/Text'

/** Says honestly that a page is still to come. */
export const NotBuiltYet = ({ name, children }: { name: string; children?: ReactNode }) => (
  <View style={styles.page}>
    <UnderConstruction width={200} height={160} />
    <Text role="heading" style={styles.name}>
      {name}
    </Text>
    <Text style={styles.text}>This page is still being built.</Text>
    {children}
  </View>
)

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    backgroundColor: '#fff',
  },
  name: { fontFamily: 'Manrope-Bold', fontSize: 22, lineHeight: 30, textAlign: 'center' },
  text: { fontFamily: 'Manrope-Medium', fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#757575' },
})
