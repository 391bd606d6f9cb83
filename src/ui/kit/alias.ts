/*
 * Arranges values from `Core` and the `manrope` text styles into a tree: first the group of
 * components, then the kind of value, then its rank. Nearly all entries refer to `Core` instead of
 * repeating a value, so a change there shows up here. The tree is built once, when the module
 * loads, and doesn't react to state.
 */
import { Core } from '@/ui/kit/core'
import { manrope } from '@/ui/kit/typeStyle'

const { Border, Color } = Core
/**
 * A gradient is an object with an angle, colours and locations, whereas `white` and `green` are
 * plain strings. Both kinds occur under `Container.Color`: the primary button has a gradient, the
 * secondary one a string. Code that reads an entry has to know which it gets.
 */
const { Gradient } = Color
const { medium, semiBold, extraBold } = manrope

/**
 * The dark text colour of buttons, cards and markers alike, so a change here affects all three
 * groups.
 */
const ink = Color.Grey['Grey-100']
const white = Color.White['White-100']
const green = Color.Green['Green-100']

/** The same kinds of values as in `Component`, named by their purpose in a group of components. */
export const Alias = {
  Button: {
    Container: {
      Color: { 'Icon-Primary': Gradient['Charcoal-Mist'], Primary: Gradient['Orange-2'], Secondary: white },
    },
    'Font-Color': { Primary: white, Secondary: green, Tertiary: ink },
    Typo: { Primary: extraBold(14, 20), Secondary: extraBold(16, 24) },
    Border: { Secondary: Border['Border-1'] },
  },
  Card: {
    Container: {
      Color: {
        Secondary: Gradient.Orange,
        Tertiary: Gradient.Green,
        illustration: Gradient['Illustration-BG'],
        Primary: white,
      },
    },
    'Font-Color': { Primary: ink, Secondary: white, Tertiary: Color.Orange['Orange-100'] },
    Typo: {
      Tertiary: semiBold(14, 20),
      'Inline-Primary': extraBold(14, 20),
      Quinary: extraBold(16, 20),
      Primary: extraBold(18, 24),
      Secondary: semiBold(16, 24),
      Quaternary: extraBold(16, 24),
      'Body-Primary': medium(12, 16),
      'Inline-Secondary': extraBold(12, 16),
    },
    Border: { Primary: Border['Border-4'] },
  },
  Input: {
    Container: { Color: { Primary: white } },
    'Font-Color': { 'Placeholder-Primary': Color.Grey['Grey-60'] },
    Typo: { 'Placeholder-Primary': medium(14, 20) },
    Border: { Secondary: Border['Border-2'] },
  },
  Chip: {
    Container: { Color: { Secondary: Gradient['Aston-Green'], Primary: white, Tertiary: green } },
    'Font-Color': {
      Primary: white,
      Secondary: Color.Grey['Grey-60'],
      Tertiary: Color['Deep-Green']['Deep-Green-40'],
    },
    Typo: { Primary: medium(14, 20), Tertiary: extraBold(10, 12), Secondary: extraBold(12, 16) },
    Border: {
      Primary: Border['Border-3'],
      Secondary: { color: Color['Deep-Green']['Deep-Green-40'], width: 1 },
    },
  },
  Marker: {
    'Font-Color': { Primary: ink, Secondary: white },
    Typo: {
      Secondary: medium(12, 16),
      Primary: extraBold(12, 16),
      Tertiary: extraBold(14, 20),
      Quaternary: medium(14, 20),
    },
  },
} as const
