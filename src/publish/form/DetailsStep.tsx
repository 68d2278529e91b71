/*
 * Shows the step of the listing form where the seller describes the item: subcategory, barcode,
 * title, text, markets, place and specifications. It keeps no state of its own. Values come from
 * `form`, lists and settings from `context`, and each change goes back through `set` as a partial
 * form. `action` is only handed on to the place fields, which use it while finding the location.
 */
import { LabelledPicker } from '@/kit/controls/Picker';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { BarcodeBlock } from '../barcode/BarcodeBlock';
import { PublishMarkets } from '../markets/PublishMarkets';
import { CheckedField } from './CheckedField';
import { fieldsOf, type StepProps } from './formContext';
import { PlaceFields, StreetFields } from './PlaceFields';
import { SpecFields } from './SpecFields';

export function DetailsStep({ form, context, set, action }: StepProps) {
  // Each part gets only the props it needs, so that typing a title doesn't render the other parts.
  const { cat, sub, attrs } = form;
  // Undefined if no category has this slug; then the name is empty and the subcategory picker has
  // no items.
  const category = context.meta.cats.find(({ slug }) => slug === cat);
  // Worked out once and shared, so the barcode block and both groups of specifications see the
  // same fields.
  const fields = fieldsOf(cat, sub, context);

  // The category is plain text when an existing listing is edited, so it can't be changed in this
  // step. The `field` of a CheckedField must equal the `field` of the Fault for that input, or the
  // form wouldn't scroll to the error. SpecFields appears twice with the same fields; `leading`
  // tells the group above the barcode from the one at the end.
  return (
    <>
      {context.editedListing ? (
        <Box style={[ui.box, styles.fixed]}>
          <Text size={13} color={colors.ink2}>
            القسم
          </Text>
          <Text weight="bold">{category?.name ?? ''}</Text>
        </Box>
      ) : null}
      <CheckedField field="sub">
        <LabelledPicker
          label="القسم الفرعي"
          value={sub}
          items={(category?.subs ?? []).map(({ slug, name }) => ({ value: slug, label: name }))}
          onChange={(sub) => set({ sub })}
        />
      </CheckedField>
      <SpecFields leading fields={fields} sub={sub} attrs={attrs} set={set} />
      <BarcodeBlock cat={cat} fields={fields} attrs={attrs} onChange={(attrs) => set({ attrs })} />
      <CheckedField field="title">
        <Field
          label="عنوان الإعلان"
          placeholder="اكتب عنوانًا واضحًا لمنتجك"
          maxLength={120}
          value={form.title}
          onChangeText={(title) => set({ title })}
        />
      </CheckedField>
      <Field
        label="وصف المنتج"
        multiline
        maxLength={4000}
        value={form.body}
        onChangeText={(body) => set({ body })}
      />
      <PublishMarkets
        value={form.markets}
        home={context.home}
        cat={cat}
        isBusiness={context.isBusiness}
        govs={context.meta.govs}
        onChange={(markets) => set({ markets })}
      />
      <PlaceFields
        country={form.country}
        gov={form.gov}
        city={form.city}
        localCity={form.localCity}
        region={form.region}
        govs={context.meta.govs}
        set={set}
        action={action}
      />
      <StreetFields attrs={attrs} set={set} />
      <SpecFields fields={fields} sub={sub} attrs={attrs} set={set} />
    </>
  );
}

const styles = {
  fixed: { gap: 2, paddingVertical: 12 },
} as const;
