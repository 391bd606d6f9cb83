import { NotBuiltYet } from '@/ui/basics/NotBuiltYet'

export const SelfNoteScreen = () => <NotBuiltYet name="Self note" />
