import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Button } from '../controls/Button';
import { FormFields } from './FormFields';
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

test('what is wrong comes anew with each refusal: a screen reader says nothing that stood there', async () => {
  render(<NameForm />);
  const refused = async () => {
    await act(async () => fireEvent.press(screen.getByText('حفظ')));
    return screen.getByText('اكتب اسمك.');
  };
  expect(await refused()).not.toBe(await refused());
});
