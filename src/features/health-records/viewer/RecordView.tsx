import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const RecordView = () => <NotBuiltYet name="Record" />
