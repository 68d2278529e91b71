import { Picker } from '@/kit/controls/Picker';
import { plainItems } from '@/lib/collections';

import { makeNames, modelNames } from './carMakes';

interface MakeModelProps {
  make: string;
  model: string;
  onChange: (car: { make: string; model: string }) => void;
  /** The label of the choice "any make", which is offered only if this is set. */
  anyMake?: string;
  anyModel?: string;
}

/** Pickers for a car's make and model. */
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
