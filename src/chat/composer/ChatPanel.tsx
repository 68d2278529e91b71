import { Api } from '@/core/marketApi';
import type { ChatConversation } from '@/core/wire/conversation';

import { LocationPanel } from './LocationPanel';
import { MeetingPanel } from './MeetingPanel';
import { OfferPanel } from './OfferPanel';

export type Panel = 'offer' | 'meeting' | 'location';

interface ChatPanelProps {
  panel: Panel | undefined;
  convId: number;
  /** Id of the newest message when the panel was opened. */
  newestMessageId: number;
  /** Undefined while the conversation is loading. */
  conv: ChatConversation | undefined;
  onClose: () => void;
  /** Called after something was sent. Resolves when the conversation shows it. */
  onSent: () => Promise<void>;
}

/** The open panel above the input: for an offer, a meeting or a location. */
export function ChatPanel({
  panel,
  newestMessageId,
  convId,
  conv,
  onClose,
  onSent,
}: ChatPanelProps) {
  if (!conv || !panel) return null;

  function handleSent() {
    onClose();
    void onSent();
  }

  async function sendOffer(amount: number) {
    await Api.offer(convId, amount, newestMessageId);
    handleSent();
  }

  switch (panel) {
    case 'offer':
      return (
        <OfferPanel
          price={conv.price}
          currency={conv.currency}
          onSubmit={sendOffer}
          onClose={onClose}
        />
      );
    case 'meeting':
      return (
        <MeetingPanel
          convId={convId}
          newestMessageId={newestMessageId}
          onSent={handleSent}
          onClose={onClose}
        />
      );
    case 'location':
      return (
        <LocationPanel
          convId={convId}
          newestMessageId={newestMessageId}
          onSent={handleSent}
          onClose={onClose}
        />
      );
  }
}
