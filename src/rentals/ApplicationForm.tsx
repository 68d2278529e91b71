/*
 * Renders the fields of a new application from a draft that the caller owns. One `form` is shown
 * in two groups, with the references between them. Typing goes straight back into the draft and
 * nothing is kept here, so the form can leave the screen and return without losing entries.
 * Sending is left to the caller.
 */
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { FormFields } from '@/kit/forms/FormFields';
import { useUnsaved } from '@/kit/forms/useUnsaved';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import type { ApplicationDraft } from './useApplicationForm';

/**
 * Limits only the button: it disappears at the third reference, while `addReference` itself has no
 * limit. The section title states the number in its own text, so change both together.
 */
const MAX_REFERENCES = 3;
/** The keys of the fields that are shown below the references. */
const LAST_KEYS = ['message', 'consentScreening'];

interface ApplicationFormProps {
  title: string;
  draft: ApplicationDraft;
}

export function ApplicationForm({ title, draft }: ApplicationFormProps) {
  const { form, references, addReference, changeReference, changed } = draft;
  useUnsaved(changed);
  // A field added to the form appears above the references by itself, unless its key is put in
  // `LAST_KEYS`. Filtering by that list keeps a field from being shown twice.
  const firstKeys = form.fields.map(({ key }) => key).filter((key) => !LAST_KEYS.includes(key));
  // The position of a reference is both its React key and its address in `changeReference`. That
  // works because references are only added at the end, never removed or reordered.
  return (
    <>
      <Text accessibilityRole="header" userContent weight="bold" size={18}>
        {title}
      </Text>
      <Text size={13} color={colors.ink2}>
        بياناتك تصل لصاحب العقار فقط. لا تشارك أرقام بطاقات أو كلمات مرور.
      </Text>
      <FormFields form={form} only={firstKeys} />
      <SectionTitle title="مراجع (حتى 3)" />
      {references.map(({ name, phone, relation }, index) => (
        <Box key={index} style={styles.reference}>
          <Field
            label={`اسم المرجع ${index + 1}`}
            maxLength={80}
            value={name}
            onChangeText={(text) => changeReference(index, { name: text })}
          />
          <Field
            label="رقمه"
            keyboardType="phone-pad"
            value={phone}
            onChangeText={(text) => changeReference(index, { phone: text })}
          />
          <Field
            label="صلته بك"
            placeholder="مدير سابق / مالك سابق"
            maxLength={60}
            value={relation}
            onChangeText={(text) => changeReference(index, { relation: text })}
          />
        </Box>
      ))}
      {references.length < MAX_REFERENCES ? (
        <Button outline title="إضافة مرجع" onPress={addReference} />
      ) : null}
      <FormFields form={form} only={LAST_KEYS} />
    </>
  );
}

const styles = { reference: { gap: 10 } } as const;
