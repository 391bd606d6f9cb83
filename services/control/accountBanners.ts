import { KNOWN_NUMBERS, knownCustomers } from '../data/knownCustomers'
import { CONTROL_PATH, pathOf } from '../hosts'
import { type Motif, place } from '../pictures/motifs'
import { draw } from '../pictures/poster'
import { Refusal, Reply, type Route } from '../server/exchange'
import { homeOf } from './homeOf'

const returning = knownCustomers().find(({ mobileNumber }) => mobileNumber === KNOWN_NUMBERS.returning)
const child = returning?.members.find(({ relationship }) => relationship === 'child')

type Banner = { title: string; route: string; params?: object; motif: Motif }

/** The account's screens to which nothing else leads. The member is one of Meera's. */
const BANNERS: Record<string, Banner> = {
  details: { title: 'My details', route: 'GeneralProfileView', motif: 'woman' },
  edit: { title: 'Change my details', route: 'GeneralProfileEdit', motif: 'report' },
  member: { title: 'Add a member', route: 'FamilyMemberEdit', motif: 'family' },
  child: {
    title: `Change ${child?.name}`,
    route: 'FamilyMemberEdit',
    params: { relative: JSON.stringify(child) },
    motif: 'baby',
  },
  addresses: { title: 'My addresses', route: 'Addresses', motif: 'shield' },
  deletion: { title: 'Delete my account', route: 'DeleteAccount', motif: 'clock' },
}

export const homeWithAccount = (origin: string) =>
  homeOf(
    origin + pathOf('MEDIA_HOST'),
    Object.entries(BANNERS).map(([name, { title, route, params }]) => ({
      key: 'BrandPrimaryS',
      data: {
        title,
        assetUrl: `${origin}${CONTROL_PATH}/account/${name}.svg`,
        navigation: { route, params },
      },
    })),
  )

export const accountBannerRoute: Route = {
  host: 'CONTROL',
  method: 'GET',
  path: '/account/:.svg',
  respond(_request, name = '') {
    const banner = BANNERS[name]
    if (!banner) throw new Refusal(404, { detail: 'There is no such banner.' })
    const words = { title: [banner.title], room: 200 }
    const body = draw({ size: [300, 105], ground: 'mint', words, scene: [place(banner.motif, 212, 18, 70)] })
    return new Reply({ status: 200, type: 'image/svg+xml', body })
  },
}
