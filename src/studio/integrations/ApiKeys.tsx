/*
 * Lets the member create an API key, shows its secret once, and lists the keys with a button to
 * revoke them. Creating goes through the form, which passes its values to `liveDocument.send`;
 * revoking calls `liveDocument.act` with the key's id. The secret belongs to the parent, which
 * hands it down and clears it when `onHide` is called. While `liveDocument` is busy, both kinds of
 * button are disabled.
 */
import type { IntegrationsState } from '@/core/wire/integrations';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { SmallButton } from '@/kit/controls/SmallButton';
import { Feedback } from '@/kit/data/states';
import type { LiveDocument } from '@/kit/data/useDocument';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors, radius } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

/**
 * `secret` is undefined when there is nothing to show, and `keys` may be empty, which leaves the
 * form usable on its own.
 */
interface ApiKeysProps extends Pick<IntegrationsState, 'keys' | 'secret'> {
  liveDocument: LiveDocument<IntegrationsState>;
  /**
   * Must clear the parent's secret, since no copy is held here that could be dropped instead.
   */
  onHide: () => void;
}

/** The API keys with which other systems read or change the stock. */
export function ApiKeys({ keys, secret, onHide, liveDocument }: ApiKeysProps) {
  // A new key starts with the lesser right, so one that may change stock has to be chosen on
  // purpose.
  const form = useForm(FIELDS, { scope: 'read' });
  // `form.error` covers what the form submits, not a revocation. A revoked key stays in the list,
  // in red and without its button. `expires` is cut to its first ten characters, so
  // 2026-03-01T18:30:00.000Z would read 2026-03-01.
  return (
    <Section title="مفاتيح API">
      <FormFields form={form} />
      <Button
        title="إنشاء مفتاح لمدة 90 يومًا"
        busy={form.busy}
        disabled={liveDocument.busy}
        onPress={() => void form.submit((key) => liveDocument.send('key.create', key))}
      />
      <Feedback error={form.error} />
      {secret ? <Secret secret={secret} onHide={onHide} /> : null}
      {keys.map(({ id, name, scope, expires, revoked }) => (
        <Box key={id} style={styles.key}>
          <Box style={styles.words}>
            <Text userContent weight="medium">
              {name}
            </Text>
            <Text size={13} color={colors.ink2}>
              {scope === 'write' ? 'قراءة وتعديل' : 'قراءة فقط'}
            </Text>
            <Text size={13} color={revoked ? colors.red : colors.ink2}>
              {`${expires.slice(0, 10)} · ${revoked ? 'ملغى' : 'نشط'}`}
            </Text>
          </Box>
          {revoked ? null : (
            <SmallButton
              danger
              title="إلغاء المفتاح"
              disabled={liveDocument.busy}
              onPress={() => void liveDocument.act('key.revoke', { id })}
            />
          )}
        </Box>
      ))}
    </Section>
  );
}

/** The secret of a new key. It is shown only once, and stored nowhere on the phone. */
function Secret({ secret, onHide }: { secret: string } & Pick<ApiKeysProps, 'onHide'>) {
  // The text is selectable so that it can be copied, and set left to right because it stands in a
  // right-to-left page.
  return (
    <Box style={styles.secret}>
      <Text weight="medium">احفظ السر الآن؛ يظهر مرة واحدة ولا يُسترجع. لا تشاركه في محادثة.</Text>
      <Text userContent selectable leftToRight weight="bold" size={16}>
        {secret}
      </Text>
      <Button outline title="تم الحفظ — إخفاء السر" onPress={onHide} />
    </Box>
  );
}

/**
 * The keys are the names under which the values are sent with `key.create`. The list above
 * compares `scope` with 'write' as well, so a changed value has to change in both places.
 */
const FIELDS = [
  { key: 'name', label: 'اسم الربط', maxLength: 80 },
  {
    key: 'scope',
    label: 'ما يسمح به المفتاح',
    kind: 'choice',
    required: true,
    items: [
      { value: 'read', label: 'قراءة فقط' },
      { value: 'write', label: 'قراءة وتعديل' },
    ],
  },
] as const;

const styles = {
  key: { ...ui.between, alignItems: 'center' },
  words: { flex: 1, gap: 2 },
  secret: { gap: 10, padding: 14, borderRadius: radius.lg, backgroundColor: colors.light },
} as const;
