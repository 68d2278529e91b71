/*
 * Shows a seller's badges as a wrapping, centred row of pills. `pillsOf` lists the candidates in
 * display order, with a falsy entry for a badge that doesn't apply, and filters those out at the
 * end.
 */
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Clock3 from 'lucide-react-native/icons/clock-3';
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import UserCheck from 'lucide-react-native/icons/user-check';

import { responseLabel } from '@/classifieds/listing';
import { Pill, type PillProps } from '@/kit/content/Pill';
import { Box } from '@/kit/look/primitives';
import { counted } from '@/locale/counted';

import type { SellerPageState } from './useSeller';

/** The seller's badges, such as a verified identity. */
export function SellerPills({ page }: { page: SellerPageState }) {
  const pills = pillsOf(page);
  // Without this, a seller with no badges would leave an empty box that still takes part in the
  // parent's spacing.
  if (!pills.length) return null;
  return (
    <Box style={styles.row}>
      {pills.map((pill) => (
        <Pill key={pill.label} {...pill} />
      ))}
    </Box>
  );
}

/**
 * Labels serve as React keys in `SellerPills`, so two pills must not share one. The follower pill
 * depends on `response` and not on the number, so it also appears for 0 followers.
 */
function pillsOf({ profile, idVerified, response }: SellerPageState): PillProps[] {
  const responseText = responseLabel(response);
  const pills: (PillProps | false | null | undefined)[] = [
    profile.company?.verification && { label: 'شركة موثقة', icon: ShieldCheck, tone: 'green' },
    idVerified && { label: 'هوية موثقة', icon: BadgeCheck, tone: 'green' },
    responseText !== null && { label: responseText, icon: Clock3, tone: 'green' },
    // Without a response rate `SellerStats` shows the followers.
    response && {
      label: counted(profile.followers, 'متابع'),
      icon: UserCheck,
    },
    profile.demo && { label: 'بيانات تجريبية', tone: 'amber' },
  ];
  return pills.filter((pill) => !!pill);
}

const styles = {
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
} as const;
