/*
 * Lets the user choose a search radius from chips or, in custom mode, with a stepper and a number
 * field. The parent owns the radius and gets changes through `onChange`; this component keeps only
 * the mode and the typed text. The text may differ from the radius for a moment, because the
 * parent gets a clamped number while the field shows what was typed. Leaving the field brings the
 * two together.
 */
import Minus from 'lucide-react-native/icons/minus';
import Plus from 'lucide-react-native/icons/plus';
import { useState } from 'react';

import { numIn } from '@/core/amounts';
import { Choice } from '@/kit/controls/Choice';
import { IconButton } from '@/kit/controls/IconButton';
import { Field } from '@/kit/forms/Field';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import {
  clampRadius,
  DEFAULT_RADIUS,
  MAX_RADIUS,
  MIN_RADIUS,
  RADIUS_CHIPS,
} from '@/locale/locationScope';

import { nextLarger, nextSmaller } from './model';

interface RadiusPickerProps {
  /** Kilometres. */
  value: number | undefined;
  /**
   * Gets undefined when the user chooses to have no radius, which takes `allowNone`.
   */
  onChange: (km: number | undefined) => void;
  /** Offers "only inside the area", without a radius. */
  allowNone?: boolean;
}

export function RadiusPicker({ value, onChange, allowNone = false }: RadiusPickerProps) {
  // The mode is state of its own and not derived from `value`: otherwise stepping from 11 km to a
  // radius that has a chip would close the stepper.
  const [isCustom, setIsCustom] = useState(value !== undefined && !hasChip(value));
  const [typedKm, setTypedKm] = useState(isCustom ? String(value) : '');
  // Empty text or 0 falls back to the current radius, then to the default, so the step buttons and
  // `onBlur` have a number to work with.
  const km = numIn(typedKm) || value || DEFAULT_RADIUS;

  function choose(next: number | undefined): void {
    setIsCustom(false);
    onChange(next);
  }

  // Doesn't clamp: its callers pass numbers that are already within the limits.
  function setKm(next: number): void {
    setTypedKm(String(next));
    onChange(next);
  }

  // With a limit of 500, typing 999 reports 500 while the field still shows 999 until it loses
  // focus. Clearing the field reports nothing, so the last radius stays.
  function typeKm(text: string): void {
    setTypedKm(text);
    // Applies the limits while the user types, too: they may start the search without leaving the field.
    if (numIn(text)) onChange(clampRadius(numIn(text)));
  }

  return (
    <Box style={styles.column}>
      <Box style={styles.choices}>
        {allowNone ? (
          <Choice
            label="داخل المنطقة فقط"
            selected={!isCustom && !value}
            onPress={() => choose(undefined)}
          />
        ) : null}
        {RADIUS_CHIPS.map((chip) => (
          <Choice
            key={chip}
            label={`${chip} كم`}
            selected={!isCustom && value === chip}
            onPress={() => choose(chip)}
          />
        ))}
        <Choice
          label="مخصص"
          selected={isCustom}
          onPress={() => {
            setIsCustom(true);
            // Fills the field anew, since `typedKm` may still hold text from an earlier custom
            // radius.
            setKm(clampRadius(value ?? DEFAULT_RADIUS));
          }}
        />
      </Box>
      {isCustom ? (
        <>
          <Box style={styles.stepper}>
            <IconButton
              of={Minus}
              label="تقليل النطاق"
              color={colors.navy}
              disabled={km <= MIN_RADIUS}
              onPress={() => setKm(nextSmaller(km))}
              style={styles.step}
            />
            <Field
              accessibilityLabel="النطاق بالكيلومتر"
              value={typedKm}
              keyboardType="number-pad"
              maxLength={3}
              selectTextOnFocus
              onChangeText={typeKm}
              onBlur={() => setKm(clampRadius(km))}
              style={styles.number}
            />
            <Text weight="medium">كم</Text>
            <IconButton
              of={Plus}
              label="زيادة النطاق"
              color={colors.navy}
              disabled={km >= MAX_RADIUS}
              onPress={() => setKm(nextLarger(km))}
              style={styles.step}
            />
          </Box>
          <Text size={13} color={colors.ink2}>
            اكتب أي نطاق من 1 إلى 500 كم.
          </Text>
        </>
      ) : null}
    </Box>
  );
}

/**
 * The cast lets `includes` take any number, not just the chips' own literal types.
 */
const hasChip = (km: number) => (RADIUS_CHIPS as readonly number[]).includes(km);

const styles = {
  column: { gap: 12 },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  stepper: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  step: { width: 48, height: 48, borderRadius: 24, backgroundColor: bgTone('#F1F4F5') },
  number: { width: 84, textAlign: 'center' },
} as const;
