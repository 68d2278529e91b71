/*
 * Renders form fields, presses and types as a user would, and checks what is then on the screen.
 * Small components around the fields hold the state, because a field shows the value that is
 * handed back to it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { Button } from '../controls/Button';
import { Field, type FieldProps } from './Field';
import { FormFields } from './FormFields';
import type { FieldKind } from './formModel';
import { useForm } from './useForm';

function NameForm() {
  const form = useForm([{ key: 'name', label: 'الاسم', required: 'اكتب اسمك.' }]);
  return (
    <>
      <FormFields form={form} />
      <Button title="حفظ" onPress={() => void form.submit(() => undefined)} />
    </>
  );
}

// The name is never filled in, so both presses are refused with the same sentence.
test('each refusal renders a new error text, since screen readers do not announce an old one', async () => {
  render(<NameForm />);
  const errorAfterSaving = async () => {
    await act(async () => fireEvent.press(screen.getByText('حفظ')));
    return screen.getByText('اكتب اسمك.');
  };
  // `toBe` compares the elements themselves, so the same words in a reused element would fail. The
  // first press has ended before the second begins.
  expect(await errorAfterSaving()).not.toBe(await errorAfterSaving());
});

/**
 * Stores only what `onChangeText` reports, so after a refused change the old value is still shown.
 */
function StatefulField({ first, ...field }: FieldProps & { first: string }) {
  const [value, setValue] = useState(first);
  return <Field label="رقم" value={value} onChangeText={setValue} {...field} />;
}

// "13 500 000 000" has 14 characters but 11 digits, so it just fits. With 13 digits already there,
// the limit rises to 13: 12 digits are accepted, 14 refused.
test.each([
  // The price of a flat in Lebanese pounds.
  ['', '13 500 000 000', '13 500 000 000'],
  ['', '١٠٠ ٠٠٠', '100 000'],
  ['12345678901', '123456789012', '12345678901'],
  // A number that is already longer than the limit can get shorter, but not longer.
  ['1234567890123', '123456789012', '123456789012'],
  ['1234567890123', '12345678901234', '1234567890123'],
])(
  'Field with maxLength 11 refuses longer numbers instead of cutting them: "%s", then "%s"',
  (first, text, result) => {
    render(<StatefulField first={first} keyboardType="number-pad" maxLength={11} />);
    const field = screen.getByLabelText('رقم');
    // With `maxLength` Android would cut the text before the app gets it.
    expect(field.props.maxLength).toBeUndefined();
    fireEvent.changeText(field, text);
    expect(field.props.value).toBe(result);
  },
);

/**
 * Uses a real form, so that pasted text takes the same path as on a screen.
 */
function OneField({ kind }: { kind: FieldKind }) {
  return <FormFields form={useForm([{ key: 'it', label: 'خانة', kind }])} />;
}

// The other number in a message may stand before the code or after it, and a code split by a space
// is joined. The last case shows that plain text keeps the direction marks that an email or link
// loses.
test.each([
  ['code', 'لديك 5 دقائق لكتابة 123456', '123456'],
  ['code', '123 456 رمزك، صالح 10 دقائق', '123456'],
  ['code', '١٢٣٤', '1234'],
  ['email', '\u2066mona@mail.example\u2069', 'mona@mail.example'],
  ['link', '\u200Ehttps://shop.example', 'https://shop.example'],
  ['text', 'منى \u2066M\u2069', 'منى \u2066M\u2069'],
] as const)('FormFields cleans text pasted into a %s field: "%s"', (kind, pasted, result) => {
  render(<OneField kind={kind} />);
  fireEvent.changeText(screen.getByLabelText('خانة'), pasted);
  expect(screen.getByLabelText('خانة')).toHaveProp('value', result);
});
