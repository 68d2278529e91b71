/*
 * Types a text into a `NumberField` whose parent stores each reported value, then checks both the
 * text that stays visible and the number that was reported.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { NumberField } from './RangeFields';

const onChange = jest.fn();

function YearField({ decimal }: { decimal: boolean }) {
  const [year, setYear] = useState<number>();
  return (
    <NumberField
      label="السنة"
      value={year}
      decimal={decimal}
      onChange={(value) => {
        onChange(value);
        // Passing the value back matters: the field keeps the typed text only while it still reads
        // as `value`.
        setYear(value);
      }}
    />
  );
}

// Otherwise `lastCall` could come from an earlier row.
beforeEach(() => onChange.mockClear());

test.each([
  ['whole', '12a3', '12a3', NaN],
  ['whole', '٣٠٠', '300', 300],
  ['whole', '1,500', '1,500', 1500],
  ['whole', '1,6', '1,6', NaN],
  ['whole', '1.6', '1.6', NaN],
  ['decimal', '١٢٫', '12٫', 12],
  ['decimal', '12.5', '12.5', 12.5],
  ['decimal', '1,6', '1,6', 1.6],
  ['decimal', '12.5.', '12.5.', NaN],
  ['decimal', '85.000', '85.000', NaN],
])('NumberField (%s) shows "%s" as "%s" and returns %d', (kind, text, shownText, number) => {
  render(<YearField decimal={kind === 'decimal'} />);
  fireEvent.changeText(screen.getByLabelText('السنة'), text);
  expect(screen.getByLabelText('السنة').props.value).toBe(shownText);
  // `toBe` compares with `Object.is`, so NaN matches NaN.
  expect(onChange.mock.lastCall?.[0]).toBe(number);
});
