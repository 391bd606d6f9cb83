/*
 * Makes up names by joining a word from one list to an ending from another. The dice passed in
 * decide each draw, so the order of calls shapes the names. Streets instead get a closure that
 * carries counters and a word position from one call to the next.
 */
import type { Dice } from './dice'

const words = (text: string) => text.trim().split(/\s*,\s*/)

const PLANTS =
  words(`Neem, Banyan, Jasmine, Champa, Ashoka, Peepal, Tamarind, Mango, Lotus, Marigold, Palm, Cedar, Teak,
  Sandal, Tulsi, Kadamba, Mahua, Bamboo, Almond, Coconut, Hibiscus, Orchid, Laburnum, Jacaranda, Saffron, Cardamom, Mogra,
  Parijat, Amaltas, Deodar, Rosewood, Jamun, Guava, Lily, Fern, Palash`)
const TRADES =
  words(`Temple, Market, Station, Mill, Potters, Weavers, Tank Bund, Post Office, School, Bazaar, Well, Dairy,
  Orchard, Garden, Church, Library, Granary, Fort, Peacock, Koel, Heron, Myna, Sunrise, Monsoon, Pearl, Coral, Indigo, Silk,
  Spice, Lantern, Fountain, College, Clock Tower, Stable, Canal`)
const GIVEN =
  words(`Shanti, Ananda, Vijaya, Kalyan, Surya, Chandra, Ganga, Kaveri, Vasant, Ashok, Lakshmi, Prem, Adarsh, Vidya,
  Udaya, Nandan, Sundar, Kamala, Amrit, Megha, Tara, Kiran, Pragati, Navya, Hema, Ratna, Malaya, Sagar, Giri, Pushpa, Aruna,
  Bhanu, Deepa, Indra, Jyoti, Keshav, Lalita, Madhu, Neela, Padma, Rohini, Sharada, Triveni, Uma, Varsha, Yamuna, Kanaka`)

/** One word of the first list, and one ending. */
const naming = (firsts: string[], endings: string) => {
  const all = endings.split('|')
  // The word is drawn before the ending; swapping the two would change the names that a given seed
  // yields. Endings keep their leading blank, so Shanti gives "Shantipura" but "Shanti Nagar".
  return (dice: Dice) => dice.pick(firsts) + dice.pick(all)
}

/**
 * createBlock looks a site's name up by its kind, so apartments, landmark, garden and playground
 * must stay keys here.
 */
export const nameOf = {
  town: naming(GIVEN, 'pur|garh|kot|wadi|palli|puram|gaon|pet'),
  locality: naming(GIVEN, ' Nagar| Nagar| Layout| Colony| Enclave| Vihar| Bagh| Extension|pura| Kunj| Town'),
  mainRoad: naming([...GIVEN, ...TRADES], ' Road| Main Road| Marg| Avenue'),
  linkRoad: naming([...GIVEN, ...PLANTS], ' Road| Link Road'),
  highway: naming(GIVEN, 'pur Highway|garh Road| Ring Road| Bypass|kot Road'),
  expressway: naming(GIVEN, ' Expressway'),
  lake: naming([...GIVEN, ...PLANTS], ' Lake'),
  park: naming([...GIVEN, ...PLANTS], ' Park| Gardens'),
  forest: naming(PLANTS, ' Forest| Woods| Reserve'),
  garden: naming(PLANTS, ' Park| Garden'),
  playground: naming(GIVEN, ' Playground| Sports Club| Maidan'),
  apartments: naming([...GIVEN, ...PLANTS], ' Apartments| Residency| Towers| Heights| Court| Mansion| Homes'),
  landmark: naming(
    GIVEN,
    ' School| Temple| Hospital| Market| Library| College| Cinema| Hall| Bank| Mall| Hotel',
  ),
}

/**
 * Plants and trades alternate, which makes 71 words. The namer steps by 7, which shares no factor
 * with 71, so no word returns before all have been used.
 */
const STREET_WORDS = PLANTS.flatMap((plant, rank) => [plant, ...TRADES.slice(rank, rank + 1)])
const STREET_ENDINGS = ['Street', 'Lane', 'Road']

/**
 * 11 to 13 take "th" through the empty string, and digits from 4 up through the missing entry:
 * 12th, 14th, but 22nd.
 */
const ordinal = (count: number) =>
  count + ((count < 11 || count > 13 ? ['th', 'st', 'nd', 'rd'][count % 10] : '') || 'th')

/** Gives a quarter's streets their names one after the other: some quarters count them, others name them. */
export function streetNamer(dice: Dice) {
  const isCounted = dice.oneIn(2.5)
  const letter = dice.pick(['', '', 'A ', 'B '])
  const counts = { Main: dice.nextSeed() % 18, Cross: dice.nextSeed() % 18 }
  let word = dice.nextSeed()
  // Each call uses up a number or a word. quarterOf asks before it knows whether the street is
  // long enough, so numbers may be skipped.
  return (kind: keyof typeof counts) =>
    isCounted
      ? `${ordinal(++counts[kind])} ${letter}${kind} Road`
      : `${STREET_WORDS[(word += 7) % STREET_WORDS.length]} ${dice.pick(STREET_ENDINGS)}`
}
