import { AxeBuilder } from '@axe-core/playwright'
import { expect, type Page } from '@playwright/test'

/**
 * Pairs of colours that are faint, but that the company's design prescribes. If we chose the colours ourselves, don't
 * add them here: make the text darker.
 */
const PRESCRIBED = [
  '#ffffff on #ff970a', // the orange buttons
  '#ff970a on #ffffff', // the tab in front, secondary buttons, a list's chosen value
  '#ff970a on #fafafa', // a selector's closing text
  '#01b37a on #ffffff', // ghost buttons, an icon's label
  '#7b7b7b on #ffffff', // the search's other tab
  '#fe970a on #ffffff', // when a result's report is ready
  '#ed9b2d on #fff0dd', // chips
  '#64b161 on #f0fdf7', // "Need Help?"
  '#ffffff on #01b37a', // a discount's badge
  '#8a8a8a on #ffffff', // a filter that isn't chosen
  '#b1b1b1 on #ffffff', // a collection whose turn has not come
  '#9cc7b9 on #ffffff', // its link
  '#ffffff on #b1b1b1', // the members that a merge removes
  '#636363 on #242424', // the other tabs at the foot of a member's page
]

type Contrast = { fgColor: string; bgColor: string; contrastRatio: number; expectedContrastRatio: string }

/**
 * The critical and serious faults that the page has now, one line for each. Colours are checked only where they are in
 * view.
 */
async function findings(page: Page) {
  // Legacy mode looks only once, and leaves out frames. The other mode opens a second page, and the web pages in frames
  // aren't the app's.
  const axe = new AxeBuilder({ page })
    .setLegacyMode()
    .options({ iframes: false, resultTypes: ['violations'] })
  const { violations } = await axe.analyze()
  return violations.flatMap(({ id, help, nodes }) =>
    nodes.flatMap(({ impact, html, any }) => {
      if (impact !== 'critical' && impact !== 'serious') return []
      const element = html.replace(/ (class|style|dir)="[^"]*"/g, '').slice(0, 200)
      if (id !== 'color-contrast') return `${help} (${id}): ${element}`
      const { fgColor, bgColor, contrastRatio, expectedContrastRatio } = any[0]!.data as Contrast
      const pair = `${fgColor} on ${bgColor}`
      if (PRESCRIBED.includes(pair)) return []
      return `${pair} has a contrast of ${contrastRatio}:1 and needs ${expectedContrastRatio}: ${element}`
    }),
  )
}

/** Looks again as long as it finds something: an element that fades or slides is faint only for a moment. */
export const expectAccessible = (page: Page) =>
  expect.poll(() => findings(page), 'what stands in the way of a screen reader or of weak eyes').toEqual([])
