export { geolocation } from './geolocation.web'
