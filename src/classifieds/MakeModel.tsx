import { Picker } from '@/kit/controls/Picker';
import { plainItems } from '@/lib/collections';

import { makeNames, modelNames } from './carMakes';

interface MakeModelProps {
  make: string;
  model: string;
  onChange: (car: { make: string; model: string }) => void;
  /** What it is called to choose no make, where that can be done. */
  anyMake?: string;
  anyModel?: string;
}

/** A car, from the list. */
export function MakeModel({
  make,
  model,
  onChange,
  anyMake,
  anyModel = 'اختر الموديل',
}: MakeModelProps) {
  return (
    <>
      <Picker
        label="الماركة"
        value={make}
        items={[...(anyMake ? [{ value: '', label: anyMake }] : []), ...plainItems(makeNames())]}
        onChange={(next) => onChange({ make: next, model: '' })}
      />
      {make ? (
        <Picker
          label="الموديل"
          value={model}
          items={[{ value: '', label: anyModel }, ...plainItems(modelNames(make))]}
          onChange={(next) => onChange({ make, model: next })}
        />
      ) : null}
    </>
  );
}
