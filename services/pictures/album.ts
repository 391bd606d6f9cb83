/*
 * Maps the media host's paths to pictures and turns them into text on demand. Scenes, icons and
 * the banners of tags are gathered in one map when the module loads, but nothing is drawn then.
 * findPicture draws a picture at its first request and returns the stored result from then on.
 */
import { TAGS } from '../catalogue/tags'
import { type Motif, place } from './motifs'
import { draw, type Picture } from './poster'
import { BRAND } from './scenes/brand'
import { CAMPAIGNS } from './scenes/campaigns'
import { HEALTH_PROFILE } from './scenes/healthProfile'
import { HEROES } from './scenes/heroes'
import { MARKETING } from './scenes/marketing'
import { PORTRAITS } from './scenes/portraits'
import { PRODUCT_PAGES } from './scenes/productPages'
import { LIST_HEADER, tagHeader } from './scenes/tags'
import { TESTIMONIALS } from './scenes/testimonials'

const ICONS: Record<string, Motif> = {
  '/icons/nabl.svg': 'certificate',
  '/icons/timings.svg': 'clock',
  '/icons/reports.svg': 'report',
  '/labs/training-icon.svg': 'nurse',
  '/labs/on-time-icon.svg': 'clock',
  '/labs/certified-icon.svg': 'certificate',
}

/**
 * The motif fills the whole square of 100 by 100.
 */
const icon = (motif: Motif): Picture => ({ size: [100, 100], scene: [place(motif, 0, 0, 100)] })

/**
 * Keys must be unique across all sources: where two share a path, the later one silently replaces
 * the earlier. Each tag adds an icon and a banner, both made from its one motif.
 */
const PICTURES = new Map<string, Picture>([
  ...Object.entries({
    ...HEROES,
    ...CAMPAIGNS,
    ...BRAND,
    ...MARKETING,
    ...PORTRAITS,
    ...TESTIMONIALS,
    ...PRODUCT_PAGES,
    ...HEALTH_PROFILE,
  }),
  ['/banners/filtered-list.svg', LIST_HEADER],
  ...Object.entries(ICONS).map(([path, motif]) => [path, icon(motif)] as const),
  ...TAGS.map(({ id, picture }) => [`/tags/${id}/icon.svg`, icon(picture)] as const),
  ...TAGS.map(({ id, picture }) => [`/tags/${id}/banner.svg`, tagHeader(id, picture)] as const),
])

/**
 * Finished drawings by path. Drawings are never renewed while the process runs.
 */
const drawn = new Map<string, string>()

/** A picture of the media host, lettered when it is first asked for. */
export function findPicture(path: string): string | undefined {
  const picture = PICTURES.get(path)
  // An unknown path stores nothing and ends as undefined, so the store can't outgrow the list of
  // pictures.
  if (picture && !drawn.has(path)) drawn.set(path, draw(picture))
  return drawn.get(path)
}
