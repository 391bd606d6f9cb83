export { pickers } from './pickers.web'
