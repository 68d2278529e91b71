/*
 * Registers an address to be told of stock changes, and lists the registered ones with a button to
 * delete each. The form hands its address to `hook.create`, while deletion sends `hook.delete`
 * with the hook's id. Both go through the `liveDocument` of the parent, whose `busy` disables the
 * buttons in the meantime.
 */
import type { IntegrationsState } from '@/core/wire/integrations';
import { Section } from '@/kit/content/Section';
import { Button } from '@/kit/controls/Button';
import { SmallButton, SmallButtons } from '@/kit/controls/SmallButton';
import { Feedback } from '@/kit/data/states';
import type { LiveDocument } from '@/kit/data/useDocument';
import { FormFields } from '@/kit/forms/FormFields';
import { useForm } from '@/kit/forms/useForm';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ltr } from '@/lib/ltr';

interface WebhooksProps extends Pick<IntegrationsState, 'hooks'> {
  /**
   * Carries out the changes, while the list is drawn from `hooks`, which may be empty.
   */
  liveDocument: LiveDocument<IntegrationsState>;
}

/** The webhooks that are called when prices or stock change. */
export function Webhooks({ hooks, liveDocument }: WebhooksProps) {
  const form = useForm(FIELDS);
  // Consent is sent as a fixed true because the button's title is itself the statement of
  // agreement; a title that no longer says so would make that value untrue. Addresses pass through
  // `ltr` since they stand among Arabic text.
  return (
    <Section title="إشعارات تغييرات المخزون">
      <Text size={13} color={colors.ink2}>
        تُرسل الأسعار والكميات ورمز المنتج إلى عنوانك عبر HTTPS، مع توقيع HMAC. لا تُرسل تكاليفك أو
        بيانات العملاء. قد يتكرر التسليم؛ تجاهل معرف الحدث المعالج سابقًا.
      </Text>
      <FormFields form={form} />
      <Button
        title="أوافق على إرسال تغييرات مخزوني إلى هذا العنوان"
        busy={form.busy}
        disabled={liveDocument.busy}
        onPress={() =>
          void form.submit(({ url }) => liveDocument.send('hook.create', { url, consent: true }))
        }
      />
      <Feedback error={form.error} />
      {hooks.map(({ id, url }) => (
        <Box key={id} style={styles.hook}>
          <Text userContent>{ltr(url)}</Text>
          <SmallButtons>
            <SmallButton
              danger
              title="حذف الربط وإيقاف التسليم"
              disabled={liveDocument.busy}
              onPress={() => void liveDocument.act('hook.delete', { id })}
            />
          </SmallButtons>
        </Box>
      ))}
    </Section>
  );
}

/**
 * `url` is the name by which the submit callback above takes the value.
 */
const FIELDS = [
  {
    key: 'url',
    label: 'عنوان Webhook عام HTTPS',
    kind: 'link',
  },
] as const;

const styles = { hook: { gap: 8 } } as const;
