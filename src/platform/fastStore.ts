export { fastStore } from './fastStore.web'
