/*
 * Lists the backup codes in an amber box and offers one button that shares all of them as plain
 * text. The component keeps no copy of the codes: they are gone from the screen as soon as the
 * parent stops passing them. Each code is also its React key, so the list must not contain
 * duplicates.
 */
import type { TextStyle } from 'react-native';

import { Button } from '@/kit/controls/Button';
import { notifyError } from '@/kit/data/errors';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { radius } from '@/kit/look/theme';
import { tones } from '@/kit/look/tones';
import { translate } from '@/locale/translate';
import { share } from '@/platform/share';

/** Codes for signing in without the phone. They are shown only once. */
export function BackupCodes({ codes }: { codes: readonly string[] }) {
  // A translated heading, then one code per line: two codes give a text of three lines.
  const text = `${translate('رموز تافريو الاحتياطية:')}\n${codes.join('\n')}`;
  return (
    <Box style={styles.box}>
      <Text weight="bold" size={16} color={tones.amber.text}>
        رموز احتياطية — احفظها الآن (تظهر مرة واحدة)
      </Text>
      <Text>كل رمز يُستخدم مرة واحدة إن فقدت هاتفك.</Text>
      <Box style={styles.codes}>
        {codes.map((code) => (
          <Text
            key={code}
            userContent
            selectable
            leftToRight
            weight="bold"
            size={18}
            style={styles.code}
          >
            {code}
          </Text>
        ))}
      </Box>
      <Button
        outline
        title="مشاركة / حفظ الرموز"
        onPress={() => void share.text(text).catch(notifyError)}
      />
    </Box>
  );
}

/**
 * Half the width for each code in a wrapping row puts two codes side by side, so eight codes fill
 * four rows.
 */
const styles = {
  box: {
    padding: 16,
    gap: 12,
    borderRadius: radius.surface,
    backgroundColor: tones.amber.fill,
  },
  codes: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  code: { width: '50%', textAlign: 'center', letterSpacing: 1, fontVariant: ['tabular-nums'] },
} satisfies Record<string, TextStyle>;
