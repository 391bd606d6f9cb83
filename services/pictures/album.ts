import { TAGS } from '../data/tags'
import type { Motif } from './motifs'
import { draw, drawIcon, drawQuote, type Picture } from './scenes'

const SLIDE: Picture['size'] = [304, 200]
const TALL: Picture['size'] = [304, 395]
const CARD: Picture['size'] = [328, 180]
const STRIP: Picture['size'] = [304, 106]

const ICONS: Record<string, Motif> = {
  '/icons/nabl.svg': 'certificate',
  '/icons/timings.svg': 'clock',
  '/icons/reports.svg': 'report',
  '/labs/training-icon.svg': 'nurse',
  '/labs/on-time-icon.svg': 'clock',
  '/labs/certified-icon.svg': 'certificate',
}

const PICTURES: Record<string, Picture> = {
  '/heroes/returning-customers.svg': { size: [360, 190], motifs: ['nurse', 'house', 'heart'] },
  '/heroes/new-customers.svg': { size: [360, 190], motifs: ['family', 'kit', 'report'] },
  '/heroes/new-customers-tests.svg': { size: [360, 190], motifs: ['microscope', 'testTube', 'drop'] },
  '/heroes/app.svg': {
    size: [360, 203],
    ground: 'deep',
    title: ['Lab tests', 'at your door'],
    note: 'Reports in 6 hours',
    motifs: ['nurse', 'house', 'clock'],
  },

  '/banners/fever.svg': {
    size: SLIDE,
    ground: 'sun',
    title: ['Fever?', 'Know which one'],
    note: 'Dengue, malaria and typhoid from one sample',
    pill: 'Book a checkup',
    motifs: ['fever', 'mosquito'],
  },
  '/banners/family-health-pass.svg': {
    size: SLIDE,
    ground: 'mint',
    title: ['Family', 'Health Pass'],
    note: 'One pass, everyone looked after',
    pill: 'See what is inside',
    motifs: ['family', 'shield'],
  },
  '/banners/senior-care.svg': {
    size: SLIDE,
    ground: 'warm',
    title: ['Gentle care', 'for your parents'],
    note: 'At home, without waiting',
    pill: 'Learn more',
    motifs: ['elder', 'heart'],
  },
  '/banners/ecg.svg': {
    size: SLIDE,
    ground: 'deep',
    title: ['ECG at home'],
    note: 'Ten minutes, read by a cardiologist',
    pill: 'Book now',
    motifs: ['ecg', 'heart'],
  },
  '/banners/personalised-checkup.svg': {
    size: SLIDE,
    ground: 'mint',
    title: ['A checkup', 'made for you'],
    note: 'Five questions, then only the tests that matter',
    pill: 'Start',
    motifs: ['report', 'woman'],
  },
  '/banners/personalised-checkup-tall.svg': {
    size: TALL,
    ground: 'mint',
    title: ['A checkup', 'made for you'],
    note: 'Five questions about your life, then only the tests that matter',
    pill: 'Start',
    motifs: ['report', 'woman', 'heart'],
  },
  '/banners/filtered-list.svg': {
    size: [328, 140],
    ground: 'warm',
    title: ['Tests at home'],
    note: 'Our people come to you',
    motifs: ['kit', 'testTube'],
  },
  '/banners/checkup-1002.svg': {
    size: SLIDE,
    ground: 'warm',
    title: ['Vital Health', 'Checkup'],
    motifs: ['heart', 'vitamin'],
  },
  '/banners/checkup-1005.svg': {
    size: SLIDE,
    ground: 'sun',
    title: ['Heart Health', 'Checkup'],
    motifs: ['heart', 'ecg'],
  },
  '/banners/checkup-1008.svg': {
    size: SLIDE,
    ground: 'mint',
    title: ['Diabetes', 'Checkup'],
    motifs: ['sugar', 'drop'],
  },
  '/banners/checkup-1026.svg': {
    size: SLIDE,
    ground: 'warm',
    title: ['Women’s Health', 'Checkup'],
    motifs: ['woman', 'thyroid'],
  },
  '/banners/checkup-1032.svg': {
    size: SLIDE,
    ground: 'deep',
    title: ['Senior Care', 'Checkup'],
    motifs: ['elder', 'bone'],
  },

  '/brand/tests.svg': {
    size: TALL,
    ground: 'deep',
    title: ['300+ tests.', 'Zero queues.'],
    note: 'Trained people, our own laboratories, reports you can read',
    pill: 'Find a test',
    motifs: ['nurse', 'testTube', 'report'],
  },
  '/brand/checkups.svg': {
    size: TALL,
    ground: 'warm',
    title: ['One checkup,', 'the whole picture'],
    note: 'For every age, and for the people you care about',
    pill: 'Find a checkup',
    motifs: ['family', 'heart', 'shield'],
  },
  '/brand/dengue-rapid-test.svg': {
    size: STRIP,
    ground: 'sun',
    title: ['Dengue?', 'Know in 5 hours'],
    motifs: ['mosquito', 'testTube'],
  },
  '/brand/location.svg': {
    size: STRIP,
    ground: 'mint',
    title: ['At home in', 'seven cities'],
    motifs: ['pin', 'house'],
  },
  '/brand/compare-checkups.svg': {
    size: STRIP,
    ground: 'warm',
    title: ['Which checkup', 'is yours?'],
    motifs: ['compare'],
  },

  '/labs/training.svg': { size: CARD, ground: 'mint', motifs: ['nurse', 'kit', 'certificate'] },
  '/labs/on-time.svg': { size: CARD, ground: 'warm', motifs: ['clock', 'house', 'kit'] },
  '/labs/certified.svg': { size: CARD, ground: 'deep', motifs: ['microscope', 'testTube', 'certificate'] },

  '/marketing/sugar.svg': { size: CARD, ground: 'mint', motifs: ['sugar', 'drop'] },
  '/marketing/lipid.svg': { size: CARD, ground: 'warm', motifs: ['heart', 'testTube'] },
  '/marketing/blood.svg': { size: CARD, ground: 'sun', motifs: ['drop', 'microscope'] },
  '/marketing/thyroid.svg': { size: CARD, ground: 'mint', motifs: ['thyroid', 'woman'] },
  '/marketing/dengue.svg': { size: CARD, ground: 'warm', motifs: ['mosquito', 'fever'] },
  '/marketing/vitals.svg': { size: CARD, ground: 'warm', motifs: ['vitamin', 'heart', 'sugar'] },
  '/marketing/heart.svg': { size: CARD, ground: 'deep', motifs: ['heart', 'ecg'] },
  '/marketing/fever.svg': { size: CARD, ground: 'sun', motifs: ['fever', 'mosquito'] },
  '/marketing/allergies.svg': { size: CARD, ground: 'mint', motifs: ['allergy', 'shield'] },
  '/marketing/sexual-health.svg': { size: CARD, ground: 'deep', motifs: ['shield', 'man', 'woman'] },
}

