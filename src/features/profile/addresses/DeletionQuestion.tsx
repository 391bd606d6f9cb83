import { CommonDialog } from '@/ui/dialogs/CommonDialog'

type DeletionQuestionProps = { isVisible: boolean; onCancel: () => void; onDelete: () => void }

export const DeletionQuestion = ({ isVisible, onCancel, onDelete }: DeletionQuestionProps) => (
  <CommonDialog
    isVisible={isVisible}
    closeModal={onCancel}
    heading="Are you sure you want to delete this address ?"
    noAction={onCancel}
    yesAction={onDelete}
    yesActionText="DELETE"
  />
)
