export { attribution } from './attribution.web'
