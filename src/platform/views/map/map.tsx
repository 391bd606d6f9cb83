import { useImperativeHandle, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import NativeMap, { PROVIDER_GOOGLE } from 'react-native-maps'
import { system } from '@/platform/device/system'
import { givenSettings } from '@/platform/start/givenSettings'
import { customMapStyles, MAP_COLORS } from './customMapStyles'
import type { MapViewProps, Region } from './map.types'
import { NoMap } from './NoMap'

/** Without its key, the provider's map ends the app on Android. An iPhone's build leaves the map out. */
export function MapView(props: MapViewProps) {
  const key = system.os === 'ios' ? givenSettings.MAP_KEY_IOS : givenSettings.MAP_KEY_ANDROID
  return key ? <ProvidedMap {...props} /> : <NoMap {...props} />
}

function ProvidedMap(props: MapViewProps) {
  const { ref, style, initialRegion, onGestureStart, onRegionChangeComplete, onTouchStart, onTouchEnd } =
    props
  const map = useRef<NativeMap>(null)
  const isReady = useRef(false)
  const waiting = useRef<Region>(undefined)
  const isTouched = useRef(false)
  const isGesturing = useRef(false)

  function animateToRegion({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) {
    const region = { latitude, longitude, latitudeDelta, longitudeDelta }
    // Android forgets a move that comes before its map is there.
    if (!isReady.current) waiting.current = region
    else if (!(isTouched.current && isGesturing.current)) {
      isGesturing.current = false
      map.current?.animateToRegion(region)
    }
  }
  useImperativeHandle(ref, () => ({ animateToRegion }))

  function endTouch() {
    isTouched.current = false
    onTouchEnd?.()
  }

  return (
    <View
      style={style}
      onTouchStart={() => {
        isTouched.current = true
        onTouchStart?.()
      }}
      onTouchEnd={endTouch}
      onTouchCancel={endTouch}
    >
      <NativeMap
        ref={map}
        style={StyleSheet.absoluteFill}
        provider={PROVIDER_GOOGLE}
        customMapStyle={customMapStyles}
        userInterfaceStyle="light"
        initialRegion={initialRegion}
        maxZoomLevel={system.os === 'ios' ? 20 : 22}
        showsUserLocation
        showsMyLocationButton={false}
        toolbarEnabled={false}
        zoomEnabled
        scrollEnabled
        scrollDuringRotateOrZoomEnabled={false}
        // The region of a tilted map has its centre beyond the pin.
        pitchEnabled={false}
        cacheEnabled={system.os === 'ios'}
        loadingEnabled
        loadingBackgroundColor={MAP_COLORS.land}
        onMapReady={() => {
          // Android reports this again whenever a covered screen comes back.
          if (isReady.current) return
          isReady.current = true
          if (waiting.current) animateToRegion(waiting.current)
        }}
        onRegionChangeStart={(_region, { isGesture }) => {
          if (!isGesture || isGesturing.current) return
          isGesturing.current = true
          onGestureStart?.()
        }}
        onRegionChangeComplete={(region, details) => {
          // The phones report only the last move. After a glide this may be the compass turning back.
          const isGesture = details.isGesture || isGesturing.current
          isGesturing.current = false
          onRegionChangeComplete?.(region, { isGesture })
        }}
      />
    </View>
  )
}
