/*
 * Offers a barcode search that fills in brand and model from products the seller has already
 * catalogued. The outer component decides whether the search makes sense for this user and
 * category, and the inner one holds the form. The search itself runs in useBarcode, and a match
 * changes the listing only when the seller accepts it.
 */
import { loadStudio } from '@/core/documents';
import { useSession } from '@/core/SessionProvider';
import type { SpecField } from '@/core/wire/meta';
import type { CatalogProduct } from '@/core/wire/studio/catalogue';
import { Button } from '@/kit/controls/Button';
import { useLookup } from '@/kit/data/useLookup';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { digitsIn } from '@/lib/digits';
import { say } from '@/locale/say';

import type { SpecTexts } from '../form/form';
import { normalizeSpecValues } from '../specRules';
import { catalogHasBarcodes } from './gtin';
import { useBarcode } from './useBarcode';

interface BarcodeBlockProps {
  cat: string;
  fields: readonly SpecField[];
  attrs: SpecTexts;
  onChange: (attrs: SpecTexts) => void;
}

/** Finds brand and model by barcode in the seller's own catalogue. Hidden if that has no barcodes. */
export function BarcodeBlock(props: BarcodeBlockProps) {
  const { cat, fields } = props;
  const userId = useSession((session) => session.user?.id ?? 0);
  const canSearch = userId > 0 && fields.some(isBrandOrModel);
  // A null key stands for no lookup. The key names both user and category, because the answer
  // depends on both.
  const hasBarcodes = useLookup(canSearch ? `${userId} ${cat}` : null, async () =>
    catalogHasBarcodes((await loadStudio()).products, userId, cat),
  );
  return hasBarcodes ? <BarcodeForm {...props} userId={userId} /> : null;
}

function BarcodeForm({
  cat,
  fields,
  attrs,
  onChange,
  userId,
}: BarcodeBlockProps & { userId: number }) {
  const { code, changeCode, find, reader, match, note } = useBarcode(userId, cat);

  // Takes over just the values that this category has fields for. The button for accepting them is
  // left out once the listing already has the same values.
  const brandAndModel = match
    ? fields.filter(isBrandOrModel).map(({ key }) => [key, match[key]] as const)
    : [];
  // The match comes last and so wins over earlier answers, while others stay: { color } and a
  // matched brand give both.
  const applyMatch = () =>
    onChange(normalizeSpecValues({ ...attrs, ...Object.fromEntries(brandAndModel) }, fields));

  return (
    <Box style={styles.box}>
      <Field
        label="باركود من كتالوج متجري (اختياري)"
        keyboardType="number-pad"
        maxLength={14}
        value={code}
        // The digits under a barcode are printed in groups, so people may type spaces.
        onChangeText={(text) => changeCode(digitsIn(text))}
      />
      <Button outline title="البحث بالباركود" onPress={() => void find()} />
      {reader ? (
        <>
          <Button outline title="قراءة صورة على الجهاز" onPress={() => void reader.readPhoto()} />
          <Button outline title="مسح بالكاميرا" onPress={() => void reader.scan()} />
        </>
      ) : null}
      {note ? (
        <Text accessibilityLiveRegion="polite" size={13} color={colors.ink2}>
          {note}
        </Text>
      ) : null}
      {match ? (
        <>
          <Text userContent weight="medium">
            {descriptionOf(match)}
          </Text>
          {brandAndModel.every(([key, value]) => attrs[key] === value) ? null : (
            <Button title="اعتماد الماركة والموديل" onPress={applyMatch} />
          )}
        </>
      ) : null}
    </Box>
  );
}

/**
 * A product without a version counts as version 1.
 */
function descriptionOf({ title, brand, model, catalogVersion: version = 1 }: CatalogProduct) {
  return [title, brand, model, say(`إصدار ${version}`, `version ${version}`)].join(' · ');
}

/**
 * Narrowing the key to these two names lets it be used directly to read the value from the matched
 * product.
 */
const isBrandOrModel = (field: SpecField): field is SpecField & { key: 'brand' | 'model' } =>
  field.key === 'brand' || field.key === 'model';

const styles = { box: { ...ui.box, backgroundColor: colors.card } } as const;
