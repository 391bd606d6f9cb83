import { StyleSheet, View } from 'react-native'

/** Stands in for a screen of the main flows in the rare case that it is opened before its code was loaded ahead. */
export const BlankScreen = () => <View style={styles.screen} />

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#fff' } })
