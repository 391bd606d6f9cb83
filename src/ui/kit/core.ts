/*
 * Gathers the basic design values in one constant: the palettes, some custom colours, the
 * gradients, the typography and the borders. `Alias` and `Component` pick from it by key, so
 * renaming a key here breaks them.
 */
import { palettes } from '@/ui/kit/palettes'
import { typography } from '@/ui/kit/typography'

/**
 * Each colour has its location at the same index, from 0 at the start to 1 at the end. In
 * `Product-Card-BG` the middle colour is fully transparent and lies at 0.4703, just before the
 * half.
 */
const gradients = {
  Orange: { angle: 201, colors: ['#ffd59d', '#ff970a'], locations: [0, 1] },
  Grey: { angle: 202, colors: ['#d8d8d8', '#8a8a8a'], locations: [0, 1] },
  'Aston-Green': { angle: 205, colors: ['#489988', '#244c44'], locations: [0, 1] },
  'Charcoal-Mist': { angle: 201, colors: ['#3c3c3c', '#b1b1b1'], locations: [0, 1] },
  'Illustration-BG': { angle: 137, colors: ['#ffffff', '#ebebeb'], locations: [0, 1] },
  'Product-Card-BG': { angle: 225, colors: ['#ebebeb', '#ffffff00', '#ebebeb'], locations: [0, 0.4703, 1] },
  'Citrus-Burst': { angle: 140, colors: ['#ff970a', '#01b37a'], locations: [0, 1] },
  'Shimmer-Grey': { angle: 270, colors: ['#d8d8d8', '#ffffff', '#d8d8d8'], locations: [0, 0.3073, 1] },
  Green: { angle: 200, colors: ['#99e1ca', '#01b37a'], locations: [0, 1] },
  'Orange-2': { angle: 201, colors: ['#FFAC3B', '#FF970A'], locations: [0.0855, 0.9145] },
} as const

/**
 * `Border-4` holds a whole gradient as its colour; the other borders hold strings.
 */
export const Core = {
  Color: {
    ...palettes,
    Custom: {
      Jacarta: '#3e2f5b',
      'Deep-Purple': '#9f386c',
      Crayola: '#ff733e',
      Jonquil: '#ffd31c',
      Verdigris: '#5bc0ab',
      Cultured: '#f6f7f2',
    },
    Gradient: gradients,
  },
  Typography: typography,
  Border: {
    'Border-1': { color: '#ccf0e4', width: 2 },
    'Border-2': { color: '#ffc16c', width: 1 },
    'Border-3': { color: '#ebebeb', width: 1 },
    'Border-4': { color: gradients['Citrus-Burst'], width: 1 },
  },
} as const
