import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const RecordEdit = () => <NotBuiltYet name="Record edit" />
