import type { RunApp } from './runApp.types'

export const runApp: RunApp = () => {}
