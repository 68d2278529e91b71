/*
 * Lists a member's saved addresses, and lets them add one in a sheet or delete one after a
 * confirmation. The list isn't edited locally: after a save or a deletion it is loaded again from
 * the server. The form switches between an Egyptian city from a list and a typed region and city
 * abroad, and addressExtra checks the entries before they are sent.
 */
import MapPin from 'lucide-react-native/icons/map-pin';
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readAddresses, type AddressCountry, type SavedAddress } from '@/core/wire/address';
import type { MetaGovernorate } from '@/core/wire/meta';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Empty, Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import type { Entries, FormField } from '@/kit/forms/formModel';
import { FormSheet } from '@/kit/forms/FormSheet';
import { confirm } from '@/kit/frames/Alert';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { ScreenBody } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { choicesOf } from '@/lib/collections';
import { ltr } from '@/lib/ltr';
import { usePreferences } from '@/locale/preferences';
import { translate } from '@/locale/translate';

import { cityItems } from '../cities';
import { addressExtra } from './rules';

/**
 * The list is a component of its own inside MemberScreen, so its loading hook belongs to what the
 * frame shows. The frame's scrolling is off because ScreenBody, with its fixed footer, takes that
 * part.
 */
export function AddressesScreen() {
  return (
    <MemberScreen title="عناويني" scroll={false}>
      <Addresses />
    </MemberScreen>
  );
}

function Addresses() {
  const [adding, setAdding] = useState(false);
  // The reply passes through readAddresses before it is shown, so the cards work with checked
  // SavedAddress values.
  const addresses = useResource(() => Api.addresses().then(readAddresses));
  // Busy states are keyed by address id, so deleting one address marks the button of that card and
  // no other.
  const { run, busyWith } = useAction({ alerts: true });

  async function remove({ id }: SavedAddress) {
    const sure = await confirm('حذف العنوان', 'هل تريد إزالة هذا العنوان؟', {
      action: 'حذف',
      danger: true,
    });
    if (!sure) return;
    // Reloads after a failure, too: an earlier try whose reply was lost may have deleted the address.
    await Api.deleteAddress(id).finally(addresses.reload);
  }

  return (
    <ScreenBody footer={<Button title="إضافة عنوان" onPress={() => setAdding(true)} />}>
      <Loaded of={addresses} empty={<NoAddress />}>
        {(savedAddresses) =>
          savedAddresses.map((address) => (
            <Card key={address.id} gap={8} about={translate(placeOf(address))}>
              <Text weight="bold">{placeOf(address)}</Text>
              <Text userContent color={colors.ink2}>
                {joined(
                  address.district,
                  address.details,
                  address.postalCode && ltr(address.postalCode),
                )}
              </Text>
              <Button
                outline
                title="حذف العنوان"
                busy={busyWith(address.id)}
                onPress={() => void run(address.id, () => remove(address))}
              />
            </Card>
          ))
        }
      </Loaded>
      <NewAddress visible={adding} onClose={() => setAdding(false)} onSaved={addresses.reload} />
    </ScreenBody>
  );
}

function NoAddress() {
  return (
    <Empty
      glyph={MapPin}
      title="لا توجد عناوين محفوظة"
      message="احفظ عنوانك هنا ليكون في متناولك."
    />
  );
}

interface NewAddressProps {
  visible: boolean;
  onClose: () => void;
  onSaved: () => Promise<void>;
}

/**
 * The sheet starts with the country of the chosen market if addresses support it: 'SA' gives 'SA',
 * while a market outside the three countries gives 'EG'. The city starts as the user's own, or
 * null without one.
 */
function NewAddress({ visible, onClose, onSaved }: NewAddressProps) {
  const govs = useSession((session) => session.meta.govs);
  const city = useSession((session) => session.user?.city_id ?? null);
  const market = usePreferences((preferences) => preferences.market);
  return (
    <FormSheet
      visible={visible}
      onClose={onClose}
      title="إضافة عنوان"
      fields={fieldsOf(govs)}
      initial={{ country: market === 'SA' || market === 'AE' ? market : 'EG', city }}
      action="حفظ العنوان"
      save={async ({ details, city, ...typed }) => {
        // addressExtra runs while the arguments are built, so an entry it refuses throws before a
        // request is made. This `city` is the one from the form and hides the outer one; a null
        // becomes 0. The sheet's save ends only after the list has been reloaded.
        await Api.addAddress(details, city ?? 0, addressExtra(typed));
        await onSaved();
      }}
    />
  );
}

/**
 * The Record type makes the compiler demand a name here for each new AddressCountry. The form's
 * choices and the cards both use these names.
 */
const COUNTRIES: Record<AddressCountry, string> = { EG: 'مصر', SA: 'السعودية', AE: 'الإمارات' };

/**
 * Its conditions inEgypt and abroad are constants declared further down. That works because this
 * function is first called while rendering, when the whole module has been evaluated.
 * sentWhenHidden keeps the Egyptian city in the entries even for an address abroad, where its
 * field isn't shown.
 */
const fieldsOf = (govs: readonly MetaGovernorate[]) =>
  [
    {
      key: 'country',
      label: 'الدولة',
      kind: 'choice',
      required: true,
      items: choicesOf(COUNTRIES),
    },
    {
      key: 'city',
      label: 'المدينة',
      kind: 'choice',
      required: true,
      items: cityItems(govs, ' · '),
      when: inEgypt,
      sentWhenHidden: true,
    },
    { key: 'region', label: 'المنطقة أو الإمارة', required: true, when: abroad },
    { key: 'localCity', label: 'المدينة', required: true, when: abroad },
    { key: 'district', label: 'الحي' },
    {
      key: 'postalCode',
      label: 'الرمز البريدي (اختياري)',
      maxLength: 12,
      keyboard: { autoComplete: 'postal-code' },
    },
    { key: 'details', label: 'العنوان بالتفصيل', kind: 'lines', required: true },
  ] as const satisfies readonly FormField[];

const inEgypt = ({ country }: Entries) => country === 'EG';
/**
 * The exact opposite of inEgypt, so the form asks either for a listed city or for a typed region
 * and city, never for both.
 */
const abroad = (entries: Entries) => !inEgypt(entries);

/**
 * Each part is translated by itself before joining, so the separator doesn't become part of a text
 * to look up.
 */
const placeOf = ({ country, gov, city }: SavedAddress) =>
  joined(translate(COUNTRIES[country]), translate(gov), translate(city));

/**
 * Drops empty parts, so no separator is left hanging: 'A', '' and 'B' give 'A · B'.
 */
const joined = (...parts: string[]) => parts.filter(Boolean).join(' · ');
