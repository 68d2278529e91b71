/*
 * Shows one device service request with its status, quote, appointment and history, and offers the
 * steps that the current member may take. The member's side and the request's status together
 * select the buttons from `SERVICE_STEPS`. Most steps are sent at once through `act`, but sending
 * a quote first opens a form for the amount. Bookable times are a separate case, shown to the
 * customer alone once the quote is accepted.
 */
import { money } from '@/core/amounts';
import type { DeviceServiceRequest } from '@/core/wire/specialists/devices';
import { Card } from '@/kit/content/Card';
import { Pill } from '@/kit/content/Pill';
import { Button } from '@/kit/controls/Button';
import { StepButtons } from '@/kit/controls/StepButtons';
import { momentText } from '@/kit/look/format';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import type { Tone } from '@/kit/look/tones';
import { ui } from '@/kit/look/ui';
import { entryOf } from '@/lib/collections';
import { stepsFor } from '@/lib/steps';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';

import { specialistLabel } from '../labels';
import { useSpecialistWorkspace, type SpecialistWorkspace } from '../workspace';
import { BOOKABLE_STATUS, SERVICE_STEPS, sideOf } from './steps';

/**
 * Each action has a key made of the request's id and its target, such as "7 accepted" or "7 12"
 * for a slot. The same key goes to `act` and `busyWith`, so only the pressed button shows as busy;
 * the two must stay in step.
 */
export function ServiceCard({ service }: { service: DeviceServiceRequest }) {
  const workspace = useSpecialistWorkspace();
  const { state, me, act, busyWith } = workspace;
  const { id, offer, type, description, status, quote, currency, appointment, history } = service;
  const side = sideOf(service, me.id);
  // Undefined if the device isn't among the loaded offers; the card then leaves out the line with
  // its title.
  const deviceTitle = state.offers.find((device) => device.id === offer)?.title;
  // Slots belong to a device, not to a request, so they are matched by offer.
  const slots =
    side === 'customer' && status === BOOKABLE_STATUS
      ? state.slots.filter((slot) => slot.offer === offer)
      : [];
  return (
    <Card>
      <Box style={ui.between}>
        <Text weight="bold" size={17}>
          {specialistLabel(type)}
        </Text>
        <Pill label={specialistLabel(status)} tone={entryOf(TONES, status)} />
      </Box>
      {deviceTitle ? (
        <Text userContent weight="medium" color={colors.ink2}>
          {deviceTitle}
        </Text>
      ) : null}
      <Text userContent>{description}</Text>
      {quote > 0 ? <Text weight="medium">{`عرض تجريبي: ${money(quote, currency)}`}</Text> : null}
      {appointment ? (
        <Text>{`موعد الخدمة: ${momentText(appointment.at)} · ${counted(appointment.duration, 'دقيقة')}`}</Text>
      ) : null}
      {slots.map((slot) => (
        <Button
          key={slot.id}
          outline
          title={`احجز موعد ${momentText(slot.at)}`}
          busy={busyWith(`${id} ${slot.id}`)}
          onPress={() =>
            void act('service.book', { id, slot: slot.id }, { key: `${id} ${slot.id}` })
          }
        />
      ))}
      <StepButtons
        steps={stepsFor(SERVICE_STEPS, status, side, undefined)}
        isBusy={({ to }) => busyWith(`${id} ${to}`)}
        onTake={({ to, extraFields }) =>
          to === 'quoted'
            ? openQuoteForm(workspace, id)
            : void act(
                'service.transition',
                { id, status: to, ...extraFields },
                { key: `${id} ${to}` },
              )
        }
      />
      <Box>
        {history.map((step) => (
          <Text key={step.at + step.status} userContent size={12} color={colors.ink2}>
            {joined([momentText(step.at), specialistLabel(step.status)])}
          </Text>
        ))}
      </Box>
    </Card>
  );
}

/**
 * Takes the place of a direct `act` for the step to "quoted", because that step needs an amount.
 */
function openQuoteForm({ open, send }: SpecialistWorkspace, id: DeviceServiceRequest['id']): void {
  // Amounts are in minor units, so the form starts at 100.00.
  open({
    title: 'عرض الخدمة',
    fields: [{ key: 'quote', label: 'قيمة العرض', kind: 'money', min: 0 }],
    initial: { quote: 100_00 },
    // An emptied field is sent as 0, and the card shows a quote only if it is above 0.
    // `simulateProvider` is set here because the step's `extraFields` don't pass through this
    // form.
    save: ({ quote }) =>
      send('service.transition', {
        id,
        status: 'quoted',
        quote: quote ?? 0,
        simulateProvider: false,
      }),
  });
}

/**
 * Statuses without an entry, such as "accepted" and "working", get no tone from this table.
 */
const TONES: Partial<Record<string, Tone>> = {
  requested: 'amber',
  quoted: 'blue',
  ready: 'mint',
  completed: 'green',
  cancelled: 'grey',
};
