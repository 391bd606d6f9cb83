import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const HealthProfileRecordView = () => <NotBuiltYet name="Health profile record" />
