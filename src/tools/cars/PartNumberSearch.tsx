/*
 * Searches for car parts by part number and shows the answer below the form. The typed text, the
 * last answer and the state of the request are kept apart, so typing a new number leaves the old
 * list visible until another search succeeds.
 */
import { useState } from 'react';

import { vtGet } from '@/core/topics';
import { readPartsResult, type PartsResult } from '@/core/wire/autos';
import { Button } from '@/kit/controls/Button';
import { Feedback } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { Field } from '@/kit/forms/Field';
import { FormResult } from '@/kit/forms/FormResult';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { PartsList } from './PartsList';

export function PartNumberSearch() {
  const [partNumber, setPartNumber] = useState('');
  const [parts, setParts] = useState<PartsResult | null>(null);
  const { run, busy, error } = useAction();
  // Sends the number as typed. The button strips other characters only to count: 'A-1' has two
  // letters or digits and keeps it disabled, 'A-12' has three and enables it. If the request or
  // the reading fails, `setParts` isn't reached and the former parts stay.
  const search = () =>
    run(async () => setParts(readPartsResult(await vtGet('autos', 'parts', { part: partNumber }))));
  return (
    <>
      <Text size={13} color={colors.ink2}>
        اكتب رقم القطعة الأصلي (OEM) كما هو؛ نتجاهل المسافات والشرطات، ونضيف الأرقام المقابلة
        المعتمدة.
      </Text>
      <Field
        label="رقم القطعة"
        autoCapitalize="characters"
        autoCorrect={false}
        maxLength={40}
        value={partNumber}
        onChangeText={setPartNumber}
      />
      <Button
        title="بحث"
        busy={busy}
        disabled={partNumber.replace(/[^A-Za-z0-9]/g, '').length < 3}
        onPress={() => void search()}
      />
      <Feedback error={error} />
      <FormResult result={parts}>{parts ? <PartsList parts={parts} /> : null}</FormResult>
    </>
  );
}
