/*
 * Renders two dependent pickers for a car and reports make and model together through one
 * callback. The parent holds the selection, in which an empty string means that nothing is chosen.
 */
import { makeNames, modelNames } from '@/catalog/carMakes';
import { Picker } from '@/kit/Picker';
import { plainItems } from '@/lib/collections';

interface MakeModelProps {
  make: string;
  model: string;
  onChange: (car: { make: string; model: string }) => void;
  /** For a search: no make is all of them. */
  all?: boolean;
}

/**
 * The model list depends on the make, so a new make resets the model to '', and without a make the
 * second picker isn't rendered. `all` adds an empty first make and rewords the empty model.
 */
export function MakeModel({ make, model, onChange, all = false }: MakeModelProps) {
  return (
    <>
      <Picker
        label="الماركة"
        value={make}
        items={[...(all ? [{ value: '', label: 'كل الماركات' }] : []), ...plainItems(makeNames())]}
        onChange={(next) => onChange({ make: next, model: '' })}
      />
      {make ? (
        <Picker
          label="الموديل"
          value={model}
          items={[
            { value: '', label: all ? 'كل الموديلات' : 'اختر الموديل' },
            ...plainItems(modelNames(make)),
          ]}
          onChange={(next) => onChange({ make, model: next })}
        />
      ) : null}
    </>
  );
}
