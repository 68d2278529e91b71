/*
 * Draws one mark for each labelled step and passes the current label to the announcement hook.
 * Everything follows from comparing a step's index in `STEPS` with `step`: lower is passed, equal
 * is current, higher is still to come.
 */
import Check from 'lucide-react-native/icons/check';

import { useAnnouncement } from '@/kit/frames/useAnnouncement';
import { Icon } from '@/kit/look/Icon';
import { Box } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { translate } from '@/locale/translate';

import { STEPS } from './steps';

/** Shows the steps of the form and marks the current one. */
export function StepMarks({ step }: { step: number }) {
  // Hooks must run on every render, so a missing step or label becomes an empty string rather than
  // an early return.
  useAnnouncement(translate(STEPS[step]?.label ?? ''));
  return (
    <Box role="list" style={styles.row}>
      {STEPS.map(({ label }, index) => {
        // Skipped inside the loop, because filtering first would shift the indexes that are
        // compared with `step` and shown as numbers.
        if (!label) return null;
        // At step 2, index 1 gets a tick, 2 is highlighted and 3 stays plain.
        const passed = index < step;
        const current = index === step;
        return (
          <Box
            key={label}
            accessible
            role="listitem"
            accessibilityState={{ selected: current }}
            style={styles.mark}
          >
            <Box style={[styles.circle, passed && styles.passed, current && styles.current]}>
              {passed ? (
                <Icon of={Check} size={16} color="#fff" strokeWidth={3} />
              ) : (
                <Text userContent size={13} weight="bold" color={current ? '#fff' : colors.ink2}>
                  {index}
                </Text>
              )}
            </Box>
            <Text
              size={12}
              weight={current ? 'bold' : 'regular'}
              color={current ? colors.navy : colors.ink2}
              style={styles.label}
            >
              {label}
            </Text>
          </Box>
        );
      })}
    </Box>
  );
}

/**
 * In the circle's style array `passed` and `current` come after `circle`, so their background
 * replaces the grey one.
 */
const styles = {
  row: { flexDirection: 'row', gap: 4 },
  mark: { flex: 1, alignItems: 'center', gap: 6 },
  circle: {
    width: 30,
    height: 30,
    borderRadius: 15,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: bgTone('#E9EEF1'),
  },
  label: { textAlign: 'center' },
  passed: { backgroundColor: colors.accent },
  current: { backgroundColor: colors.primary },
} as const;
