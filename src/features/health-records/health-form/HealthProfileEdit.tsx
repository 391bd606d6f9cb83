import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const HealthProfileEdit = () => <NotBuiltYet name="Health profile" />
