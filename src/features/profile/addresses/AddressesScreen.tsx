import { useNavigation, type NavigationProp } from '@react-navigation/native'
import { LinearGradient } from 'expo-linear-gradient'
import { FlatList, StyleSheet, View } from 'react-native'
import { RouteNames } from '@/core/navigation/routeNames'
import type { RouteParams } from '@/core/navigation/routes'
import { AddressItem } from '@/features/profile/addresses/AddressItem'
import { NoAdressesView } from '@/features/profile/addresses/NoAdressesView'
import { useSavedAddresses } from '@/features/profile/addresses/useSavedAddresses'
import { NoAddressPicture } from '@/features/profile/pictures/NoAddressPicture'
import { system } from '@/platform/device/system'
import { listScroller } from '@/platform/views/lists/listScroller'
import { Loader } from '@/ui/basics/Loader'
import { SubmitButton } from '@/ui/buttons/SubmitButton'
import { NotLoaded } from '@/ui/failures/NotLoaded'
import { Header } from '@/ui/forms/Header'
import { Colors, withOpacity } from '@/ui/kit/colors'
import { SafeArea } from '@/ui/SafeArea'
import { Heading } from '@/ui/text/Heading'

export const AddressesScreen = () => (
  <SafeArea style={styles.screen}>
    <Header />
    <Heading style={styles.heading}>Addresses</Heading>
    <Addresses />
  </SafeArea>
)

function Addresses() {
  const navigation = useNavigation<NavigationProp<RouteParams>>()
  const { addresses, missing } = useSavedAddresses()
  return (
    <View style={styles.area}>
      {missing && !missing.onRetry && <Loader style={styles.loader} />}
      <FlatList
        {...listScroller}
        data={addresses}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <AddressItem address={item} />}
        ListEmptyComponent={
          missing?.onRetry ? (
            <NotLoaded what="addresses" {...missing} />
          ) : (
            <NoAdressesView noAddressIssulstration={<NoAddressPicture />} />
          )
        }
        windowSize={9}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.rows, !addresses?.length && !missing?.onRetry && styles.noRows]}
      />
      <LinearGradient
        colors={[withOpacity(Colors.snow, 0), Colors.snow]}
        locations={[0, 0.2]}
        style={styles.ground}
      />
      <View style={styles.add}>
        <SubmitButton
          buttonText="Add new address"
          textStyle={styles.addText}
          onSubmit={() => navigation.navigate(RouteNames.ADDRESS_MAP, { fromScreen: RouteNames.ADDRESSES })}
        />
      </View>
    </View>
  )
}

/** The screen is too short for the picture, its texts and a raised button. */
const isShort = system.windowSize().height < 700 * system.fontScale

/** The button floats over the list. */
const BUTTON = { height: 70, bottom: isShort ? 24 : 100 }

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.snow },
  heading: { paddingHorizontal: 20, paddingBottom: 12, fontSize: 18 },
  area: { flex: 1 },
  loader: { height: 'auto' },
  rows: { paddingTop: 4, paddingHorizontal: 20, paddingBottom: BUTTON.bottom + BUTTON.height + 8 },
  noRows: { flex: 1, paddingBottom: BUTTON.bottom + BUTTON.height + 20 },
  // Rows can scroll clear of the button.
  ground: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    height: BUTTON.bottom + BUTTON.height + 20,
    pointerEvents: 'none',
  },
  add: {
    position: 'absolute',
    bottom: BUTTON.bottom,
    alignSelf: 'center',
    width: 310,
    maxWidth: '90%',
    height: BUTTON.height,
  },
  addText: { fontSize: 16 },
})
