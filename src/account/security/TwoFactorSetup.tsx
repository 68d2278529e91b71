/*
 * Leads through the activation of two-factor sign-in in two stages. The password is exchanged for
 * a setup with address, QR code and secret; as soon as that is in state, the password form gives
 * way to the steps. A code from the authenticator app then enables the feature, and the backup
 * codes of that reply go to the parent. Both requests use the sendAction passed in.
 */
import KeyRound from 'lucide-react-native/icons/key-round';
import { useState } from 'react';
import { Path, Svg } from 'react-native-svg';

import type { Cl } from '@/core/listingApi';
import {
  readBackupCodes,
  readTwoFactorSetup,
  type TwoFactorSetup as Setup,
} from '@/core/wire/security';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { compactLength } from '@/kit/look/scale';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { links } from '@/platform/links';

interface TwoFactorSetupProps {
  sendAction: typeof Cl.twoFactorAction;
  onEnabled: (backupCodes: string[]) => void;
}

/** Adds the account to an authenticator app, and confirms that with a first code. */
export function TwoFactorSetup({ sendAction, onEnabled }: TwoFactorSetupProps) {
  // Held in memory alone: when this component is unmounted, the setup is gone and the user begins
  // again with the password.
  const [setup, setSetup] = useState<Setup | null>(null);
  const passwordForm = useForm(PASSWORD, {}, { alerts: true });

  if (setup) return <SetupSteps setup={setup} sendAction={sendAction} onEnabled={onEnabled} />;
  return (
    <Card gap={14}>
      <FormFields form={passwordForm} />
      <Button
        title="ابدأ التفعيل"
        disabled={!passwordForm.entries.password}
        busy={passwordForm.busy}
        onPress={() =>
          void passwordForm.submit(async (proof) => {
            // The password is sent with this action only. The later enable request carries just
            // the code.
            const reply = await sendAction({ action: 'setup', ...proof });
            setSetup(readTwoFactorSetup(reply));
          })
        }
      />
    </Card>
  );
}

function SetupSteps({ setup, sendAction, onEnabled }: TwoFactorSetupProps & { setup: Setup }) {
  const { uri, qr, secret } = setup;
  // The button below compares the length of String(code) with 6. A missing entry becomes the text
  // "undefined" with 9 characters, so the button stays disabled in that case, too.
  const codeForm = useForm(CODE, {}, { alerts: true });
  // The path of the QR code is measured in its own units. With a qr.size of 9 the viewBox is "0 0
  // 9 9", and Svg stretches it to this side length, so the path itself needs no scaling.
  const side = compactLength(200);

  return (
    <>
      <Card gap={14}>
        <Text weight="bold" size={16}>
          1) أضف تافريو إلى تطبيق المصادقة
        </Text>
        <Button
          title="فتح تطبيق المصادقة على هذا الهاتف"
          onPress={() => void openAuthenticator(uri).catch(notifyError)}
        />
        <Text size={13} color={colors.ink2}>
          أو امسح الرمز من هاتف آخر، أو أدخل المفتاح يدويًا:
        </Text>
        <Box accessible accessibilityRole="image" accessibilityLabel="QR" style={styles.qr}>
          <Svg width={side} height={side} viewBox={`0 0 ${qr.size} ${qr.size}`}>
            <Path d={qr.path} fill="#000" />
          </Svg>
        </Box>
        <Box style={styles.secret}>
          <Box style={styles.key}>
            <Icon of={KeyRound} size={20} color={colors.navy} />
          </Box>
          <Text userContent selectable weight="bold" style={styles.letters}>
            {secret}
          </Text>
        </Box>
      </Card>
      <Card gap={14}>
        <Text weight="bold" size={16}>
          2) أدخل الرمز المكوّن من 6 أرقام
        </Text>
        <FormFields form={codeForm} />
        <Button
          title="تأكيد وتفعيل"
          disabled={String(codeForm.entries.code).length !== 6}
          busy={codeForm.busy}
          onPress={() =>
            void codeForm.submit(async ({ code }) => {
              const reply = await sendAction({ action: 'enable', code });
              onEnabled(readBackupCodes(reply).backupCodes);
            })
          }
        />
      </Card>
    </>
  );
}

/** The address comes from the server, so nothing but an authenticator app may be opened with it. */
async function openAuthenticator(uri: string): Promise<void> {
  try {
    if (!/^otpauth:/i.test(uri)) throw new Error('No address of an authenticator');
    // Without await a rejected promise would leave the try block unnoticed, and the user would see
    // the raw error.
    await links.open(uri);
  } catch {
    throw new Error('لا يوجد تطبيق مصادقة على هذا الهاتف. ثبّت واحدًا أو أدخل المفتاح يدويًا.');
  }
}

const PASSWORD = [{ key: 'password', kind: 'password', label: 'كلمة المرور الحالية' }] as const;
const CODE = [{ key: 'code', kind: 'code', label: 'رمز التحقق' }] as const;

const styles = {
  // Black on white in dark mode, too, and with a margin: otherwise cameras don't recognise the code.
  qr: { alignSelf: 'center', padding: 24, borderRadius: 12, backgroundColor: '#fff' },
  secret: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  key: { flexShrink: 0 },
  letters: { flex: 1, minWidth: 0, letterSpacing: 1, writingDirection: 'ltr' },
} as const;
