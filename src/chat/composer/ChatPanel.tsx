import type { ChatConversation } from '@/core/wire/conversation';

export type Panel = 'offer' | 'meeting' | 'location';

export interface ChatPanelProps {
  open: Panel | null;
  id: number;
  /** None while the conversation is still on its way. */
  conv: ChatConversation | undefined;
  onClose: () => void;
  /** Something was sent: settles when the conversation shows it. */
  onSent: () => Promise<void>;
}

/** What stands over the input: an offer, a meeting or a place in the making. */
export function ChatPanel(_props: ChatPanelProps) {
  return null;
}
