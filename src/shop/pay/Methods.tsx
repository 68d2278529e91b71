/*
 * Offers payment methods as a grid of choices, reporting the key of the chosen one while showing
 * its label.
 */
import type { PaymentMethod } from '@/core/wire/payments';
import { Choices } from '@/kit/controls/Choice';

interface MethodsProps {
  label?: string;
  of: PaymentMethod[];
  /**
   * Undefined means that no method is chosen.
   */
  chosen: string | undefined;
  choose: (key: string | undefined) => void;
}

export const Methods = ({ label, of, chosen, choose }: MethodsProps) => (
  <Choices<string | undefined>
    asGrid
    label={label}
    value={chosen}
    items={of.map(({ key, label }) => ({ value: key, label }))}
    onChange={choose}
  />
);
