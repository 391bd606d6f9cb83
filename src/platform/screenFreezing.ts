export { screenFreezing } from './screenFreezing.web'
