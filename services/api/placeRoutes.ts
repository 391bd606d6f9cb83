/*
 * Lists the cities and tells which hub serves a position. `hubAt` turns a position without a hub
 * into a 400, so callers can rely on getting one.
 */
import { findHub, type Position } from '../data/cities'
import { Refusal, type Route } from '../server/exchange'
import { number, readQuery } from '../server/fields'
import type { CompanyState } from '../state'

export const POSITION = { latitude: number, longitude: number }

export function hubAt(place: Position) {
  const hub = findHub(place)
  if (!hub) throw new Refusal(400, { error: 'We do not collect samples at this location yet.' })
  return hub
}

export const placeRoutes = ({ cities }: CompanyState): Route[] => [
  { host: 'SCHEDULER', method: 'GET', path: '/hub/cities/', respond: () => ({ cities }) },
  {
    host: 'API_HOST',
    method: 'GET',
    path: '/order/location/serviceable/',
    respond(request) {
      const { id, name, city_code } = hubAt(readQuery(request, POSITION))
      // The hub's own name stands in when no listed city has its code.
      return { id, name, city_code, city: cities.find(city => city.city_code === city_code)?.name ?? name }
    },
  },
]
