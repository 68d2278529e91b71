import { useIsFocused } from 'expo-router';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { TextDelaysRestart, useUnfinished } from '@/core/unfinished';
import type { PublishedListing } from '@/core/wire/publishing';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Screen } from '@/kit/frames/Screen';
import { useBackButton } from '@/kit/frames/useBackButton';
import { useLeave } from '@/kit/frames/useLeave';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { keepSame } from '@/lib/keepSame';
import { say } from '@/locale/say';

import { Fault } from '../fault';
import { submitListing } from '../submit/submitListing';
import { CheckErrorContext } from './CheckedField';
import type { Check } from './checks';
import type { ListingForm } from './form';
import type { Change, FormContext } from './formContext';
import { StepMarks } from './StepMarks';
import { STEPS } from './steps';
import { useDraft } from './useDraft';
import { useListingForm } from './useListingForm';

interface PublishFormProps {
  title: string;
  initialForm: ListingForm;
  context: FormContext;
  /** Key under which the uploads are stored, so that an interrupted one can continue. */
  uploadScope: string;
  /** Message that shows until the draft is saved. */
  note?: string;
  /** Error from loading the draft. Shows until a draft is saved. */
  error?: string;
  onDone: (listing: PublishedListing, form: ListingForm) => void;
  /** Called when the draft was changed in another form, which has the newer version. */
  onOutdated?: () => void;
}

export function PublishForm({
  title,
  initialForm,
  context,
  uploadScope,
  note,
  error,
  onDone,
  onOutdated,
}: PublishFormProps) {
  const [form, changeForm] = useListingForm(initialForm, context.home);
  const [checkError, setCheckError] = useState<Fault | null>(null);
  const draft = useDraft(form, context.draftScope, error);
  const action = useAction();
  const [progress, setProgress] = useState<number | null>(null);
  const { step } = form;
  const { View } = STEPS[step]!;
  const isLastStep = step === STEPS.length - 1;
  const firstStep = context.editedListing ? 1 : 0;
  const isSending = action.busyWith('send');

  function set(change: Change): void {
    // The error disappears once the user changes something: `run` clears its text.
    if (checkError) void action.run(() => setCheckError(null));
    changeForm(change);
  }

  /** Runs a check. Its error shows above the button and marks the field. */
  function runCheck(check: Check, form: ListingForm): ListingForm {
    try {
      return check(form, context);
    } catch (fault) {
      setCheckError(fault instanceof Fault ? fault : null);
      throw fault;
    }
  }

  const scroll = useRef<ScrollView>(null);
  useLayoutEffect(() => scroll.current?.scrollTo({ y: 0, animated: false }), [step]);

  const leave = useLeave();
  function goBack(): void {
    if (isSending) return;
    if (step > firstStep) void action.run(() => set({ step: step - 1 }));
    else leave();
  }
  // On the first step the navigator handles Android's back button, which can also close the app.
  useBackButton(goBack, isSending || step > firstStep);
  // `keepSame` returns `initialForm` itself if the form still has the same values.
  const isChanged = keepSame(initialForm, { ...form, step: firstStep }) !== initialForm;
  useUnsaved(context.editedListing !== undefined && isChanged);
  const inFront = useIsFocused();
  // A restart of the app would lose text that has no saved draft, and would interrupt a user who is writing.
  const delaysRestart = inFront || !draft.isKept;
  useUnfinished(delaysRestart && isChanged);

  const reportOutdated = useEffectEvent(() => onOutdated?.());
  // Text that couldn't be saved as a draft exists only in this form, so it must not be replaced.
  const isStale = inFront && draft.isKept && draft.isOutdated && !action.busy;
  useEffect(() => {
    if (isStale) reportOutdated();
  }, [isStale]);

  const goToNextStep = () => set({ ...checkSteps(), step: step + 1 });

  async function send(): Promise<void> {
    setProgress(null);
    const checkedForm = checkSteps();
    const listing = await submitListing({
      form: checkedForm,
      context,
      uploadScope,
      onProgress: setProgress,
    });
    draft.finish();
    onDone(listing, checkedForm);
  }

  /** Checks the steps so far and opens the first one with an error, such as after a market change. */
  function checkSteps(): ListingForm {
    let checkedForm = form;
    STEPS.slice(0, step + 1).forEach(({ check }, index) => {
      try {
        checkedForm = runCheck(check, checkedForm);
      } catch (fault) {
        changeForm({ step: Math.max(index, firstStep) });
        throw fault;
      }
    });
    return checkedForm;
  }

  const sendText = context.editedListing ? 'حفظ التعديلات' : 'نشر الإعلان';
  return (
    <Locked while={isSending}>
      <Screen
        title={title}
        scrollRef={scroll}
        onBack={goBack}
        footer={
          <>
            <Feedback error={action.error || draft.error} />
            {!isSending || progress === null ? null : (
              <Text
                accessibilityRole="progressbar"
                color={colors.ink2}
              >{`رفع الصور: ${Math.round(progress * 100)}%`}</Text>
            )}
            <Button
              title={isLastStep ? sendText : say('متابعة', 'Continue')}
              // Photos that are still being prepared would be missing from the listing.
              busy={isSending || (isLastStep && action.busyWith('photos'))}
              onPress={() =>
                void (isLastStep ? action.run('send', send) : action.run(goToNextStep))
              }
            />
          </>
        }
      >
        {step ? <StepMarks step={step} /> : null}
        <CheckErrorContext value={checkError}>
          <TextDelaysRestart value={delaysRestart}>
            <View form={form} context={context} set={set} action={action} />
          </TextDelaysRestart>
        </CheckErrorContext>
        {context.editedListing ? null : (
          <Text accessibilityLiveRegion="polite" size={12} color={colors.ink2}>
            {draft.note || note || ''}
          </Text>
        )}
      </Screen>
    </Locked>
  );
}
