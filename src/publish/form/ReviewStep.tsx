/*
 * Lets the seller choose how buyers make contact, and sums up the listing before it is sent. It
 * keeps no state: choices go up through `set`, and the summary and the quality panel are worked
 * out from the same form on each render. The contact mode decides whether the choice of phone
 * display appears, and how the phone field and the closing note are worded.
 */
import { OptionCards } from '@/kit/controls/OptionCards';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { groupThousands } from '@/lib/digits';
import { counted } from '@/locale/counted';
import { regions } from '@/locale/markets';

import { CONTACT_MODES, PHONE_DISPLAYS } from '../contact';
import { PublishQuality } from '../quality/PublishQuality';
import { CheckedField } from './CheckedField';
import { priceOf } from './form';
import { visibleFields, type StepProps } from './formContext';

/** How buyers contact the seller, and a summary of the listing. */
export function ReviewStep({ form, context, set }: StepProps) {
  // Hides the display choice but not the phone field: `checkedContact` demands a valid number in
  // either mode, so the seller must be able to correct it here.
  const byPhone = form.contactMode === 'both';
  // Kept and newly added photos are separate lists. With 2 kept and 3 new ones, the summary and
  // the quality panel both get 5.
  const photoCount = form.keptImages.length + form.images.length;
  // Undefined if no category has this slug; the summary then shows an empty name.
  const category = context.meta.cats.find(({ slug }) => slug === form.cat);
  return (
    <>
      <OptionCards
        label="طريقة التواصل مع المشترين"
        value={form.contactMode}
        items={CONTACT_MODES}
        onChange={(contactMode) => set({ contactMode })}
      />
      {byPhone ? (
        <OptionCards
          label="رقم الهاتف في الإعلان"
          value={form.phoneDisplay}
          items={PHONE_DISPLAYS}
          onChange={(phoneDisplay) => set({ phoneDisplay })}
        />
      ) : null}
      <CheckedField field="phone">
        <Field
          label={byPhone ? 'رقم التواصل' : 'رقم التواصل (لا يظهر للمشترين)'}
          keyboardType="phone-pad"
          autoComplete="tel"
          value={form.phone}
          onChangeText={(phone) => set({ phone })}
        />
      </CheckedField>
      <Box style={styles.summary}>
        <Text userContent weight="bold" size={16}>
          {form.title}
        </Text>
        <Text color={colors.ink2}>
          {form.options.free
            ? 'مجاني / هدية'
            : `${groupThousands(priceOf(form))} ${regions[form.country].currency}`}
          {' · '}
          {category?.name ?? ''}
        </Text>
        <Text color={colors.ink2}>{counted(photoCount, 'صورة')}</Text>
      </Box>
      <PublishQuality
        title={form.title}
        body={form.body}
        price={form.price}
        free={form.options.free}
        images={photoCount}
        attrs={form.attrs}
        fields={visibleFields(form, context)}
        sub={form.sub}
        phone={form.phone}
        exclude={context.editedListing?.id}
      />
      <Text size={13} color={colors.ink2}>
        {context.editedListing
          ? 'راجع البيانات قبل حفظ التعديلات.'
          : 'راجع البيانات قبل نشر الإعلان.'}
        {byPhone ? ' سيظهر رقم التواصل للمشترين.' : ''}
      </Text>
    </>
  );
}

/**
 * The gap and background come after the spread, so they win over those of `ui.box`.
 */
const styles = { summary: { ...ui.box, gap: 4, backgroundColor: colors.card } } as const;
