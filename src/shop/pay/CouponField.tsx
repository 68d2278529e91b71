import { Field } from '@/kit/forms/Field';

interface CouponProps {
  value: string;
  onChange: (code: string) => void;
}

/** The field for a coupon, which Tavrio accepts for its own services. */
export const CouponField = ({ value, onChange }: CouponProps) => (
  <Field
    label="كوبون تافريو (اختياري)"
    value={value}
    onChangeText={(text) => onChange(text.toUpperCase())}
    autoCapitalize="characters"
    autoCorrect={false}
    maxLength={24}
  />
);
