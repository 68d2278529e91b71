/*
 * Lets a seller switch the selling options of a listing on and off, and removes those that its
 * category forbids. The parent owns the options: each control reports a complete new object
 * through onChange and shows the result when it returns as value. The rules for cat and sub decide
 * which controls appear, while the delivery methods and the sale mechanism are left to two child
 * components.
 */
import { useEffect, useEffectEvent } from 'react';

import { Choice } from '@/kit/controls/Choice';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';

import { hasOptions, optionRules, sameOptions, sanitizeOptions } from '../optionRules';
import { DeliveryChoices } from './DeliveryChoices';
import { SaleMechanism, type PublishOptionsProps } from './SaleMechanism';

/** The selling options that this kind of item allows, such as gift, swap, delivery and auction. */
export function PublishOptions(props: PublishOptionsProps) {
  const { value, onChange, editing = false, cat, sub } = props;
  // As an effect event, this reads the latest value and onChange without being a dependency of the
  // effect. The cleaning thus follows a mount or a change of category, not each edit.
  const removeForbidden = useEffectEvent(() => {
    const allowed = sanitizeOptions(value, cat, sub);
    // Skips the report when nothing was removed, so that merely opening the form does not count as
    // a change.
    if (!sameOptions(allowed, value)) onChange(allowed);
  });
  useEffect(() => removeForbidden(), [cat, sub]);

  // The controls follow a new category in the same render, while value can still hold forbidden
  // options until the effect has reported the cleaned ones.
  const rules = optionRules(cat, sub);
  const { allow, label } = rules;
  // Either mechanism is enough to show SaleMechanism, except for a free listing or during editing,
  // when a hint points to the listing's page instead.
  const hasMechanism = allow.auction || allow.priceDrop;
  return (
    <Box style={styles.box}>
      <Text accessibilityRole="header" weight="bold" size={16}>
        {rules.title}
      </Text>
      {hasOptions(rules) ? null : <Text color={colors.ink2}>{rules.empty}</Text>}
      {allow.free || allow.swap ? (
        <Box style={styles.row}>
          {allow.free ? (
            <Choice
              label={label.free}
              selected={value.free}
              onPress={() =>
                onChange({ ...value, free: !value.free, auction: undefined, priceDrop: undefined })
              }
            />
          ) : null}
          {allow.swap ? (
            <Choice
              label={label.swap}
              selected={value.swap}
              onPress={() => onChange({ ...value, swap: !value.swap })}
            />
          ) : null}
        </Box>
      ) : null}
      {value.free ? <Text color={colors.ok}>{rules.freeNote}</Text> : null}
      <DeliveryChoices
        rules={rules}
        value={value.delivery}
        onChange={(delivery) => onChange({ ...value, delivery })}
      />
      {hasMechanism && !editing && !value.free ? <SaleMechanism {...props} rules={rules} /> : null}
      {hasMechanism && editing ? (
        <Text size={13} color={colors.ink2}>
          {allow.auction
            ? 'المزاد والخفض التلقائي يُداران من صفحة الإعلان ← «أدوات البيع».'
            : 'الخفض التلقائي يُدار من صفحة الإعلان ← «أدوات البيع».'}
        </Text>
      ) : null}
    </Box>
  );
}

const styles = {
  box: { ...ui.box, backgroundColor: colors.card },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
} as const;
