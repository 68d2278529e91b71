/*
 * Loads the requests assigned to the signed-in partner and shows each as a card with the
 * customer's answers and the partner's controls. One resource and one action serve the whole
 * queue: a step on a card runs through the action, which reloads the resource and so redraws the
 * cards. Errors and notices of that action appear once, in the footer. `Details` uses the
 * questions of the service kind to turn stored codes back into readable text.
 */
import ClipboardCheck from 'lucide-react-native/icons/clipboard-check';

import { Comms } from '@/core/accountApi';
import {
  readPartnerQueue,
  type PartnerServiceKind,
  type PartnerServiceRequest,
} from '@/core/wire/partnerServices';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useActionWithReload } from '@/kit/data/useActionWithReload';
import { useResource } from '@/kit/data/useResource';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { hasKey } from '@/lib/collections';
import { hasArabic } from '@/lib/ltr';
import { translate } from '@/locale/translate';

import { PartnerWork } from './PartnerWork';
import { RequestCard } from './RequestCard';

/** The requests that are assigned to a partner. */
export function QueueView() {
  const queue = useResource(() => Comms.partnerQueue().then(readPartnerQueue));
  // Tied to the queue, so that each step taken with `runAndReload` fetches the requests again with
  // their new status.
  const action = useActionWithReload(queue);
  const { error, notice } = action;
  return (
    <Loaded of={queue}>
      {({ kinds, requests }) => (
        <ScreenBody footer={error || notice ? <Feedback error={error} notice={notice} /> : null}>
          {requests.length ? null : (
            <Empty glyph={ClipboardCheck} title="لا طلبات مسندة إليك الآن." />
          )}
          {requests.map((request) => {
            // The server may send a request whose kind isn't among `kinds`. It is still shown,
            // with `kind` undefined.
            const kind = hasKey(kinds, request.kind) ? kinds[request.kind] : undefined;
            return (
              <RequestCard
                key={request.id}
                request={request}
                action={action}
                details={<Details request={request} kind={kind} />}
              >
                <PartnerWork request={request} kind={kind} action={action} />
              </RequestCard>
            );
          })}
        </ScreenBody>
      )}
    </Loaded>
  );
}

interface DetailsProps {
  request: PartnerServiceRequest;
  kind: PartnerServiceKind | undefined;
}

function Details({ request, kind }: DetailsProps) {
  return (
    <Box style={styles.details}>
      {Object.entries(request.details).map(([key, value]) => {
        // Undefined if the kind is unknown or no longer asks this question. The key then serves as
        // the label, and the answer appears as it was sent.
        const field = kind?.fields.find((field) => field.key === key);
        // For a choice, `value` is only the code of the chosen option.
        const option = field?.options.find(([code]) => code === value);
        // An option is a pair of code and label, so index 1 is the label. Free text matches no
        // option and stays as it is.
        const answer = option?.[1] ?? value;
        // An answer without Arabic letters, such as a phone number, is set from left to right by a
        // prop of the text. No direction marks are added to it, since they would be copied along
        // with it.
        return (
          <Box key={key} style={styles.detail}>
            <Text userContent>{`${translate(field?.label ?? key)}:`}</Text>
            <Text userContent selectable leftToRight={!hasArabic(answer)}>
              {translate(answer)}
            </Text>
          </Box>
        );
      })}
    </Box>
  );
}

const styles = {
  details: { gap: 4 },
  detail: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
} as const;
