import { MAP_COLORS } from './customMapStyles'

/** The little that the library needs for tiles and one marker. An imported style sheet would hold up the app's start. */
export const TILE_MAP_CSS = `
.leaflet-container {
  overflow: hidden;
  isolation: isolate;
  background: ${MAP_COLORS.land};
  cursor: grab;
  touch-action: none;
  user-select: none;
  -webkit-user-select: none;
  -webkit-tap-highlight-color: transparent;
  outline-offset: -2px;
}
.leaflet-dragging .leaflet-container { cursor: grabbing }
.leaflet-map-pane, .leaflet-map-pane * { position: absolute; top: 0; left: 0; pointer-events: none }
.leaflet-map-pane { will-change: transform }
.leaflet-tile-pane { z-index: 1 }
.leaflet-marker-pane { z-index: 2 }
.leaflet-tile:not(.leaflet-tile-loaded) { visibility: hidden }
.leaflet-zoom-animated { transform-origin: 0 0 }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 250ms ease-out }
.user-dot {
  box-sizing: border-box;
  border: 3px solid #ffffff;
  border-radius: 50%;
  background: #2f7de1;
  box-shadow: 0 1px 3px #00000055, 0 0 0 11px #2f7de126;
}`
