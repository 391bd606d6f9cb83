import { StyleSheet, View } from 'react-native'
import { Loader } from '@/ui/basics/Loader'
import { Colors } from '@/ui/kit/colors'

/** Covers a web page until it has loaded. */
export const PageLoader = () => (
  <View style={styles.cover}>
    <Loader />
  </View>
)

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.white },
})
