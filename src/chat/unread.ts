/** How many messages wait, over all conversations. */
export function messageUnreadCount(rows: readonly { unread?: unknown }[]): number {
  return rows.reduce((sum, { unread }) => {
    const count = typeof unread === 'number' && Number.isFinite(unread) ? Math.floor(unread) : 0;
    return sum + Math.max(0, count);
  }, 0);
}
