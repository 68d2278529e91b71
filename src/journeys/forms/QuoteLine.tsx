/*
 * Renders one quote line as three text fields, with a remove button when the parent passes
 * `onRemove`. It keeps no state of its own: an edit hands the parent a complete new line, and the
 * field shows the new text once the parent passes that line back. Quantity and price stay text
 * here, exactly as typed.
 */
import { Button } from '@/kit/controls/Button';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { ui } from '@/kit/look/ui';

import type { TypedLine } from '../quote';

interface QuoteLineProps {
  line: TypedLine;
  /**
   * Gets the whole line with one property replaced, so the parent can swap its entry without
   * merging. It's a new object each time; `line` itself is never changed.
   */
  onChange: (line: TypedLine) => void;
  /** Undefined for the only line, which can't be removed. */
  onRemove?: () => void;
}

export function QuoteLine({ line, onChange, onRemove }: QuoteLineProps) {
  return (
    <Box style={ui.box}>
      <Field
        label="وصف البند"
        maxLength={200}
        value={line.label}
        onChangeText={(label) => onChange({ ...line, label })}
      />
      <Box style={styles.numbers}>
        <Box style={styles.number}>
          <Field
            label="الكمية"
            keyboardType="decimal-pad"
            value={line.quantity}
            onChangeText={(quantity) => onChange({ ...line, quantity })}
          />
        </Box>
        <Box style={styles.number}>
          <Field
            label="سعر الوحدة"
            keyboardType="decimal-pad"
            value={line.unitPrice}
            onChangeText={(unitPrice) => onChange({ ...line, unitPrice })}
          />
        </Box>
      </Box>
      {onRemove ? <Button outline title="حذف البند" onPress={onRemove} /> : null}
    </Box>
  );
}

const styles = { numbers: { flexDirection: 'row', gap: 10 }, number: { flex: 1 } } as const;
