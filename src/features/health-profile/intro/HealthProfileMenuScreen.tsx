import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const HealthProfileMenuScreen = () => <NotBuiltYet name="Health profile menu" />
