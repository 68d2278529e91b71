/*
 * Arranges the fields of one form in sections, depending on the account type the form holds at the
 * moment. A personal account sees the gender field with a privacy note; a business sees its kind,
 * categories, details and registration numbers. The component keeps no state: changing accountType
 * in the form switches the sections at the next render.
 */
import Lock from 'lucide-react-native/icons/lock';

import { SectionTitle } from '@/kit/content/SectionTitle';
import { FormFields, type FormFieldsProps } from '@/kit/forms/FormFields';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors, radius } from '@/kit/look/theme';

interface AccountAttributesFormProps {
  /** A form with the fields of `attributeFields`. */
  form: FormFieldsProps['form'];
  /**
   * False leaves out the field for sell categories, which would have no choices to offer.
   */
  hasCategories: boolean;
}

/** Fields for a person's gender, or for the details of a business. */
export function AccountAttributesForm({ form, hasCategories }: AccountAttributesFormProps) {
  // Everything other than 'business' gets the personal version, an account type not chosen yet
  // included.
  if (form.entries.accountType !== 'business') {
    return (
      <>
        <FormFields form={form} only={['gender']} />
        <PrivacyNote text="خاص بك ولا يظهر في ملفك العام. نستخدمه فقط لمخاطبتك بالصيغة الصحيحة." />
      </>
    );
  }
  return (
    <>
      <Box>
        <SectionTitle title="نوع النشاط" />
        <Text size={13} color={colors.ink2}>
          يظهر نوع نشاطك للزوار في صفحتك وبطاقة البائع، ويساعدهم على فهم ما تقدمه.
        </Text>
      </Box>
      <FormFields form={form} only={['type', 'subtype']} />
      {hasCategories ? <FormFields form={form} only={['sellCategories']} /> : null}
      <FormFields form={form} only={DETAIL_FIELDS} />
      <SectionTitle title="بيانات التوثيق" />
      <FormFields form={form} only={DOCUMENT_FIELDS} />
      <PrivacyNote text="أرقام الوثائق خاصة ولا تظهر للزوار. شارة «نشاط موثّق» يمنحها فريق تافريو بعد المراجعة اليدوية." />
    </>
  );
}

/**
 * Keys must match those in attributeFields. Several of these fields depend on the kind of
 * business, so a given business may see fewer of them.
 */
const DETAIL_FIELDS = ['hours', 'branches', 'brands', 'projects', 'moq', 'licenseNumber'];
/**
 * The country comes first because it decides which of the numbers after it apply.
 */
const DOCUMENT_FIELDS = ['country', 'commercialRegister', 'taxCard', 'tradeLicense'];

/**
 * Used for gender and for document numbers, the two places where the user enters something that
 * visitors don't see.
 */
function PrivacyNote({ text }: { text: string }) {
  return (
    <Box style={styles.note}>
      <Icon of={Lock} size={15} color={colors.ink2} />
      <Text size={12} color={colors.ink2} style={styles.words}>
        {text}
      </Text>
    </Box>
  );
}

const styles = {
  note: {
    flexDirection: 'row',
    gap: 8,
    padding: 10,
    borderRadius: radius.md,
    backgroundColor: bgTone('#EFF3F6'),
  },
  words: { flex: 1 },
} as const;
