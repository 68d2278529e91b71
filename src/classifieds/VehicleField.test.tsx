import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { PickerProps } from '@/kit/controls/Picker';

import { OTHER } from './carMakes';
import { VehicleField } from './VehicleField';

let picker: PickerProps<string>;
// The mock draws nothing, so any display value found on the screen belongs to the text field.
jest.mock('@/kit/controls/Picker', () => ({
  LabelledPicker: (props: PickerProps<string>) => {
    picker = props;
    return null;
  },
}));

test('a model that the list lacks shows in a text field, which closes when one is picked', () => {
  const onChange = jest.fn();
  const modelField = (model: string) => (
    <VehicleField
      filter
      sub="cars-sale"
      field={{ key: 'model', label: 'الموديل', type: 'text' }}
      attrs={{ brand: 'كيا', model }}
      onChange={onChange}
    />
  );
  const { rerender } = render(modelField('سيد'));
  expect(picker.value).toBe(OTHER);
  expect(picker.items.map((item) => item.label)).toEqual(
    expect.arrayContaining(['الكل', 'ريو', 'أخرى (اكتب)']),
  );
  fireEvent.changeText(screen.getByDisplayValue('سيد'), 'سيد 2');
  expect(onChange).toHaveBeenLastCalledWith('سيد 2');

  // The mocked `onChange` does not change `attrs`, so the new model has to be passed in by a
  // rerender, as a parent would do.
  act(() => picker.onChange('ريو'));
  rerender(modelField('ريو'));
  expect(picker.value).toBe('ريو');
  expect(screen.queryByDisplayValue('ريو')).toBeNull();

  act(() => picker.onChange(OTHER));
  expect(onChange).toHaveBeenLastCalledWith('');
});
