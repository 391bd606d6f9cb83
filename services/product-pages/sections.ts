/*
 * Turns the facts of one product into the titled sections of its page. `sectionsOf` passes the
 * same facts to one builder for each section, and the order of its object's keys becomes the order
 * on the page. A checkup and a single test differ in the second section, and the other builders
 * serve both. The builders keep no state: they draw samples, parameters and advice from the
 * product's tests and wrap them with the markup helpers.
 */
import type { Test } from '../catalogue/products'
import { findParameter, PARAMETERS } from '../laboratory/parameters'
import { type Guide, measuresOf, preparationOf, samplesOf } from './guides'
import {
  bold,
  bullets,
  faqs,
  heading,
  image,
  infoSet,
  type Item,
  link,
  paragraph,
  READ_MORE,
  steps,
  subheading,
  table,
} from './markup'

export type Hosts = { media: string; site: string }

/**
 * `reportTime` is inserted into sentences such as "In …" and "in about …", so it has to read as a
 * span of time.
 */
type Facts = Guide & Hosts & { reportTime: string }

/**
 * Gives "1 test", but "0 tests" and "3 tests". It just adds an "s", so it suits words with a
 * regular plural.
 */
const counted = (count: number, word: string) => `${count} ${word}${count === 1 ? '' : 's'}`
/**
 * `paragraph` takes any number of pieces. Passing it straight to `map` would hand it the index and
 * the array as further pieces.
 */
const lines = (texts: string[]) => texts.map(text => paragraph(text))
/**
 * One fasting test is enough to make the whole product a fasting one.
 */
const isFasting = (tests: Test[]) => tests.some(test => test.isFasting)

/** The second section tells what is included: the app leads there from the count of parameters. */
export const sectionsOf = (facts: Facts) =>
  Object.entries({
    Overview: overview(facts),
    ...(facts.type === 'checkup'
      ? { 'Tests included': testsIncluded(facts) }
      : { Parameters: parameters(facts) }),
    Preparation: preparation(facts),
    Results: results(facts),
    FAQs: questions(facts),
  }).map(([title, content]) => ({ title, expansionConfig: {}, content }))

function overview({ name, what, whoFor, tests, subject, media, reportTime }: Facts): Item[] {
  // The list may be empty, for a product that needs no sample. The table then says "None" instead
  // of showing a blank cell.
  const samples = samplesOf(tests)
  return [
    heading('flask', 'About ', bold(name)),
    paragraph(what),
    paragraph(whoFor),
    image(`${media}/products/${subject}.svg`, 'One of our laboratory’s people at work'),
    READ_MORE,
    subheading(bold('At a glance')),
    table(
      [],
      [
        [bold('Sample'), samples.join(', ') || 'None'],
        [bold('Fasting'), isFasting(tests) ? 'Needed' : 'Not needed'],
        [bold('Parameters'), String(measuresOf(tests).length)],
        [bold('Report'), `In ${reportTime}`],
      ],
    ),
  ]
}

function testsIncluded({ tests }: Facts): Item[] {
  // Sections come in the order in which the tests first mention them. Each name is taken from a
  // test, so no group is empty and `group[0]` exists.
  const groups = [...new Set(tests.map(({ section }) => section))].map(section =>
    tests.filter(test => test.section === section),
  )
  // The heading counts over all tests, and each fold-out over its own group. A test with one
  // measure shows just its name, while one with several gets a nested list of them.
  return [
    heading(
      'dna',
      bold(counted(tests.length, 'test')),
      ` with ${counted(measuresOf(tests).length, 'parameter')}`,
    ),
    infoSet(
      groups.map(group => [
        `${group[0]?.section} · ${counted(measuresOf(group).length, 'parameter')}`,
        bullets(
          group.flatMap(({ name, measures }) => [
            paragraph(bold(name)),
            ...(measures.length > 1 ? [bullets(lines(measures))] : []),
          ]),
        ),
      ]),
    ),
  ]
}

