export { links } from './links.web'
