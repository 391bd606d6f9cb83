import type { StatusBar } from './statusBar.types'

/** For the bar of a played phone, which public/index.html draws. */
export const statusBar: StatusBar = {
  setStyle(style) {
    document.documentElement.dataset.statusBar = style
  },
}
