/*
 * Shows the buyer's trial membership and lets them start, pause or resume it. The expiry date
 * chooses between the two views, and the active flag only decides what the button does while the
 * period is running.
 */
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { ScreenBody } from '@/kit/frames/Screen';
import { dayText } from '@/kit/look/format';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { useStudio } from '../studio';

/** The buyers' membership: a month in which the first parcels are shipped for free. */
export function MembershipSection() {
  // Only one of the two buttons is shown at a time, so the general busy flag is enough and no key
  // is needed.
  const { state, act, busy } = useStudio();
  // Pausing leaves expires in place, so a paused membership can be resumed until that date. Once
  // it has passed, the start button returns whatever active says.
  const { expires = '', active } = state.membership;
  return (
    <ScreenBody>
      <Card>
        <Text weight="bold" size={20}>
          عضوية المشتري — معاينة
        </Text>
        <Text color={colors.ink2}>
          فترة مجانية تجريبية لمدة 30 يومًا، تشمل إعفاء رسوم الشحن القياسي لأول 5 شحنات. كل بائع يمثل
          شحنة منفصلة. لا دفع ولا تجديد تلقائي؛ يظهر الوفر في السعر النهائي.
        </Text>
        {expires > state.now ? (
          <>
            <Text>{`تنتهي ${dayText(expires)}`}</Text>
            <Button
              outline
              title={active ? 'إيقاف المزايا الآن' : 'إعادة التفعيل للفترة نفسها'}
              busy={busy}
              onPress={() => void act('membership.toggle', { active: !active })}
            />
          </>
        ) : (
          <Button
            title="أوافق وأفعّل العضوية التجريبية المجانية"
            busy={busy}
            onPress={() => void act('membership.start', { consent: true })}
          />
        )}
      </Card>
    </ScreenBody>
  );
}
