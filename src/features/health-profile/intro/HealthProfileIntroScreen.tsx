import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const HealthProfileIntroScreen = () => <NotBuiltYet name="Family" />
