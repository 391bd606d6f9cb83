import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const HealthRecordsView = () => <NotBuiltYet name="Health records" />
