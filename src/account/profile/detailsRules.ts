import { readProfileDetails, type ProfileDetails } from '@/core/wire/profileDetails';
import { deny } from '@/lib/deny';
import { ltr } from '@/lib/ltr';

import { distinct, recordOf, textWithin } from '../textChecks';

/** Matches the path of an uploaded picture. */
const PICTURE_PATH = /^\/media\/[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}\.jpg$/;

/**
 * Checks a profile's details. With `localFiles`, pictures may be files on the phone. The
 * profile's current pictures are always allowed.
 */
export function validateProfile(
  input: unknown,
  localFiles = false,
  currentPictures: readonly string[] = [],
): ProfileDetails {
  const fields = recordOf(input);
  const text = (key: string, maxLength: number) =>
    textWithin(
      fields[key],
      maxLength,
      'بيانات الملف غير صحيحة.',
      `تجاوزت الحد المسموح لحقل ${key}.`,
    );
  const picture = (key: string) => {
    const path = text(key, 500);
    const isLocal = localFiles && path.startsWith('file://');
    const isUploaded = PICTURE_PATH.test(path) || currentPictures.includes(path);
    return !path || isLocal || isUploaded ? path : deny('اختر صورة من جهازك.');
  };

  // Checked in this order: the first wrong field gives the error message.
  const website = text('website', 250);
  const fault = websiteFault(website);
  if (fault) deny(fault);
  const visibility = fields.visibility ?? 'public';
  if (visibility !== 'public' && visibility !== 'members') deny('اختر مستوى ظهور صحيحًا.');
  return readProfileDetails({
    avatar: picture('avatar'),
    cover: picture('cover'),
    headline: text('headline', 100),
    bio: text('bio', 1000),
    skills: readWords(fields.skills),
    languages: readWords(fields.languages),
    serviceArea: text('serviceArea', 180),
    website,
    experience: text('experience', 800),
    portfolio: text('portfolio', 1200),
    visibility,
  });
}

/** Returns null if the details are for members only and the visitor is a guest. */
export const visibleProfile = (
  details: ProfileDetails,
  isMember: boolean,
): ProfileDetails | null => (details.visibility !== 'members' || isMember ? details : null);

/** Error text for a website's address; undefined if it is valid or empty. */
export function websiteFault(address: string): string | undefined {
  if (!address) return undefined;
  let url: URL;
  try {
    url = new URL(address);
  } catch {
    return `اكتب رابط موقع كاملًا يبدأ بـ ${ltr('https://')}`;
  }
  const isWebAddress = url.protocol === 'https:' || url.protocol === 'http:';
  const hasSignIn = Boolean(url.username || url.password);
  return isWebAddress && !hasSignIn ? undefined : 'رابط الموقع غير صالح.';
}

function readWords(value: unknown): string[] {
  if (value === undefined || value === null) return [];
  if (!Array.isArray(value)) return deny('قائمة غير صحيحة.');
  const isShort = (item: unknown) => typeof item === 'string' && item.trim().length <= 60;
  if (value.length > 12 || !value.every(isShort)) deny('حتى 12 عنصرًا، وكل عنصر 60 حرفًا.');
  return distinct(value.map((item: string) => item.trim()));
}
