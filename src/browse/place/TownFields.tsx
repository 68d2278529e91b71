/*
 * Offers the fields for choosing a town, with one component for Egypt and one for the other
 * markets. Egyptian cities are chosen by id within a governorate, cities abroad by name. Changes
 * go to `edit` as functions of the query, so they don't build on the `value` of the last render.
 */
import { useState } from 'react';

import type { MetaGovernorate } from '@/core/wire/meta';
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { regions } from '@/locale/markets';
import { findMarketCity, marketCities } from '@/locale/places';

import type { SearchQuery } from '../query';
import type { Edit } from '../queryChanges';
import { marketIn, withCity, withGovernorate, withLocalCity } from './model';

export interface PlaceFieldsProps {
  value: SearchQuery;
  edit: Edit;
}

/** Pickers for a governorate and a city in it. */
export function EgyptCityFields({
  value,
  edit,
  govs,
}: PlaceFieldsProps & { govs: readonly MetaGovernorate[] }) {
  // Without a governorate the list is empty, and the city picker offers just "all cities".
  const cities = govs.find(({ id }) => id === value.gov)?.cities ?? [];
  return (
    <>
      <LabelledPicker
        label="المحافظة"
        value={value.gov}
        items={[{ value: undefined, label: 'كل المحافظات' }, ...govs.map(itemOf)]}
        onChange={(gov) => edit((query) => withGovernorate(query, gov))}
      />
      <LabelledPicker
        label="المدينة"
        value={value.city}
        items={[{ value: undefined, label: 'كل المدن' }, ...cities.map(itemOf)]}
        onChange={(city) => edit((query) => withCity(query, city, govs))}
      />
    </>
  );
}

const itemOf = ({ id, name }: { id: number; name: string }) => ({ value: id, label: name });

/** Chooses a city outside Egypt from a list, or by typing. */
export function CityAbroadFields({ value, edit }: PlaceFieldsProps) {
  const market = marketIn(value);
  const { name: country } = regions[market];
  const { localCity = '' } = value;
  // Undefined for a typed name that isn't in the market's list. The picker then shows its first
  // item, and the field shows the name.
  const listedCity = findMarketCity(market, localCity);
  // The field keeps typed text even if it names a listed city: "جدة" may become "جدة القديمة".
  const [typedCity, setTypedCity] = useState('');

  // Remembers the text to tell typing from picking. After picking "الرياض", `typedCity` is still
  // '', so the field stays empty; after typing it, the two are equal and the field keeps the text.
  function typeCity(city: string): void {
    setTypedCity(city);
    edit((query) => withLocalCity(query, city));
  }

  return (
    <>
      <LabelledPicker
        label="المدينة"
        value={listedCity?.name ?? ''}
        items={[
          { value: '', label: `كل ${country}` },
          ...marketCities(market).map(({ name, region }) => ({
            value: name,
            label: `${name} · ${region}`,
          })),
        ]}
        onChange={(city) => edit((query) => withLocalCity(query, city))}
      />
      <Field
        label="أو اكتب اسم المدينة أو المنطقة"
        maxLength={100}
        value={listedCity && localCity !== typedCity ? '' : localCity}
        onChangeText={typeCity}
      />
    </>
  );
}
