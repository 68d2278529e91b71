/** A row of the conversation list. */
export interface ConversationSummary {
  id: number;
  /** Messages that the user hasn't seen. */
  unread: number;
}
