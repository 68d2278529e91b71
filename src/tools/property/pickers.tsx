import { useSession } from '@/core/SessionProvider';
import type { MetaSubcategory } from '@/core/wire/meta';
import { LabelledPicker } from '@/kit/controls/Picker';

interface KindPickerProps {
  label: string;
  /** The slug of a subcategory. */
  value: string;
  onChange: (sub: string) => void;
  /** The label of an item for all kinds. Without it the user has to choose one kind. */
  all?: string;
  /** Limits the kinds that are offered. */
  only?: (sub: string) => boolean;
}

export function KindPicker({ label, value, onChange, all, only = () => true }: KindPickerProps) {
  const kinds = useSession(
    ({ meta }) => meta.cats.find(({ slug }) => slug === 'real-estate')?.subs,
  );
  const items = (kinds ?? NO_KINDS)
    .filter(({ slug }) => only(slug))
    .map(({ slug, name }) => ({ value: slug, label: name }));
  return (
    <LabelledPicker
      label={label}
      value={value}
      items={all ? [{ value: '', label: all }, ...items] : items}
      onChange={onChange}
    />
  );
}

const NO_KINDS: MetaSubcategory[] = [];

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
