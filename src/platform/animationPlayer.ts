export { AnimationPlayer } from './animationPlayer.web'
