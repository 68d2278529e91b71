/*
 * Shows the price offers on a service request and lets the customer accept one or cancel the whole
 * request. The status of the request decides, through `stepOf`, which of the two steps exist at
 * the moment. Nothing is kept in local state: both steps go through `action.runAndReload`, and the
 * rows change when the reloaded request arrives as a new prop.
 */
import { Comms } from '@/core/accountApi';
import type { PartnerServiceRequest, ServiceOffer } from '@/core/wire/partnerServices';
import { Button } from '@/kit/controls/Button';
import { Choice } from '@/kit/controls/Choice';
import type { useActionWithReload } from '@/kit/data/useActionWithReload';
import { num } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { entryOf } from '@/lib/collections';
import { joined } from '@/locale/joined';

import { stepOf } from './steps';

interface OffersProps {
  request: PartnerServiceRequest;
  action: ReturnType<typeof useActionWithReload>;
}

/** The offers of partners for a request, and a button that cancels it. */
export function Offers({ request, action }: OffersProps) {
  const { id } = request;
  // Undefined unless the request is assigned, in progress or offered. Once an offer is accepted,
  // the status is 'accepted' and the accept buttons disappear from all rows.
  const acceptStep = stepOf('accept-offer', request, 'customer');
  // A request can't be cancelled while it is in progress or after an offer was accepted, so the
  // step is undefined then.
  const cancelStep = stepOf('cancel', request, 'customer');

  // The busy key joins both ids, so for request 5 and offer 2 it is "5 2" and only that row's
  // button shows as busy. The button below must build the same key.
  const acceptOffer = (offer: ServiceOffer) =>
    action.runAndReload(
      `${id} ${offer.id}`,
      () => Comms.serviceAction({ action: 'accept-offer', id, offer: offer.id }),
      acceptStep?.doneText,
    );

  // A row has a button only if the step is possible and the offer itself is still open. Otherwise
  // it shows the label of the offer's status.
  return (
    <>
      {request.offers.map((offer) => (
        <Box key={offer.id} style={[ui.between, styles.offer]}>
          <Box style={styles.words}>
            <Text userContent weight="bold">
              {joined([`${num(offer.amount)} ج.م`, offer.partner], ' — ')}
            </Text>
            {offer.note ? (
              <Text userContent size={13} color={colors.ink2}>
                {offer.note}
              </Text>
            ) : null}
          </Box>
          {acceptStep && offer.status === 'open' ? (
            <Box style={styles.accept}>
              <Button
                title={acceptStep.label}
                busy={action.busyWith(`${id} ${offer.id}`)}
                onPress={() => void acceptOffer(offer)}
              />
            </Box>
          ) : (
            <Text color={colors.ink2}>{entryOf(OFFER_LABELS, offer.status)}</Text>
          )}
        </Box>
      ))}
      {cancelStep ? (
        <Box style={ui.row}>
          <Choice
            label={cancelStep.label}
            selected={false}
            onPress={() =>
              void action.runAndReload(`cancel ${id}`, () =>
                Comms.serviceAction({ action: 'cancel', id }),
              )
            }
          />
        </Box>
      ) : null}
    </>
  );
}

/** Other offers, such as expired ones, have no label. */
const OFFER_LABELS: Partial<Record<string, string>> = { accepted: 'مقبول', declined: 'غير مختار' };

const styles = {
  offer: { borderTopWidth: 1, borderTopColor: bgTone('#EEF2F4'), paddingTop: 12 },
  words: { flex: 1, gap: 2 },
  accept: { minWidth: 90 },
} as const;
