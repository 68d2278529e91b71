/*
 * Asks where the item is, in one of two forms: governorate and city by id in Egypt, or a city name
 * and region as text in other markets. PlaceFields chooses between them by `country` and can fill
 * either from the phone's position. That search takes time, so its result is applied only if the
 * place is still as it was at the tap. StreetFields is separate and writes district and street
 * into the listing's attributes.
 */
import LocateFixed from 'lucide-react-native/icons/locate-fixed';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';

import type { MetaGovernorate } from '@/core/wire/meta';
import { LabelledPicker } from '@/kit/controls/Picker';
import { showLocationFailure } from '@/kit/data/locationFailure';
import { Field } from '@/kit/forms/Field';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { regions } from '@/locale/markets';
import {
  detectMarket,
  findMarketCity,
  hasSeveralPlaces,
  marketCities,
  NEAR_LIMIT_KM,
  nearestPlace,
} from '@/locale/places';
import { locateMe } from '@/locale/position';

import { CheckedField } from './CheckedField';
import type { ListingForm } from './form';
import type { StepProps } from './formContext';

type Place = Pick<ListingForm, 'country' | 'gov' | 'city' | 'localCity' | 'region'>;

/**
 * Includes the country, so a result found for one market isn't written into a form that has since
 * changed to another.
 */
const PLACE_KEYS = ['country', 'gov', 'city', 'localCity', 'region'] as const;

/** Distance from the middle of a large city to its edge. */
const CITY_RADIUS_KM = 20;

interface PlaceFieldsProps extends Place, Pick<StepProps, 'set' | 'action'> {
  govs: readonly MetaGovernorate[];
}

/**
 * After `govs`, `set` and `action` are taken out, `place` holds just the place values of this
 * render. The location search later compares the form with them.
 */
export function PlaceFields({ govs, set, action, ...place }: PlaceFieldsProps) {
  const { country } = place;
  const locating = action.busyWith('place');

  // Goes from position to market to nearest known place, and gives up with a message as soon as
  // one doesn't fit. Nothing is written before the last step, so a failed search leaves the form
  // unchanged.
  async function fillFromLocation(): Promise<void> {
    // Without a position the search ends here and the form keeps its values.
    const position = await locateMe().catch(showLocationFailure);
    if (!position) return;
    const market = detectMarket(position, govs, country);
    // A market that can't be detected is no error yet; the distance check below decides then.
    if (market && market !== country) {
      throw new Error(
        `يبدو أنك في ${regions[market].name}، والسلعة في ${regions[country].name}. اختر المدينة بنفسك، أو غيّر «أين يظهر إعلانك؟».`,
      );
    }
    const nearest = nearestPlace(position, country, govs);
    // For many markets the app only knows the main city. A position outside of it is in some other city.
    const limitKm = hasSeveralPlaces(country) ? NEAR_LIMIT_KM : CITY_RADIUS_KM;
    // In a market with a single known city, a position 25 km from it is refused and one exactly 20
    // km away is accepted.
    if (!nearest || nearest.km > limitKm) {
      throw new Error('لم نجد مدينة قريبة منك. حدّد المدينة بنفسك.');
    }
    const { gov, city, name, parent } = nearest.place;
    // Ids become text because the form and the pickers compare them as text. Only the two fields
    // that the market uses are set.
    const placeValues =
      country === 'EG'
        ? { gov: String(gov), city: String(city) }
        : { localCity: name, region: parent };
    // Keeps a place that the user has chosen meanwhile.
    set((form) => (PLACE_KEYS.every((key) => form[key] === place[key]) ? placeValues : {}));
  }

  // The button and the fields below it work on the same values, so a place that was found can
  // still be corrected by hand.
  return (
    <>
      <Box style={styles.head}>
        <Text accessibilityRole="header" weight="bold" size={16}>
          {`مكان السلعة في ${regions[country].name}`}
        </Text>
        <Tap
          busy={locating}
          onPress={() => void action.run('place', fillFromLocation)}
          style={styles.locate}
        >
          {locating ? (
            <ActivityIndicator size="small" color={colors.navy} />
          ) : (
            <Icon of={LocateFixed} size={20} color={colors.navy} />
          )}
          <Text weight="medium" color={colors.navy}>
            {locating ? 'جارٍ تحديد موقعك…' : 'استخدم موقعي الحالي'}
          </Text>
        </Tap>
      </Box>
      {country === 'EG' ? (
        <EgyptianPlace {...place} govs={govs} set={set} />
      ) : (
        <PlaceAbroad {...place} set={set} />
      )}
    </>
  );
}

