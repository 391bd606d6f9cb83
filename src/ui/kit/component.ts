/*
 * Lists the colours, borders and text styles of single components, built from `Core` and `manrope`
 * when the module loads. Each constant below covers one family, and `Component` joins them at the
 * end. The depth of the branches differs from one component to the next, so a path that works for
 * one needn't exist for another. `KitAppButton` and its styles read the `Button` branch through
 * the design tokens.
 */
import { Core } from '@/ui/kit/core'
import { manrope } from '@/ui/kit/typeStyle'

const { Border, Color } = Core
/**
 * Gradients are objects, so a `Container.Color` taken from here can't serve as a plain background
 * colour.
 */
const { Gradient } = Color
const { medium, semiBold, extraBold } = manrope

const ink = Color.Grey['Grey-100']
const white = Color.White['White-100']
const green = Color.Green['Green-100']

/**
 * The kit's button takes its gradient from `Primary.S` and its border from `Secondary.S`. Its
 * tertiary type has no branch here and borrows from these two.
 */
const Button = {
  Icon: { M: { Container: { Color: Gradient['Charcoal-Mist'] } } },
  Primary: {
    S: { Container: { Color: Gradient['Orange-2'] }, 'Font-Color': white, Typo: extraBold(14, 20) },
  },
  Secondary: {
    S: { Container: { Border: Border['Border-1'] }, 'Font-Color': green, Typo: extraBold(14, 20) },
  },
  Ghost: {
    'S-Left-Icon': { 'Font-Color': ink, Typo: extraBold(16, 24) },
    'S-Left-Icon-Right-Icon': { 'Font-Color': ink, Typo: extraBold(16, 24) },
  },
} as const

/**
 * Keys that end in "Inline" stand beside the main text style and give a second one for the same
 * text. In `Order-Status` the body is medium and its inline part extra bold. The border there is
 * `Border-4`, whose colour is a gradient and not a string. `Bottom-Aligned` keeps its text colour
 * under `Font.Color`, unlike its neighbours with `Font-Color`.
 */
const Card = {
  'Promotional-Hanging': {
    Container: { Color: white },
    'Font-Color': ink,
    'Font-Color-Inline': Color.Orange['Orange-100'],
    Typo: semiBold(14, 20),
    'Typo-Inline': extraBold(14, 20),
  },
  Category: {
    Primary: {
      'Top-Icon': { Container: { Color: Gradient.Orange }, 'Font-Color': white, Typo: extraBold(18, 24) },
    },
    Secondary: {
      'Top-Icon': { Container: { Color: Gradient.Green }, 'Font-Color': white, Typo: extraBold(18, 24) },
    },
  },
  'Masonry-Grid': {
    Primary: {
      'Top-Aligned': { Container: { Color: Gradient.Orange }, 'Font-Color': white, Typo: extraBold(16, 20) },
    },
    Secondary: {
      Container: { Color: Gradient.Green },
      'Font-Color': white,
      Typo: extraBold(16, 20),
      'Bottom-Aligned': {
        Container: { Color: Gradient.Orange },
        Font: { Color: white },
        Typo: extraBold(16, 20),
      },
    },
  },
  'Symmetrical-Grid': {
    Primary: {
      Container: { Color: Gradient['Illustration-BG'] },
      'Font-Color': ink,
      Typo: semiBold(14, 20),
    },
  },
  'Order-Status': {
    Container: { Color: white, Border: Border['Border-4'] },
    Heading: { 'Font-Color': ink, Typo: extraBold(16, 24) },
    Body: {
      'Font-Color': ink,
      'Font-Color-Inline': ink,
      Typo: medium(12, 16),
      'Typo-Inline': extraBold(12, 16),
    },
  },
} as const

const Input = {
  Search: {
    XL: {
      'Right-Icon': {
        Container: { Color: white, Border: Border['Border-2'] },
        'Font-Color': { Placeholder: Color.Grey['Grey-60'] },
        Typo: { Placeholder: medium(14, 20) },
      },
    },
  },
} as const

/**
 * Both states of `Filter` have a border of width 1, so a switch between them doesn't change the
 * border's thickness. The container's colour does change its kind, from a gradient when active to
 * a string when inactive.
 */
const Chip = {
  Filter: {
    Active: {
      Container: {
        Color: Gradient['Aston-Green'],
        Border: { color: Color['Deep-Green']['Deep-Green-40'], width: 1 },
      },
      'Font-Color': white,
      Typo: medium(14, 20),
    },
    Inactive: {
      Container: { Color: white, Border: Border['Border-3'] },
      'Font-Color': Color.Grey['Grey-60'],
      Typo: medium(14, 20),
    },
  },
  Recommendation: {
    Container: { Color: Gradient['Aston-Green'] },
    'Font-Color': Color['Deep-Green']['Deep-Green-40'],
    Typo: extraBold(10, 12),
  },
  Discount: { Container: { Color: green }, 'Font-Color': white, Typo: extraBold(12, 16) },
} as const

/**
 * The weights swap roles: `Trust` has medium text with extra bold inline parts, `Feature` extra
 * bold text with medium inline parts.
 */
const Marker = {
  Trust: {
    Primary: {
      'Font-Color': ink,
      'Font-Color-Inline': ink,
      Typo: medium(12, 16),
      'Typo-Inline': extraBold(12, 16),
    },
  },
  Feature: {
    Primary: {
      'Font-Color': white,
      'Font-Color-Inline': white,
      Typo: extraBold(14, 20),
      'Typo-Inline': medium(14, 20),
    },
    Secondary: {
      'Font-Color': ink,
      'Font-Color-Inline': ink,
      Typo: extraBold(12, 16),
      'Typo-Inline': medium(12, 16),
    },
  },
} as const

/** The look of each component, by variant, size and state. */
export const Component = { Button, Card, Input, Chip, Marker } as const
