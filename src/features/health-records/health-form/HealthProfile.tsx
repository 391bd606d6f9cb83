import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const HealthProfile = () => <NotBuiltYet name="Health profile" />
