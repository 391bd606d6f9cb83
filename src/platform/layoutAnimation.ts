export { layoutAnimation } from './layoutAnimation.web'
