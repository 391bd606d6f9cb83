export { slowStore } from './slowStore.web'
