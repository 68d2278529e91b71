import Camera from 'lucide-react-native/icons/camera';
import FileText from 'lucide-react-native/icons/file-text';
import MapPin from 'lucide-react-native/icons/map-pin';
import ShieldCheck from 'lucide-react-native/icons/shield-check';

import type { ProfileDetails } from '@/core/wire/profileDetails';
import type { SessionUser } from '@/core/wire/user';
import type { Glyph } from '@/kit/look/Icon';
import type { MarketCode } from '@/locale/markets';

/** Numbers about an account: undefined while they load, null if the server didn't send them. */
export type ProfileCounts = Partial<
  Record<'active' | 'views' | 'saved' | 'followers', number | null>
>;

/** Something that completes a profile, and the page where it is done. */
export interface ProfileStep {
  key: 'avatar' | 'bio' | 'city' | 'verified';
  done: boolean;
  title: string;
  icon: Glyph;
  path: string;
}

export function profileSteps(
  user: SessionUser,
  details: Pick<ProfileDetails, 'headline' | 'bio'> | null,
  avatar: string | null,
  market: MarketCode,
): ProfileStep[] {
  const steps: ProfileStep[] = [
    {
      key: 'avatar',
      done: Boolean(avatar),
      title: 'أضف صورة شخصية',
      icon: Camera,
      path: '/edit-profile',
    },
    {
      key: 'bio',
      done: Boolean(details?.headline.trim() || details?.bio.trim()),
      title: 'اكتب نبذة قصيرة عنك',
      icon: FileText,
      path: '/edit-profile',
    },
    {
      key: 'city',
      done: Boolean(user.city_id),
      title: 'حدّد مدينتك',
      icon: MapPin,
      path: '/edit-profile',
    },
    {
      key: 'verified',
      done: user.verified,
      title: 'وثّق حسابك لزيادة ثقة المشترين',
      icon: ShieldCheck,
      path: '/identity',
    },
  ];
  // Accounts can only have an Egyptian city.
  return steps.filter(({ key }) => key !== 'city' || market === 'EG');
}
