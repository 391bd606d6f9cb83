/** The tiles of the browser's map use these colours, too. */
export const MAP_COLORS = {
  district: '#d6e2e6',
  border: '#cfd4d5',
  areaName: '#7492a8',
  land: '#dde2e3',
  placeName: '#588ca4',
  park: '#a9de83',
  sportsGround: '#c6e8b3',
  greenBorder: '#bae6a1',
  roadName: '#41626b',
  highway: '#c1d1d6',
  highwayBorder: '#a6b5bb',
  expressway: '#9fb6bd',
  road: '#ffffff',
  transitLine: '#b4cbd4',
  stationName: '#008cb5',
  water: '#a6cbe3',
}

const rule = (featureType: string, elementType: string, ...stylers: object[]) => ({
  featureType,
  elementType,
  stylers,
})
const paint = (featureType: string, elementType: string, color: keyof typeof MAP_COLORS) =>
  rule(featureType, elementType, { color: MAP_COLORS[color] })

/** A quiet map, on which the pin stands out. In the map provider's styling format. */
export const customMapStyles = [
  paint('administrative', 'geometry.fill', 'district'),
  paint('administrative', 'geometry.stroke', 'border'),
  paint('administrative', 'labels.text.fill', 'areaName'),
  rule('administrative.neighborhood', 'labels.text.fill', { lightness: 25 }),

  paint('landscape.man_made', 'geometry.fill', 'land'),
  paint('landscape.man_made', 'geometry.stroke', 'border'),
  paint('landscape.natural', 'geometry.fill', 'land'),
  paint('landscape.natural', 'labels.text.fill', 'areaName'),
  rule('landscape.natural.terrain', 'all', { visibility: 'off' }),

  paint('poi', 'geometry.fill', 'land'),
  paint('poi', 'labels.text.fill', 'placeName'),
  rule('poi', 'labels.icon', { saturation: -100 }),
  paint('poi.park', 'geometry.fill', 'park'),
  paint('poi.park', 'geometry.stroke', 'greenBorder'),
  paint('poi.sports_complex', 'geometry.fill', 'sportsGround'),
  paint('poi.sports_complex', 'geometry.stroke', 'greenBorder'),

  paint('road', 'labels.text.fill', 'roadName'),
  rule('road', 'labels.icon', { saturation: -45 }, { lightness: 10 }, { visibility: 'on' }),
  paint('road.highway', 'geometry.fill', 'highway'),
  paint('road.highway', 'geometry.stroke', 'highwayBorder'),
  rule('road.highway', 'labels.icon', { visibility: 'on' }),
  paint('road.highway.controlled_access', 'geometry.fill', 'expressway'),
  paint('road.arterial', 'geometry.fill', 'road'),
  paint('road.local', 'geometry.fill', 'road'),

  rule('transit', 'labels.icon', { saturation: -70 }),
  paint('transit.line', 'geometry.fill', 'transitLine'),
  paint('transit.line', 'labels.text.fill', 'placeName'),
  rule('transit.station', 'all', { visibility: 'off' }),
  rule('transit.station', 'labels.text.fill', { visibility: 'on' }, { color: MAP_COLORS.stationName }),
  rule('transit.station.airport', 'geometry.fill', { saturation: -100 }, { lightness: -5 }),

  paint('water', 'geometry.fill', 'water'),
]
