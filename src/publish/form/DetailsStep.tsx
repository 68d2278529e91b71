import type { SpecField } from '@/core/wire/catalog';
import { SpecControl } from '@/catalog/SpecControl';
import { Field } from '@/kit/Field';
import { Picker } from '@/kit/Picker';
import { Box } from '@/kit/primitives';
import { Text } from '@/kit/Text';
import { colors } from '@/kit/theme';
import { ui } from '@/kit/ui';

import { BarcodeBlock } from '../barcode/BarcodeBlock';
import { PublishMarkets } from '../markets/PublishMarkets';
import { PlaceFields } from './PlaceFields';
import { answered, fieldsOf, visibleFields, type StepProps } from './setting';

/** Asked first: they decide what else is asked. */
const LEADING = ['condition', 'serviced', 'saleType', 'jobType', 'deliveryMode', 'license'];

/** What it is, where it is, and where it is shown. */
export function DetailsStep(step: StepProps) {
  const { form, setting, set } = step;
  const category = setting.meta.cats.find(({ slug }) => slug === form.cat);
  const fields = fieldsOf(form, setting);
  const visible = visibleFields(form, setting);
  const isLeading = ({ key }: SpecField) => LEADING.includes(key);
  const specs = (some: SpecField[]) =>
    some.map((field) => (
      <SpecControl
        key={`${form.sub} ${field.key}`}
        sub={form.sub}
        field={field}
        values={form.attrs}
        onChange={(value) => set({ attrs: answered(form, field, value, fields) })}
      />
    ));

  return (
    <>
      {setting.edited ? (
        <Box style={[ui.box, styles.fixed]}>
          <Text size={13} color={colors.ink2}>
            القسم
          </Text>
          <Text weight="bold">{category?.name ?? ''}</Text>
        </Box>
      ) : null}
      <Box style={styles.column}>
        <Text weight="medium">القسم الفرعي</Text>
        <Picker
          label="القسم الفرعي"
          value={form.sub}
          items={(category?.subs ?? []).map(({ slug, name }) => ({ value: slug, label: name }))}
          onChange={(sub) => set({ sub })}
        />
      </Box>
      {specs(visible.filter(isLeading))}
      <BarcodeBlock
        cat={form.cat}
        fields={fields}
        attrs={form.attrs}
        onChange={(attrs) => set({ attrs })}
      />
      <Field
        label="عنوان الإعلان"
        placeholder="اكتب عنوانًا واضحًا لمنتجك"
        maxLength={120}
        value={form.title}
        onChangeText={(title) => set({ title })}
      />
      <Field
        label="وصف المنتج"
        multiline
        maxLength={4000}
        value={form.body}
        onChangeText={(body) => set({ body })}
      />
      <PublishMarkets
        value={form.markets}
        home={setting.home}
        cat={form.cat}
        business={setting.business}
        govs={setting.meta.govs}
        onChange={(markets) => set({ markets })}
      />
      <PlaceFields {...step} />
      {specs(visible.filter((field) => !isLeading(field)))}
    </>
  );
}

const styles = {
  column: { gap: 8 },
  fixed: { gap: 2, paddingVertical: 12 },
} as const;
