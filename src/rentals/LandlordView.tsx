/*
 * Loads the applications that a landlord has received, optionally for one listing, and shows a
 * card for each. Every card gets two extra parts: the check of the tenant and the decision. Both
 * send their requests through one shared `action`, which then reloads the list, so the offered
 * buttons follow the new status. Which buttons are possible is decided by the rules in `./steps`,
 * and errors and notices appear in the footer of the page.
 */
import Inbox from 'lucide-react-native/icons/inbox';
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import { readRentals, type TenantApplication } from '@/core/wire/rentals';
import { ActionButton } from '@/kit/controls/ActionButton';
import { Button } from '@/kit/controls/Button';
import { LazyRows } from '@/kit/data/lazy';
import { Empty, Feedback, Loaded } from '@/kit/data/states';
import { useActionWithReload } from '@/kit/data/useActionWithReload';
import { useResource } from '@/kit/data/useResource';
import { Field } from '@/kit/forms/Field';
import { ScreenBody } from '@/kit/frames/Screen';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';

import { ApplicationCard, type RentalAction } from './ApplicationCard';
import { canCheckTenant, rentalSteps } from './steps';

/** The applications for the user's homes, with buttons to decide on them. */
export function LandlordView({ listingId }: { listingId: number | undefined }) {
  const rentals = useResource(() => Comms.landlord(listingId).then(readRentals));
  // One action serves the whole list, so its keys must contain the application's id: `screen 7` or
  // `7 accepted`. Without the id, a request for one application would mark the same button as busy
  // on every card.
  const action = useActionWithReload(rentals);
  const { error, notice } = action;
  return (
    <Loaded of={rentals}>
      {({ applications }) => (
        <ScreenBody footer={error || notice ? <Feedback error={error} notice={notice} /> : null}>
          {applications.length ? null : <Empty glyph={Inbox} title="لا طلبات إيجار بعد." />}
          <LazyRows items={applications} rowHeight={400}>
            {(application) => (
              <ApplicationCard
                key={application.id}
                application={application}
                action={action}
                title={joined(
                  [application.applicant, application.applicant_verified && '✓ هوية موثّقة'],
                  ' ',
                )}
                lead={
                  <Text userContent size={13} color={colors.ink2}>
                    {application.listing_title}
                  </Text>
                }
              >
                <Screening application={application} action={action} />
                <Decision application={application} action={action} />
              </ApplicationCard>
            )}
          </LazyRows>
        </ScreenBody>
      )}
    </Loaded>
  );
}

interface PartProps {
  application: TenantApplication;
  action: RentalAction;
}

/** The result of a partner's check of the tenant, or a button that requests it. */
function Screening({ application, action }: PartProps) {
  // The order of the cases matters. An existing request is shown whatever the consent or status,
  // then missing consent is explained, and only then is the button considered. A declined
  // application without consent therefore still shows the explanation, while one with consent and
  // no request shows nothing.
  const { id, screening_request, screening, consent_screening } = application;
  if (screening_request !== undefined) {
    // A request without an outcome counts as still running. Otherwise the outcome's label and the
    // partner's summary are joined with a dash.
    const result = screening?.outcome
      ? joined([labelOf(OUTCOMES, screening.outcome), screening.summary], ' — ')
      : translate('قيد التنفيذ لدى الشريك');
    return <Text userContent weight="medium">{`${translate('فحص المستأجر: ')}${result}`}</Text>;
  }
  if (!consent_screening) {
    return <Text color={colors.ink2}>المتقدم لم يوافق على فحص الخلفية.</Text>;
  }
  // Consent and the absence of a request are settled above, so what can still fail here is that
  // the landlord has no decision left.
  if (!canCheckTenant(application)) return null;
  const requestScreening = () =>
    action.runAndReload(
      `screen ${id}`,
      () => Comms.rentalAction({ action: 'screening', id }),
      'أُرسل طلب الفحص.',
    );
  return (
    <Button
      outline
      title="طلب فحص المستأجر عبر شريك"
      busy={action.busyWith(`screen ${id}`)}
      onPress={() => void requestScreening()}
    />
  );
}

const OUTCOMES = { pass: 'مناسب', review: 'يحتاج مراجعة', fail: 'غير مناسب' };

function Decision({ application, action }: PartProps) {
  const { id } = application;
  // This hook has to stay above the early return: the steps can run out after a reload, and React
  // needs the same hooks on every render. The note is shared by all the buttons of this card.
  const [note, setNote] = useState('');
  // A submitted application offers three steps, an accepted one can go back to the short list or
  // be declined, and a declined or withdrawn one offers none, which removes the message field too.
  const steps = rentalSteps(application, 'landlord');
  if (!steps.length) return null;
  // Sending one step locks the whole part, so the message can't change and no second decision can
  // start meanwhile. The key `${id} ${to}` is built in three places here, which must match. An
  // empty note is passed as undefined.
  return (
    <Locked while={steps.some(({ to }) => action.busyWith(`${id} ${to}`))}>
      <Field label="رسالة للمتقدم (اختياري)" maxLength={600} value={note} onChangeText={setNote} />
      <Box style={styles.steps}>
        {steps.map(({ label, to }) => (
          <Box key={to} style={styles.step}>
            <ActionButton
              title={label}
              kind={to === 'accepted' ? 'primary' : 'outline'}
              busy={action.busyWith(`${id} ${to}`)}
              onPress={() =>
                void action.runAndReload(`${id} ${to}`, () =>
                  Comms.rentalAction({ action: 'decide', id, status: to, note: note || undefined }),
                )
              }
            />
          </Box>
        ))}
      </Box>
    </Locked>
  );
}

const styles = {
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  step: { flexGrow: 1 },
} as const;