const QUOTES: Record<string, Parameters<typeof drawQuote>> = {
  '/testimonials/1.svg': [
    'woman',
    'Anjali, Bengaluru',
    ['Booked at ten at night,', 'done before breakfast.', 'My mother did not feel a thing.'],
  ],
  '/testimonials/2.svg': [
    'man',
    'Rahul, Mumbai',
    ['The report told me what', 'the numbers mean. First time', 'I understood my cholesterol.'],
  ],
  '/testimonials/3.svg': [
    'elder',
    'Mrs Iyer, Hyderabad',
    ['The young man was on time,', 'polite, and explained every', 'step. I will call him again.'],
  ],
  '/testimonials/4.svg': [
    'woman',
    'Simran, Noida',
    ['Four people, one visit,', 'one bill. That is how it', 'should always be.'],
  ],
}

const TAG_GROUNDS = ['warm', 'mint', 'sun', 'deep'] as const

/** Each picture of the media host, drawn when it is first asked for. */
const DRAWERS = new Map<string, () => string>([
  ...Object.entries(ICONS).map(([path, motif]) => [path, () => drawIcon(motif)] as const),
  ...Object.entries(PICTURES).map(([path, picture]) => [path, () => draw(picture)] as const),
  ...Object.entries(QUOTES).map(([path, quote]) => [path, () => drawQuote(...quote)] as const),
  ...TAGS.flatMap(({ id, name, description, picture }) => {
    const ground = TAG_GROUNDS[id % TAG_GROUNDS.length]
    const banner: Picture = {
      size: [328, 140],
      ground,
      title: [name],
      note: description,
      motifs: [picture],
    }
    return [
      [`/tags/${id}/icon.svg`, () => drawIcon(picture)],
      [`/tags/${id}/banner.svg`, () => draw(banner)],
    ] as const
  }),
])

const drawn = new Map<string, string>()

export function findPicture(path: string): string | undefined {
  const known = drawn.get(path) ?? DRAWERS.get(path)?.()
  if (known) drawn.set(path, known)
  return known
}
