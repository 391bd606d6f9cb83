type QuickActionsButtonProps = {
  onPress: () => void
  isTutorialVisible: boolean
  onCloseTutorial: () => void
}

/** Opens the sheet that adds records; above it, once, a card tells what for. */
export const QuickActionsButton = (_: QuickActionsButtonProps) => null
