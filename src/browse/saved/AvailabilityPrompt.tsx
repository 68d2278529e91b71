export interface AvailabilityPromptProps {
  /** How many listings the search finds. */
  total: number;
  onAlert: () => void;
  onClear?: () => void;
}

export function AvailabilityPrompt(_: AvailabilityPromptProps) {
  return null;
}
