/*
 * Shows when the seller last confirmed the stock, and asks signed-in buyers whether they found the
 * item. An answer goes through useAction to the server, and after success a thank-you line takes
 * the place of the buttons. Owners and signed-out visitors see only the confirmation.
 */
import { useState } from 'react';

import { isReserved } from '@/classifieds/listing';
import { isStockListing } from '@/classifieds/sellingOptions';
import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import type { ListingDetail } from '@/core/wire/listing';
import { Section } from '@/kit/content/Section';
import { ActionButton } from '@/kit/controls/ActionButton';
import { useAction } from '@/kit/data/useAction';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';
import { translate } from '@/locale/translate';

/** Whether a shop still has the item: the seller's confirmation, and feedback from buyers. */
export function StockCheck({ listing, mine }: { listing: ListingDetail; mine: boolean }) {
  const signedIn = useSession((session) => session.user !== null);
  const { run, busy, busyWith } = useAction({ alerts: true });
  // Held only in this component, so the question comes back once it is mounted anew.
  const [hasAnswered, setHasAnswered] = useState(false);
  const confirmedAt = listing.availability_confirmed_at;
  // The section is only for active stock listings that aren't reserved. The return comes after all
  // hooks, whose order must not change between renders.
  if (listing.status !== 'active' || !isStockListing(listing) || isReserved(listing)) return null;

  const mayAnswer = signedIn && !mine;
  // Returns a press handler rather than sending at once. The answer doubles as the action's key,
  // so busyWith marks the pressed button while busy disables both.
  const sendAnswer = (availability: 'available' | 'unavailable') => () =>
    void run(availability, async () => {
      await Api.stockFeedback(listing.id, availability);
      // Runs only if the request succeeded. After a failure the buttons stay, and the buyer can
      // try again.
      setHasAnswered(true);
    });
  // Only the first ten characters of the confirmation are shown, so '2026-01-02T09:30' becomes
  // '2026-01-02'.
  return (
    <Section>
      <Text userContent weight="bold">
        {confirmedAt
          ? `${translate('آخر تأكيد من البائع')} ${ltr(confirmedAt.slice(0, 10))}`
          : translate('التوفر غير مؤكد بعد')}
      </Text>
      {mayAnswer && hasAnswered ? <Text color={colors.ok}>حُفظت ملاحظتك</Text> : null}
      {mayAnswer && !hasAnswered ? (
        <>
          <Text size={13} color={colors.ink2}>
            هل وجدت السلعة متاحة؟
          </Text>
          <Box style={styles.buttons}>
            <ActionButton
              flex={1}
              kind="outline"
              title="وجدتها متاحة"
              busy={busyWith('available')}
              disabled={busy}
              onPress={sendAnswer('available')}
            />
            <ActionButton
              flex={1}
              kind="outline"
              title="وجدتها غير متاحة"
              busy={busyWith('unavailable')}
              disabled={busy}
              onPress={sendAnswer('unavailable')}
            />
          </Box>
        </>
      ) : null}
    </Section>
  );
}

const styles = { buttons: { flexDirection: 'row', gap: 10 } } as const;
