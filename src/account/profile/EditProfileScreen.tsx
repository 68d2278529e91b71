/*
 * Loads the user's account, public details and business attributes together, and edits them in one
 * form. Saving checks the details and attributes first, then sends up to three requests in a fixed
 * order, reloads the session and leaves the screen. The form's state is shared with the business
 * fields and the picture section, which write to it through the same setter, and a running upload
 * blocks saving.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';

import { AccountApi } from '@/core/accountApi';
import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readAccountAttributes, type AccountAttributes } from '@/core/wire/business';
import { readProfileDetails, type ProfileDetails } from '@/core/wire/profileDetails';
import { readMe, type SessionUser } from '@/core/wire/user';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Loaded } from '@/kit/data/states';
import { useAction } from '@/kit/data/useAction';
import { useResource } from '@/kit/data/useResource';
import { FormFields } from '@/kit/forms/FormFields';
import type { FormRecord } from '@/kit/forms/formModel';
import { FormPage } from '@/kit/forms/FormPage';
import { useForm } from '@/kit/forms/useForm';
import { MemberScreen } from '@/kit/frames/MemberScreen';
import { useWhenInFront } from '@/kit/frames/useWhenInFront';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { AccountAttributesForm } from '../business/AccountAttributesForm';
import { isKnownBusiness, validateAttributes } from '../business/attributeRules';
import { attributeFields } from '../business/fields';
import { validateProfile } from './detailsRules';
import { accountFields, DETAILS_FIELDS } from './fields';
import { ProfilePictures } from './ProfilePictures';

export function EditProfileScreen() {
  return (
    <MemberScreen title="تعديل الحساب" scroll={false}>
      <Profile />
    </MemberScreen>
  );
}

function Profile() {
  const profile = useResource(loadProfile);
  return <Loaded of={profile}>{(loaded) => <EditForm loaded={loaded} />}</Loaded>;
}

interface LoadedProfile {
  /** Loaded from the server: saving the session's older copy would undo changes made on another phone. */
  user: SessionUser;
  details: ProfileDetails;
  /** Null if they can't be loaded or shown. They are then not saved either. */
  attributes: AccountAttributes | null;
}

/**
 * The three requests run at once. If the account or the details fail, the whole load fails and can
 * be repeated; if the attributes fail, or describe an unknown kind of business, they become null
 * and the rest still opens.
 */
async function loadProfile(): Promise<LoadedProfile> {
  const [{ user }, details, attributes] = await Promise.all([
    Api.me().then(readMe),
    AccountApi.details().then(readProfileDetails),
    AccountApi.attributes()
      .then(readAccountAttributes)
      .then((reply) => (isKnownBusiness(reply.business) ? reply : null))
      .catch(() => null),
  ]);
  return { user, details, attributes };
}

function EditForm({ loaded }: { loaded: LoadedProfile }) {
  // Keeps what the user has typed when the page loads again.
  const [{ user, details, attributes }] = useState(loaded);
  const { cats, govs } = useSession((session) => session.meta);
  const reload = useSession((session) => session.reload);
  const upload = useAction();
  const router = useRouter();
  const whenInFront = useWhenInFront();

  // The attribute fields exist only if the attributes were loaded. Their starting values are
  // spread from `business`, where the type and subtype lie; the gender is added separately because
  // it sits outside that object.
  const form = useForm(
    [
      ...accountFields(govs, Boolean(user.city_id)),
      ...DETAILS_FIELDS,
      ...(attributes ? attributeFields(cats) : []),
    ],
    {
      name: user.name,
      city: user.city_id,
      accountType: user.account_type,
      businessName: user.business_name ?? '',
      ...details,
      ...attributes?.business,
      gender: attributes?.gender,
    },
  );
  const { entries } = form;

  const { set } = form;
  // Stands in for the form's own setter in the attributes section. Changing the type from vehicles
  // to manufacturing, for instance, empties the subtype, so a motorcycle subtype can't be saved
  // with a factory.
  const setAttribute = (key: string, entry: unknown) => {
    set(key, entry);
    // Each type of business has its own subtypes.
    if (key === 'type') set('subtype', null);
  };

  async function save(record: FormRecord<typeof form.fields>) {
    const { name, city, accountType, businessName } = record;
    // Both parts are checked before the first one is sent, so that no profile is half saved.
    const nextDetails = validateProfile(record, false, [details.avatar, details.cover]);
    // Checked against the account type now chosen in the form, not the one that was loaded. Null
    // attributes skip the check and, below, the request.
    const nextAttributes =
      attributes && validateAttributes({ gender: record.gender, business: record }, accountType);
    await AccountApi.saveDetails(nextDetails);
    await Api.saveProfile(name, city ?? undefined, accountType, businessName);
    // Sent last: the server checks them against the type of account that was just saved.
    if (nextAttributes) await AccountApi.saveAttributes(nextAttributes);
    // The session keeps its own copy of the user, so it is refreshed before leaving; otherwise
    // other screens would go on showing the old name.
    await reload();
    // With no screen to go back to, for example when this one was opened directly, the profile
    // page takes its place.
    whenInFront(() => (router.canGoBack() ? router.back() : router.replace('/profile')));
  }

  // Saving waits for a running upload, since the form doesn't hold the new picture until it is
  // done. In turn, the pictures are told when the form is being saved.
  return (
    <FormPage form={form} action="حفظ التعديلات" save={save} disabled={upload.busy}>
      <FormFields form={form} only={['name', 'city', 'accountType']} />
      {entries.accountType === 'business' ? (
        <FormFields form={form} only={['businessName']} />
      ) : null}
      <Text size={12} color={colors.ink2}>
        تغيير النوع لا يمنح شارة توثيق، ولا يحذف إعلاناتك أو مساحة شركتك.
      </Text>
      {attributes ? (
        <AccountAttributesForm
          form={{ ...form, set: setAttribute }}
          hasCategories={cats.length > 0}
        />
      ) : null}
      <SectionTitle title="صور الملف" />
      <ProfilePictures
        userId={user.id}
        avatar={String(entries.avatar)}
        cover={String(entries.cover)}
        saving={form.busy}
        upload={upload}
        onChange={set}
      />
      <Box>
        <SectionTitle title="نبذة الملف العام" />
        <Text size={13} color={colors.ink2}>
          اكتب المعلومات التي ترغب في عرضها للزوار. لا تضف عنوان منزلك أو بيانات حساسة هنا.
        </Text>
      </Box>
      <FormFields form={form} only={PUBLIC_FIELDS} />
    </FormPage>
  );
}

/**
 * The avatar and cover are fields of the form too, but the picture section shows them. Derived
 * from the field list, so a new detail appears here without further changes.
 */
const PUBLIC_FIELDS = DETAILS_FIELDS.map(({ key }) => key).filter(
  (key) => key !== 'avatar' && key !== 'cover',
);
