import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react'
import { View } from 'react-native'
import { givenSettings } from '@/platform/start/givenSettings'
import type { MapViewProps, Region } from './map.types'
import { NoMap } from './NoMap'
import { openTileMap } from './tileMap.web'
import { TILE_MAP_CSS } from './tileMapCss.web'

export function MapView(props: MapViewProps) {
  const host = givenSettings.MAP_TILES_HOST
  return host && typeof host === 'string' ? <TileMap {...props} host={host} /> : <NoMap {...props} />
}

function TileMap({ ref, style, host, initialRegion, ...listeners }: MapViewProps & { host: string }) {
  const element = useRef<HTMLDivElement>(null)
  const map = useRef<ReturnType<typeof openTileMap>>(undefined)
  const wanted = useRef(initialRegion)

  useImperativeHandle(ref, () => ({
    animateToRegion(region: Region) {
      wanted.current = region
      map.current?.animateToRegion(region)
    },
  }))

  const latestListeners = useEffectEvent(() => listeners)
  useEffect(() => {
    if (!element.current) return
    const opened = openTileMap(element.current, host, wanted.current, () => latestListeners())
    map.current = opened
    return () => {
      map.current = undefined
      opened.close()
    }
  }, [host])

  return (
    <View style={style}>
      <style>{TILE_MAP_CSS}</style>
      <div
        ref={element}
        role="application"
        aria-label="Map"
        aria-description="The arrow keys move the map under the pin; plus and minus zoom."
        style={{ position: 'absolute', inset: 0 }}
      />
    </View>
  )
}
