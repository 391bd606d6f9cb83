export { appState } from './appState.web'