function parameters({ tests, name }: Facts): Item[] {
  const measures = measuresOf(tests)
  return [
    heading('dna', 'What is ', bold('measured')),
    paragraph(`The report of ${name} holds `, bold(counted(measures.length, 'parameter')), ':'),
    bullets(lines(measures)),
  ]
}

function preparation({ tests, media, reportTime }: Facts): Item[] {
  // Without any advice the section says that eating and drinking as usual is fine, so the list is
  // never empty.
  const advice = preparationOf(tests)
  // Completes the sentence "We come to your door and …" in the steps below. Products without a
  // sample, such as an ECG, get "examine you".
  const visit = samplesOf(tests).length > 0 ? 'collect your sample' : 'examine you'
  return [
    heading('default', 'How to ', bold('prepare')),
    advice.length > 0 ? bullets(lines(advice)) : paragraph('You may eat and drink as usual.'),
    paragraph(
      'Tell your doctor of all medicines and supplements that you take, and ',
      bold('stop none of them'),
      ' unless the doctor says so.',
    ),
    image(`${media}/products/home-visit.svg`, 'Our collector arrives at a house'),
    READ_MORE,
    subheading(bold('How it goes')),
    steps([
      paragraph(bold('Book.'), ' Choose the people, the address and a time.'),
      paragraph(bold('Stay home.'), ` We come to your door and ${visit}.`),
      paragraph(bold('Read.'), ` The report is in the app in about ${reportTime}.`),
    ]),
  ]
}

function results({ tests, reading, site }: Facts): Item[] {
  // The test's name goes along with the measure's name in the lookup.
  const measured = tests.flatMap(test => test.measures.map(name => findParameter(name, test.name)))
  // Going through PARAMETERS gives the rows its order and lists a parameter once, even if two
  // tests measure it. `includes` compares by identity, so `findParameter` must return the very
  // objects of PARAMETERS. The double brackets keep each row whole, since `flatMap` removes one
  // level.
  const ranges = PARAMETERS.flatMap(parameter =>
    parameter.kind === 'amount' && parameter.isExplained && measured.includes(parameter)
      ? [[parameter.name, parameter.usual, parameter.unit]]
      : [],
  )
  // Built in any case, but shown only if there are rows. Otherwise the note about ranges would
  // stand under an empty table.
  const usualRanges = [
    table(
      ['Parameter', 'Usual in adults', 'Unit'],
      ranges.map(([parameter = '', ...range]) => [bold(parameter), ...range]),
    ),
    paragraph(
      'Ranges differ with the method, with age and in pregnancy. ',
      bold('Those on your report count.'),
    ),
  ]
  return [
    heading('default', 'Reading your ', bold('results')),
    paragraph(reading),
    paragraph(
      'A report does not replace a doctor’s advice, as our ',
      link('terms of use', `${site}/terms`),
      ' explain.',
    ),
    ...(ranges.length > 0 ? usualRanges : []),
  ]
}

function questions({ name, tests, reportTime, gender, site }: Facts): Item[] {
  // The full stop after each piece of advice is added here, so advice must come without one. With
  // no advice the answer is just "No."
  const fasting = isFasting(tests)
    ? 'Yes: no food for 10 to 12 hours, though water is fine. If you take insulin or tablets for diabetes, ask your doctor first.'
    : ['No.', ...preparationOf(tests).map(advice => `${advice}.`)].join(' ')
  // A product for one gender can be booked only for relatives of that gender, and the answer says
  // so.
  const others = { both: 'Yes.', female: 'Yes, for other women.', male: 'Yes, for other men.' }[gender]
  // In each entry the first string is the question, and all that follow are pieces of its answer.
  return [
    heading('default', 'Questions ', bold('people ask')),
    faqs([
      [`Do I have to fast for ${name}?`, fasting],
      [
        'When will I get the report?',
        'In about ',
        bold(reportTime),
        ' after our visit. You find it in the app.',
      ],
      [
        'Can I book it for my family too?',
        `${others} Add them while you book, and one visit serves everybody at the address.`,
      ],
      [
        'Who sees my results?',
        'You, and the people who work on your report. Our ',
        link('privacy policy', `${site}/privacy-policy`),
        ' says more.',
      ],
    ]),
  ]
}
