/*
 * Two boxes that send a typed number to the account API and show the reply as a line of text under
 * the button. VinBox and ImeiBox supply only the texts, the field settings and an `ask` function
 * that turns a number into an answer. LookupBox keeps the number and the answer in its own state
 * and runs `ask` through the `action` it is given. It catches no errors itself, so a rejected
 * `ask` passes on to that action.
 */
import { useState } from 'react';

import { Comms } from '@/core/accountApi';
import { readImei, readVin } from '@/core/wire/partnerServices';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import type { useActionWithReload } from '@/kit/data/useActionWithReload';
import { Field, type FieldProps } from '@/kit/forms/Field';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { digitsIn } from '@/lib/digits';
import { translate } from '@/locale/translate';

import { vinText } from './model';

interface ActionProps {
  action: ReturnType<typeof useActionWithReload>;
}

/** Looks up the maker and model year of a car by its VIN. */
export const VinBox = ({ action }: ActionProps) => (
  <LookupBox
    action={action}
    title="فك رقم الشاسيه (VIN) فورًا"
    field={{ label: 'VIN — 17 خانة', maxLength: 20, autoCapitalize: 'characters' }}
    button="فك الرقم"
    ask={async (vin) => vinText(readVin(await Comms.vin(vin)))}
  />
);

/** Checks whether the IMEI of a phone is valid. */
export const ImeiBox = ({ action }: ActionProps) => (
  <LookupBox
    action={action}
    title="التحقق من صحة IMEI"
    field={{
      label: 'IMEI — اطلب \u200E*#06#\u200E على الهاتف',
      maxLength: 17,
      keyboardType: 'number-pad',
    }}
    button="تحقق"
    ask={async (imei) => {
      // `digitsIn` is applied here and not while typing, so the field keeps showing what the user
      // entered.
      const { tac, reportingBody } = readImei(await Comms.imei(digitsIn(imei)));
      return translate(
        `الرقم صالح البنية · TAC ${tac} · جهة الاعتماد: ${reportingBody}. ` +
          'حالة الحظر وقفل التنشيط تحتاج «فحص IMEI» عبر شريك.',
      );
    }}
  />
);

interface LookupBoxProps extends ActionProps {
  title: string;
  field: FieldProps;
  button: string;
  /** Returns the answer as a text. */
  ask: (number: string) => Promise<string>;
}

function LookupBox({ action, title, field, button, ask }: LookupBoxProps) {
  const [number, setNumber] = useState('');
  const [answer, setAnswer] = useState('');
  /** Like every action of this page, a look-up reloads the page. */
  const lookUp = () => {
    // Cleared before the request starts, so that an old answer never stands under a new number
    // while it is being looked up, or after the look-up has failed.
    setAnswer('');
    // The button title doubles as the busy key. Boxes that share one action therefore need
    // different titles, or both would show as busy.
    return action.runAndReload(button, async () => setAnswer(await ask(number)));
  };
  return (
    <Section title={title}>
      <Field {...field} value={number} onChangeText={(text) => setNumber(text.toUpperCase())} />
      <Button outline title={button} busy={action.busyWith(button)} onPress={() => void lookUp()} />
      {answer ? (
        <Text userContent accessibilityLiveRegion="polite" weight="medium" color={colors.navy}>
          {answer}
        </Text>
      ) : null}
    </Section>
  );
}
