/*
 * Shows the shopper's own referral code with its rules and results, and handles the code of the
 * friend who invited them. A shopper who already has a referral sees its status; otherwise
 * FriendsCode takes its place with a field of its own state. Sharing sends a ready text, while
 * applying a code goes through shopper.act.
 */
import { useState } from 'react';

import type { ShopperProfile } from '@/core/wire/shopper';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { Field } from '@/kit/forms/Field';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { labelOf } from '@/lib/collections';
import { joined } from '@/locale/joined';
import { translate } from '@/locale/translate';
import { share } from '@/platform/share';

import { invitationCode } from '../invitation';
import { STATUS } from '../requestStates';
import type { Shopper } from '../useShopper';

interface InvitationProps {
  referral: ShopperProfile['referral'];
  shopper: Shopper;
}

/**
 * Both the cut-off for typed text and the length at which the apply button becomes available, so
 * the two can't drift apart.
 */
const CODE_LENGTH = 8;

/** The shopper's referral code, and the field for a friend's code. */
export function Invitation({ referral, shopper }: InvitationProps) {
  const { code, rules, pending, rewarded, rejected, referredBy } = referral;
  // Built once per render from the current code, and translated here because it leaves the app as
  // plain text through the share sheet.
  const invitation = translate(`انضم إلى تافريو بكودي ${code} واحصل على نقاط بعد أول طلب.`);
  return (
    <Section title="ادعُ أصدقاءك">
      <Text userContent selectable weight="black" size={26} color={colors.navy} style={styles.code}>
        {code}
      </Text>
      <Text color={colors.ink2}>
        {`تحصل على ${rules.referrerPoints} نقطة ويحصل صديقك على ${rules.refereePoints} بعد توثيق هاتفه وإتمام أول طلب. الحد ${rules.dailyCap} مكافآت يوميًا و${rules.totalCap} إجمالًا؛ لا تُحتسب الإحالة من الجهاز أو الشبكة نفسها.`}
      </Text>
      <Text>{`معلقة ${pending} · مكتملة ${rewarded} · مرفوضة ${rejected}`}</Text>
      <Button
        outline
        title="مشاركة الكود"
        onPress={() => void share.text(invitation).catch(notifyError)}
      />
      {referredBy ? (
        <Text>{`إحالتك: ${statusText(referredBy)}`}</Text>
      ) : (
        <FriendsCode shopper={shopper} />
      )}
    </Section>
  );
}

/**
 * A pasted invitation is reduced to its code by invitationCode. When that finds none, the text is
 * capitalised and cut, so "ab12cd34xy" would become "AB12CD34". The button needs the full length
 * and waits while any other shopper action is running. The success message is fixed and doesn't
 * depend on the reply.
 */
function FriendsCode({ shopper }: { shopper: Shopper }) {
  const [code, setCode] = useState('');
  return (
    <>
      <Field
        label="لديك كود صديق؟ (للحسابات الجديدة)"
        value={code}
        onChangeText={(text) =>
          setCode(invitationCode(text) ?? text.toUpperCase().slice(0, CODE_LENGTH))
        }
        autoCapitalize="characters"
        autoCorrect={false}
      />
      <Button
        outline
        title="تطبيق الكود"
        busy={shopper.busyWith('referral.apply')}
        disabled={code.length < CODE_LENGTH || shopper.busy}
        onPress={() =>
          void shopper.act(
            'referral.apply',
            { code },
            () => 'سُجّلت الإحالة؛ تُضاف النقاط بعد أول طلب مكتمل.',
          )
        }
      />
    </>
  );
}

/**
 * Takes only a referral that exists, so the caller checks referredBy first. The reason follows the
 * status label, which comes from the same table that samples and trade-ins use.
 */
const statusText = ({ status, reason }: NonNullable<ShopperProfile['referral']['referredBy']>) =>
  joined([labelOf(STATUS, status), reason], ' — ');

const styles = { code: { textAlign: 'center', letterSpacing: 6 } } as const;
