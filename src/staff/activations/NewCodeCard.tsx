/*
 * Holds the form in which staff enter a phone number and a purpose to get a new code. The card
 * doesn't call the server itself: `issueCode` does the work and answers whether it succeeded, and
 * the number is cleared only then. The purpose stays as chosen for the next number.
 */
import { useState } from 'react';

import { Button } from '@/kit/controls/Button';
import { Choices } from '@/kit/controls/Choice';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

const PURPOSES = [
  { value: 'register', label: 'تسجيل' },
  { value: 'reset', label: 'استعادة' },
  { value: 'verify', label: 'توثيق' },
  { value: 'change', label: 'تغيير الرقم' },
];

interface NewCodeCardProps {
  isIssuing: boolean;
  /** Returns whether the code was issued. */
  issueCode: (phone: string, purpose: string) => Promise<boolean>;
}

/** Issues a new activation code for a phone number. */
export function NewCodeCard({ isIssuing, issueCode }: NewCodeCardProps) {
  const [phone, setPhone] = useState('');
  // Must be one of the values in PURPOSES, or no choice would be selected at the start.
  const [purpose, setPurpose] = useState('register');

  // `phone` is the text at the time of the press. It is sent trimmed but compared untrimmed: '
  // 0109' would otherwise differ from '0109' and stay in the field after success.
  async function send() {
    // Keeps a number that was typed in the meantime: it is the next customer's.
    if (await issueCode(phone.trim(), purpose))
      setPhone((typedPhone) => (typedPhone === phone ? '' : typedPhone));
  }

  return (
    <Box style={styles.box}>
      <Text weight="bold" size={16}>
        إصدار رمز لرقم
      </Text>
      <Field
        label="رقم العميل"
        placeholder="01xxxxxxxxx أو +رمز الدولة"
        keyboardType="phone-pad"
        maxLength={20}
        value={phone}
        onChangeText={setPhone}
      />
      <Choices value={purpose} items={PURPOSES} onChange={setPurpose} />
      <Button title="إصدار" busy={isIssuing} disabled={!phone.trim()} onPress={() => void send()} />
      <Text size={12} color={colors.ink3}>
        لمن مات رمزه قبل أن يصله. لا يُصدر فوق رمز صالح، والرمز يبقى 3 ساعات.
      </Text>
    </Box>
  );
}

const styles = { box: { ...ui.box, backgroundColor: bgTone('#fff') } } as const;
