export { smsCode } from './smsCode.web'
