import { useState } from 'react';

import type { MetaGovernorate } from '@/core/wire/meta';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { regions } from '@/locale/markets';
import { findMarketCity, marketCities } from '@/locale/places';

import type { SearchQuery } from '../query';
import type { Edit } from '../queryChanges';
import { marketIn, withCity, withGovernorate, withLocalCity } from './model';

export interface PartProps {
  value: SearchQuery;
  edit: Edit;
}

/** Pickers for a governorate and a city in it. */
export function EgyptCityFields({
  value,
  edit,
  govs,
}: PartProps & { govs: readonly MetaGovernorate[] }) {
  const cities = govs.find(({ id }) => id === value.gov)?.cities ?? [];
  return (
    <>
      <LabelledPicker
        label="المحافظة"
        value={value.gov}
        items={[{ value: undefined, label: 'كل المحافظات' }, ...govs.map(itemOf)]}
        onChange={(gov) => edit((now) => withGovernorate(now, gov))}
      />
      <LabelledPicker
        label="المدينة"
        value={value.city}
        items={[{ value: undefined, label: 'كل المدن' }, ...cities.map(itemOf)]}
        onChange={(city) => edit((now) => withCity(now, city, govs))}
      />
    </>
  );
}

const itemOf = ({ id, name }: { id: number; name: string }) => ({ value: id, label: name });

/** Chooses a city outside Egypt from a list, or by typing. */
export function CityAbroadFields({ value, edit }: PartProps) {
  const market = marketIn(value);
  const { name: country } = regions[market];
  const { localCity = '' } = value;
  const listed = findMarketCity(market, localCity);
  // The field keeps typed text even if it names a listed city: "جدة" may become "جدة القديمة".
  const [typed, setTyped] = useState('');

  function type(city: string): void {
    setTyped(city);
    edit((now) => withLocalCity(now, city));
  }

  return (
    <>
      <LabelledPicker
        label="المدينة"
        value={listed?.name ?? ''}
        items={[
          { value: '', label: `كل ${country}` },
          ...marketCities(market).map(({ name, region }) => ({
            value: name,
            label: `${name} · ${region}`,
          })),
        ]}
        onChange={(city) => edit((now) => withLocalCity(now, city))}
      />
      <Field
        label="أو اكتب اسم المدينة أو المنطقة"
        maxLength={100}
        value={listed && localCity !== typed ? '' : localCity}
        onChangeText={type}
      />
    </>
  );
}