/**
 * Attributes that are missing show as empty fields.
 */
export function StreetFields({
  attrs: { _district = '', _street = '' },
  set,
}: Pick<ListingForm, 'attrs'> & Pick<StepProps, 'set'>) {
  // Merges into the latest attributes, so typing a street keeps the district and all
  // specifications.
  const setAttrs = (values: ListingForm['attrs']) =>
    set(({ attrs }) => ({ attrs: { ...attrs, ...values } }));
  return (
    <>
      <Field
        label="الحي أو المنطقة (اختياري)"
        maxLength={100}
        value={_district}
        onChangeText={(_district) => setAttrs({ _district })}
      />
      <Field
        label="الشارع (اختياري، لا يظهر للعامة)"
        maxLength={100}
        value={_street}
        onChangeText={(_street) => setAttrs({ _street })}
      />
    </>
  );
}

type PlaceProps = Place & Pick<StepProps, 'set'>;

function EgyptianPlace({ gov, city, govs, set }: PlaceProps & Pick<PlaceFieldsProps, 'govs'>) {
  // Empty until a known governorate is chosen, so the city picker offers nothing before that. Ids
  // are turned into text to match `gov`.
  const cities = govs.find(({ id }) => String(id) === gov)?.cities ?? [];
  return (
    <>
      <CheckedField field="gov">
        <LabelledPicker
          label="المحافظة"
          value={gov}
          items={govs.map(({ id, name }) => ({ value: String(id), label: name }))}
          onChange={(gov) => set({ gov })}
        />
      </CheckedField>
      <CheckedField field="city">
        <LabelledPicker
          label="المدينة"
          value={city}
          items={cities.map(({ id, name }) => ({ value: String(id), label: name }))}
          onChange={(city) => set({ city })}
        />
      </CheckedField>
    </>
  );
}

/**
 * The picker and the text field both write `localCity`. A listed city shows in the picker, and the
 * text field stays empty unless the user typed the name there.
 */
function PlaceAbroad({ country, localCity, region, set }: PlaceProps) {
  // Undefined for a city that isn't in the list; the picker then shows no choice.
  const listedCity = findMarketCity(country, localCity);
  // Starts empty, so a listed city that is already in the form counts as picked and not as typed.
  const [typedCity, setTypedCity] = useState('');
  // Typed text stays in its field even if it matches a listed city: "جدة" may become "جدة القديمة".
  const isPicked = listedCity !== undefined && localCity !== typedCity;
  // Picking a city also fills in its region, or keeps the present one if none is found. Typing a
  // city leaves the region alone, so the user enters it below.
  return (
    <>
      <CheckedField field="localCity">
        <LabelledPicker
          label="المدينة"
          value={listedCity?.name ?? ''}
          items={marketCities(country).map((city) => ({
            value: city.name,
            label: `${city.name} · ${city.region}`,
          }))}
          onChange={(name) =>
            set({ localCity: name, region: findMarketCity(country, name)?.region ?? region })
          }
        />
      </CheckedField>
      <Field
        label="أو اكتب المدينة إن لم تجدها"
        maxLength={80}
        value={isPicked ? '' : localCity}
        onChangeText={(localCity) => {
          // Remembers the text along with the form. After typing "جدة" both are equal, so the text
          // stays in the field. If the user types "جد" and then picks "جدة", they differ and the
          // field is emptied. Without this line, typed text would vanish as soon as it matched a
          // listed city.
          setTypedCity(localCity);
          set({ localCity });
        }}
      />
      <CheckedField field="region">
        <Field
          label="المحافظة أو المنطقة"
          maxLength={80}
          value={region}
          onChangeText={(region) => set({ region })}
        />
      </CheckedField>
    </>
  );
}

/**
 * The negative margin draws the first field closer to the heading and the location button.
 */
const styles = {
  head: { gap: 2, marginBottom: -8 },
  locate: { flexDirection: 'row', gap: 8 },
} as const;
