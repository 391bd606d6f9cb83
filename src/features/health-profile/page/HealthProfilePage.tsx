import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const HealthProfilePage = () => <NotBuiltYet name="Health profile" />
