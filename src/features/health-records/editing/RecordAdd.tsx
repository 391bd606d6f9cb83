import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const RecordAdd = () => <NotBuiltYet name="Record add" />
