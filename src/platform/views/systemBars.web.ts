import type { SystemBars } from './systemBars.types'

/** For the bars of a played phone, which public/index.html draws. */
export const systemBars: SystemBars = {
  setClock(color) {
    document.documentElement.dataset.statusBar = color
  },
  setButtons(color) {
    document.documentElement.dataset.buttons = color
  },
}
