/*
 * The controls with which a partner works on one request. The status of the request and the kind
 * of service decide which steps are possible, and each step gets a button with the fields it
 * needs. One form holds the fields of all steps, while the states of the checks are kept beside
 * it. Each button builds its own request body when pressed and runs it through the shared
 * `action`, which then reloads the queue.
 */
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import type { PartnerServiceKind, PartnerServiceRequest } from '@/core/wire/partnerServices';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Picker } from '@/kit/controls/Picker';
import type { useActionWithReload } from '@/kit/data/useActionWithReload';
import { FormFields } from '@/kit/forms/FormFields';
import { typedIn, type FormField } from '@/kit/forms/formModel';
import { useForm } from '@/kit/forms/useForm';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Box, Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { choicesOf } from '@/lib/collections';
import { say } from '@/locale/say';

import { CHECK_STATES, hasBattery, stepOf } from './steps';

interface PartnerWorkProps {
  request: PartnerServiceRequest;
  /** Undefined if this version of the app doesn't know the kind of service. */
  kind: PartnerServiceKind | undefined;
  action: ReturnType<typeof useActionWithReload>;
}

/** Lets a partner start a request, offer a price, report the result, or reject it. */
export function PartnerWork({ request, kind, action }: PartnerWorkProps) {
  const { id } = request;
  // For an unknown kind, the lists are empty and `takesOffers` is false. The partner then gets no
  // offer step and no checks, but can still start or reject the request.
  const { outcomes = [], checks = [], offers: takesOffers = false } = kind ?? {};
  const form = useForm(fieldsFor(request.kind, outcomes));
  // Holds only the checks that the partner has changed; `stateOf` fills in the rest.
  const [checkStates, setCheckStates] = useState<Record<string, string>>({});
  const possibleStep = (name: string) => stepOf(name, request, 'partner', takesOffers);
  const startStep = possibleStep('start');
  const offerStep = possibleStep('offer');
  const resultStep = possibleStep('result');
  const rejectStep = possibleStep('reject');
  // These are the raw entries, not the result of `typedIn`. An invalid number in another field
  // therefore can't stop the partner from rejecting the request.
  const { reason, summary } = form.entries;
  // Hooks must run in the same order at each render, so this one stands before the early return.
  // Only a typed summary counts as unsaved work, and only while a result can still be reported.
  useUnsaved(Boolean(resultStep && summary) && !action.busy);
  // Every open request allows this step, so without it the request is closed.
  if (!resultStep) return null;

  const stateOf = (check: string) => checkStates[check] ?? 'untested';
  // Called at the press, so it reads the current entries. The note is sent as an empty string if
  // it was left out, and an offer is valid for 7 days.
  function offerFields() {
    const { amount, offerNote = '' } = typedIn(form);
    return { amount, note: offerNote, validDays: 7 };
  }
  // The states are built from the checks of the kind and not from `checkStates`, so that untouched
  // checks are sent as 'untested'. With the checks engine and papers, and only engine set to
  // 'pass', the result is { engine: 'pass', papers: 'untested' }.
  function resultFields() {
    const { outcome, battery, odometer, summary = '' } = typedIn(form);
    const states = Object.fromEntries(checks.map(([key]) => [key, stateOf(key)]));
    return { result: { outcome, battery, odometer, summary, checks: states } };
  }
  // The request id is part of the key, because the cards of the queue share one action. Offering
  // on request 7 gives "7 offer" and leaves the buttons of request 8 alone.
  const keyOf = (step: string) => `${id} ${step}`;
  // Builds the props that the buttons of all four steps share. `fields` is called inside the
  // function given to `runAndReload`, so an error thrown by `typedIn` reaches the action and is
  // shown like a failed request.
  const buttonProps = (
    { action: name, label, doneText }: typeof resultStep,
    fields?: () => object,
  ) => ({
    title: label,
    busy: action.busyWith(keyOf(name)),
    onPress: () =>
      void action.runAndReload(
        keyOf(name),
        () => Comms.serviceAction({ action: name, id, ...fields?.() }),
        doneText,
      ),
  });

  // One running step locks the controls of this request, so that a second step can't be sent
  // before the reload. Where a button has its own `title`, it stands after the spread props and
  // replaces the label from there.
  return (
    <Locked while={PARTNER_ACTIONS.some((step) => action.busyWith(keyOf(step)))}>
      {startStep ? (
        <Button outline {...buttonProps(startStep)} title={say(startStep.label, 'Start work')} />
      ) : null}
      {offerStep ? (
        <>
          <FormFields form={form} only={['amount', 'offerNote']} />
          <Button {...buttonProps(offerStep, offerFields)} />
        </>
      ) : null}
      <SectionTitle title="اعتماد النتيجة" />
      <FormFields form={form} only={['outcome']} />
      {checks.map(([key, label]) => (
        <Box key={key} style={ui.between}>
          <Text style={styles.grow}>{label}</Text>
          <Box style={styles.state}>
            <Picker
              label={label}
              value={stateOf(key)}
              items={STATES}
              onChange={(state) => setCheckStates((states) => ({ ...states, [key]: state }))}
            />
          </Box>
        </Box>
      ))}
      <FormFields form={form} only={['battery', 'odometer', 'summary']} />
      <Button {...buttonProps(resultStep, resultFields)} />
      {rejectStep ? (
        <>
          <FormFields form={form} only={['reason']} />
          <Button
            outline
            {...buttonProps(rejectStep, () => ({ note: reason }))}
            title={say(rejectStep.label, 'Can’t complete request')}
          />
        </>
      ) : null}
      <Text size={13} color={colors.ink2}>
        لإرفاق تقرير PDF أو صور استخدم لوحة الشركاء على الموقع أو أرسلها لفريق تافريو.
      </Text>
    </Locked>
  );
}

/**
 * The steps that lock the card while they run. A new step for partners must be added here too, or
 * the other controls stay usable during it.
 */
const PARTNER_ACTIONS = ['start', 'offer', 'result', 'reject'];

const STATES = choicesOf(CHECK_STATES);

/** All fields of the form. Each button sends only its own part. */
function fieldsFor(kind: string, outcomes: PartnerServiceKind['outcomes']): FormField[] {
  const digits = { keyboardType: 'numeric' } as const;
  // The battery and odometer fields exist only for the kinds that need them. PartnerWork still
  // names both keys in `only` for each kind, so this list alone decides whether they appear.
  return [
    { key: 'amount', label: 'قيمة العرض بالجنيه', keyboard: digits },
    { key: 'offerNote', label: 'تفاصيل العرض', maxLength: 500 },
    {
      key: 'outcome',
      label: 'النتيجة',
      kind: 'choice',
      items: outcomes.map(([value, label]) => ({ value, label })),
    },
    ...(hasBattery(kind) ? [{ key: 'battery', label: 'صحة البطارية %', keyboard: digits }] : []),
    ...(kind === 'car_inspection'
      ? [{ key: 'odometer', label: 'قراءة العداد كم', keyboard: digits }]
      : []),
    { key: 'summary', label: 'ملخص التقرير (يظهر للعميل)', kind: 'lines', maxLength: 3000 },
    { key: 'reason', label: 'سبب التعذّر (إن وُجد)' },
  ];
}

const styles = { grow: { flex: 1 }, state: { width: 160 } } as const;
