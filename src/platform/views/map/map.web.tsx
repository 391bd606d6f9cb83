import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import { View } from 'react-native'
import { givenSettings } from '@/platform/start/givenSettings'
import type { MapViewProps, Region } from './map.types'
import { NoMap } from './NoMap'
import type { openTileMap } from './tileMap.web'
import { TILE_MAP_CSS } from './tileMapCss.web'

export function MapView(props: MapViewProps) {
  const host = givenSettings.MAP_TILES_HOST
  return host && typeof host === 'string' ? <TileMap {...props} host={host} /> : <NoMap {...props} />
}

function TileMap({ ref, style, host, initialRegion, ...listeners }: MapViewProps & { host: string }) {
  const element = useRef<HTMLDivElement>(null)
  const map = useRef<ReturnType<typeof openTileMap>>(undefined)
  const wanted = useRef(initialRegion)
  const [isMissing, setMissing] = useState(false)

  useImperativeHandle(ref, () => ({
    animateToRegion(region: Region) {
      wanted.current = region
      map.current?.animateToRegion(region)
    },
  }))

  const latestListeners = useEffectEvent(() => listeners)
  useEffect(() => {
    let isShown = true
    // The library is large, and comes with the first map.
    import('./tileMap.web').then(
      library => {
        if (!isShown || !element.current) return
        map.current = library.openTileMap(element.current, host, wanted.current, () => latestListeners())
      },
      () => isShown && setMissing(true),
    )
    return () => {
      isShown = false
      map.current?.close()
      map.current = undefined
    }
  }, [host])

  if (isMissing) return <NoMap initialRegion={initialRegion} style={style} />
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
