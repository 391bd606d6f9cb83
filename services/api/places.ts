/*
 * Lists the cities and answers whether samples are collected at a position, naming the hub and its
 * city or refusing with a 400.
 */
import { findHub } from '../data/cities'
import { Refusal, type Route } from '../server/exchange'
import { number, readQuery } from '../server/fields'
import type { CompanyState } from '../state'

export const POSITION = { latitude: number, longitude: number }

export const placeRoutes = ({ cities }: CompanyState): Route[] => [
  { host: 'SCHEDULER', method: 'GET', path: '/hub/cities/', respond: () => ({ cities }) },
  {
    host: 'API_HOST',
    method: 'GET',
    path: '/order/location/serviceable/',
    respond(request) {
      const hub = findHub(readQuery(request, POSITION))
      if (!hub) throw new Refusal(400, { error: 'We do not collect samples at this location yet.' })
      const { id, name, city_code } = hub
      // A hub whose `city_code` is not among the cities gives its own name as the city.
      return { id, name, city_code, city: cities.find(city => city.city_code === city_code)?.name ?? name }
    },
  },
]
