import known from '../settings.json'

/** The settings whose addresses the company answers itself. */
export const SERVICE_HOSTS = [
  'API_HOST',
  'API_HOST_V2',
  'API_HOST_V4',
  'AUTH_HOST',
  'SCHEDULER',
  'DRAVIK_HOST',
  'GEO_MARK_HOST',
  'MAPS_HOST',
  'MAP_TILES_HOST',
  'CMS_API_HOST',
  'MEDIA_HOST',
  'OUTSIDE_SERVICES_HOST',
] as const

type ServiceHost = (typeof SERVICE_HOSTS)[number]

/** Web pages have a port of their own. The app doesn't know the control page. */
export type HostKey = ServiceHost | 'WEB' | 'CONTROL'

type SettingKey = keyof typeof known.needed | keyof typeof known.optional
type CompanySettings = Record<SettingKey, string>

const defaults: CompanySettings = { ...known.needed, ...known.optional }
const servicesOrigin = new URL(defaults.API_HOST).origin
const pagesOrigin = new URL(defaults.WEB).origin

export const FIXED_PORTS = {
  services: Number(new URL(servicesOrigin).port),
  pages: Number(new URL(pagesOrigin).port),
}

/** Where a service stands on the services' port. */
export const pathOf = (host: ServiceHost) => new URL(defaults[host]).pathname

export const CONTROL_PATH = '/company'
const PREFIXES: { host: HostKey; prefix: string }[] = [
  { host: 'CONTROL', prefix: CONTROL_PATH },
  ...SERVICE_HOSTS.map(host => ({ host, prefix: pathOf(host) })),
]

/** The service to which a path of the services' port belongs, and the path as that service sees it. */
export function findService(pathname: string): { host: HostKey; path: string } | undefined {
  const found = PREFIXES.find(({ prefix }) => pathname === prefix || pathname.startsWith(`${prefix}/`))
  return found && { host: found.host, path: pathname.slice(found.prefix.length) || '/' }
}

/** The app's settings, with the addresses of one running company in place of the fixed ones. */
export function settingsFor(origins: { services: string; pages: string }): CompanySettings {
  // Replaces only one of the two: a new port may begin like the other fixed one.
  const move = (value: string) =>
    value.startsWith(pagesOrigin)
      ? value.replace(pagesOrigin, origins.pages)
      : value.replace(servicesOrigin, origins.services)
  const moved = Object.entries(defaults).map(([key, value]) => [key, move(value)])
  return Object.fromEntries(moved) as CompanySettings
}

/**
 * The same address on another host name, as if it were another company's. Another port isn't enough, as cookies ignore
 * ports.
 */
export function onForeignHost({ siteOrigin }: { siteOrigin: string }, path: string): string {
  const address = new URL(path, siteOrigin)
  address.hostname = 'localhost'
  return address.href
}
