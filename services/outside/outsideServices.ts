import { randomUUID } from 'node:crypto'
import { empty, type Route } from '../server/exchange'
import { oneOf, readBody, readFields, readQuery, text } from '../server/fields'
import { newAddressBook } from './addressBook'
import { ANALYTICS_SERVICES, type AnalyticsCall, newAnalyticsLog } from './analyticsLog'
import { EventStream } from './eventStream'
import { RealtimeValues } from './realtimeValues'
import { RemoteDocuments } from './remoteDocuments'
import { UpdatePackages } from './updatePackages'

/** Stands in for the services of other companies that the app uses. */
export function openOutsideServices() {
  const stream = new EventStream()
  return {
    stream,
    addressBook: newAddressBook(),
    analytics: newAnalyticsLog(),
    remoteConfig: new RemoteDocuments(),
    realtime: new RealtimeValues(stream),
    update: new UpdatePackages(),
  }
}

export type OutsideServices = ReturnType<typeof openOutsideServices>

const host = 'OUTSIDE_SERVICES_HOST'

export const outsideRoutes = ({
  stream,
  analytics,
  remoteConfig,
  realtime,
  update,
}: OutsideServices): Route[] => [
  { host, method: 'GET', path: '/remote-config/', respond: () => remoteConfig.all() },
  {
    host,
    method: 'GET',
    path: '/realtime/',
    respond: request => realtime.read(readQuery(request, { path: text }).path),
  },
  {
    host,
    method: 'POST',
    path: '/push/token/',
    respond: request => ({
      token: `push.${readBody(request, { device: text }).device}.${randomUUID().slice(0, 8)}`,
    }),
  },
  {
    host,
    method: 'GET',
    path: '/updates/',
    respond: request => update.forVersion(readQuery(request, { version: text }).version),
  },
  {
    host,
    method: 'POST',
    path: '/updates/installed/',
    respond(request) {
      update.installed(readBody(request, { id: text }).id)
      return empty
    },
  },
  {
    host,
    method: 'POST',
    path: '/analytics/:/',
    respond(request, name) {
      const { service } = readFields({ service: name }, { service: oneOf(...ANALYTICS_SERVICES) })
      readBody(request, { call: text })
      analytics[service].push(request.json as AnalyticsCall)
      return empty
    },
  },
]
