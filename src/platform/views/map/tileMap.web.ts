import { divIcon, latLng, map as createMap, marker, tileLayer, type Map as LeafletMap } from 'leaflet'
import { followFixes } from '@/platform/device/geolocation.web'
import type { MapViewProps, Region } from './map.types'
import { watchMoves } from './watchMoves.web'

const ZOOMS = { minZoom: 4, maxZoom: 21 }
const FLIGHT_SECONDS = 0.5
/** A longer flight would fetch tiles all the way, though nobody looks at them. */
const LONGEST_FLIGHT_PX = 1500

/** Draws a map of tiles into the element, until it is closed. */
export function openTileMap(
  element: HTMLElement,
  host: string,
  firstRegion: Region,
  listeners: () => Omit<MapViewProps, 'initialRegion'>,
) {
  const map = createMap(element, {
    ...ZOOMS,
    zoomControl: false,
    attributionControl: false,
    scrollWheelZoom: 'center',
    touchZoom: 'center',
    doubleClickZoom: 'center',
    boxZoom: false,
    bounceAtZoomLimits: false,
    wheelPxPerZoomLevel: 120,
    inertiaMaxSpeed: 1500,
    worldCopyJump: true,
    trackResize: false,
  })
  map.setView(centreOf(firstRegion), 17).setZoom(zoomFor(map, firstRegion), { animate: false })
  tileLayer(`${host}/{z}/{x}/{y}.svg`, { ...ZOOMS, updateWhenIdle: false }).addTo(map)

  const moves = watchMoves(map, {
    onTouchStart: () => listeners().onTouchStart?.(),
    onTouchEnd: () => listeners().onTouchEnd?.(),
    onGestureStart: () => listeners().onGestureStart?.(),
    onRest: isGesture => listeners().onRegionChangeComplete?.(regionOf(map), { isGesture }),
  })

  const icon = divIcon({ className: 'user-dot', iconSize: [18, 18] })
  const dot = marker([0, 0], { icon, interactive: false, keyboard: false })
  const stopFollowing = followFixes(position => dot.setLatLng(centreOf(position)).addTo(map))

  // A covered screen has no size, and the map keeps the one it had.
  const sizes = new ResizeObserver(() => {
    if (element.clientWidth > 0) moves.resize()
  })
  sizes.observe(element)

  return {
    animateToRegion(region: Region) {
      moves.moveItself(() => {
        const [centre, zoom] = [centreOf(region), zoomFor(map, region)]
        const wayPx = map.project(centre, zoom).distanceTo(map.project(map.getCenter(), zoom))
        const zoomSteps = Math.abs(zoom - map.getZoom())
        if (wayPx > LONGEST_FLIGHT_PX || zoomSteps > 3) map.setView(centre, zoom, { animate: false })
        else if (zoomSteps > 0) map.flyTo(centre, zoom, { duration: FLIGHT_SECONDS })
        else map.setView(centre, zoom, { animate: true, duration: FLIGHT_SECONDS })
      })
    },
    close() {
      sizes.disconnect()
      stopFollowing()
      moves.stop()
      map.remove()
      // The library ends a zoom with a timer, and doesn't stop it. The timer would look for the closed map.
      Reflect.set(map, '_animatingZoom', false)
    },
  }
}

const centreOf = ({ latitude, longitude }: Pick<Region, 'latitude' | 'longitude'>) =>
  latLng(latitude, longitude)

function regionOf(map: LeafletMap): Region {
  const { lat, lng } = map.getCenter().wrap()
  const bounds = map.getBounds()
  return {
    latitude: lat,
    longitude: lng,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  }
}

/** The closest whole zoom that shows nearly the whole region. Tiles are sharp only at whole zooms. */
function zoomFor(map: LeafletMap, { latitude, latitudeDelta, longitudeDelta }: Region): number {
  const { x: width, y: height } = map.getSize()
  const degreesPerPx = Math.max(
    longitudeDelta / width,
    latitudeDelta / Math.cos((latitude * Math.PI) / 180) / height,
  )
  const zoom = Math.floor(Math.log2(360 / 256 / degreesPerPx) + 0.25)
  return Math.min(Math.max(zoom, ZOOMS.minZoom), ZOOMS.maxZoom)
}
