import { useSession } from '@/core/SessionProvider';
import type { MetaSubcategory } from '@/core/wire/meta';
import { LabelledPicker } from '@/kit/controls/Picker';

interface SubcategoryPickerProps {
  label: string;
  /** The slug of a subcategory. */
  value: string;
  onChange: (sub: string) => void;
  /** The label of an item for all subcategories. Without it the user has to choose one. */
  allLabel?: string;
  /** Whether a subcategory is offered; by default all are. */
  accepts?: (sub: string) => boolean;
}

export function SubcategoryPicker({
  label,
  value,
  onChange,
  allLabel,
  accepts = () => true,
}: SubcategoryPickerProps) {
  const subcategories = useSession(
    ({ meta }) => meta.cats.find(({ slug }) => slug === 'real-estate')?.subs,
  );
  const items = (subcategories ?? NO_SUBCATEGORIES)
    .filter(({ slug }) => accepts(slug))
    .map(({ slug, name }) => ({ value: slug, label: name }));
  return (
    <LabelledPicker
      label={label}
      value={value}
      items={allLabel ? [{ value: '', label: allLabel }, ...items] : items}
      onChange={onChange}
    />
  );
}

const NO_SUBCATEGORIES: MetaSubcategory[] = [];

/** The ids of a governorate and a city, as text. An empty id means all of them. */
export interface Place {
  gov: string;
  city: string;
}

export const EVERYWHERE: Place = { gov: '', city: '' };

interface PlacePickersProps extends Place {
  onChange: (place: Place) => void;
}

export function PlacePickers({ gov, city, onChange }: PlacePickersProps) {
  const govs = useSession(({ meta }) => meta.govs);
  const cities = govs.find(({ id }) => String(id) === gov)?.cities ?? [];
  return (
    <>
      <LabelledPicker
        label="المحافظة"
        value={gov}
        items={[{ value: '', label: 'كل مصر' }, ...govs.map(itemOf)]}
        onChange={(next) => onChange({ gov: next, city: '' })}
      />
      {gov ? (
        <LabelledPicker
          label="المدينة / المنطقة"
          value={city}
          items={[{ value: '', label: 'كل المحافظة' }, ...cities.map(itemOf)]}
          onChange={(next) => onChange({ gov, city: next })}
        />
      ) : null}
    </>
  );
}

const itemOf = ({ id, name }: { id: number; name: string }) => ({ value: String(id), label: name });
