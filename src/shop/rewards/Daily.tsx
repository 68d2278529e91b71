/*
 * Offers the two daily rewards, a check-in and a spin of the wheel. The state of both comes from
 * the shopper's profile, which decides the button titles and whether they are disabled. A press
 * goes through shopper.act, whose callback turns the server's reply into the message for the
 * shopper. Both sections are locked while the shopper has any action running.
 */
import { readCheckin, readSpin, type ShopperProfile } from '@/core/wire/shopper';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { Locked } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { translate } from '@/locale/translate';

import type { Shopper } from '../useShopper';

interface DailyProps {
  engage: ShopperProfile['engage'];
  shopper: Shopper;
}

/** The daily check-in and the wheel of fortune. */
export function Daily({ engage, shopper }: DailyProps) {
  const { streak, checkinPoints, streakBonus, nextBonusIn, checkedIn } = engage;
  const { wheel, spun, lastPrize } = engage;
  return (
    <Locked while={shopper.busy}>
      <Section title="الحضور اليومي">
        <Text color={colors.ink2}>
          {`سلسلتك ${counted(streak, 'يوم')} · ${counted(checkinPoints, 'نقطة')} يوميًا، و${counted(streakBonus, 'نقطة')} إضافية كل 7 أيام متتالية (بعد ${countedAfterPreposition(nextBonusIn, 'يوم')}).`}
        </Text>
        <Button
          title={checkedIn ? 'سجّلت حضور اليوم' : 'سجّل حضورك اليوم'}
          busy={shopper.busyWith('checkin')}
          disabled={checkedIn}
          onPress={() =>
            void shopper.act('checkin', {}, (reply) => {
              // These are the values from the reply and not those of the profile above, which was
              // loaded before the check-in.
              const { points, streak } = readCheckin(reply);
              return `+${counted(points, 'نقطة')} · سلسلة ${countedAfterPreposition(streak, 'يوم')}`;
            })
          }
        />
      </Section>
      <Section title="عجلة الحظ — محاولة يوميًا">
        <Text size={13} color={colors.ink2}>
          {`الاحتمالات: ${wheel.map(chanceText).join(' · ')}`}
        </Text>
        <Button
          title={spun ? `جائزة اليوم: ${prizeText(lastPrize)}` : 'أدر العجلة'}
          busy={shopper.busyWith('spin')}
          disabled={spun}
          onPress={() =>
            void shopper.act('spin', {}, (reply) => {
              // A prize of 0 is a spin without a win, so it gets the consolation text instead of
              // "0 points".
              const { prize } = readSpin(reply);
              return prize ? `ربحت ${countedAfterPreposition(prize, 'نقطة')}!` : 'حظ أوفر غدًا.';
            })
          }
        />
      </Section>
    </Locked>
  );
}

/**
 * Used for both the list of chances and today's prize, so a prize of 0 reads the same in both.
 */
const prizeText = (prize: number) => (prize ? counted(prize, 'نقطة') : translate('حظ أوفر'));

/**
 * Spaces inside an entry become non-breaking, including those within the prize text. A long list
 * can then wrap only at the separators between entries, and a prize is never parted from its
 * percentage.
 */
const chanceText = ({ prize, chance }: ShopperProfile['engage']['wheel'][number]) =>
  `${prizeText(prize)} ${chance}%`.replaceAll(' ', '\u00A0');
