/*
 * Offers the feed's plans as a radio group of durations and hands the pressed one to the draft as
 * a number of days. The draft turns that number back into a plan, and this step marks whichever
 * plan results.
 */
import type { StoryFeed } from '@/core/wire/story';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { bgTone, colors } from '@/kit/look/theme';
import { counted } from '@/locale/counted';
import { translate } from '@/locale/translate';

import { poundsText } from '../texts';
import { Step } from './Step';
import type { StoryDraft } from './useStoryDraft';

interface PlanStepProps extends Pick<StoryFeed, 'plans' | 'free'> {
  draft: StoryDraft;
}

export function PlanStep({ draft, plans, free }: PlanStepProps) {
  return (
    <Step number={4} title="مدة الظهور">
      <Box accessibilityRole="radiogroup" style={styles.plans}>
        {plans.map(({ days, amount }) => {
          // Compares with the draft's resolved plan, not with the last press. A plan is therefore
          // marked before any press: the one for 3 days, or else the first. The number of days
          // must be unique among the plans, as it is also the key.
          const isChosen = days === draft.plan?.days;
          return (
            <Tap
              key={days}
              accessibilityRole="radio"
              checked={isChosen}
              onPress={() => draft.setDays(days)}
              style={isChosen ? styles.chosen : styles.plan}
            >
              <Text userContent size={14} weight="bold" color={isChosen ? '#fff' : colors.ink}>
                {counted(days, 'يوم')}
              </Text>
              <Text userContent size={12} color={isChosen ? '#fff' : colors.ink2}>
                {free ? translate('مجانًا') : poundsText(amount)}
              </Text>
            </Tap>
          );
        })}
      </Box>
    </Step>
  );
}

/**
 * Five plans take 5 × 18.4% = 92% of the row, which leaves 8% for four gaps of 6. With a sixth
 * plan, or in a row narrower than 5 × 58 + 24 = 314, the rest wrap and grow to fill their line.
 */
const planStyle = {
  flexGrow: 1,
  flexBasis: '18.4%',
  minWidth: 58,
  minHeight: 58,
  alignItems: 'center',
  paddingVertical: 8,
  borderWidth: 1,
  borderColor: bgTone('#E5E7EB'),
  borderRadius: 12,
  backgroundColor: colors.card,
} as const;

const styles = {
  plans: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  plan: planStyle,
  chosen: { ...planStyle, borderColor: colors.navy, backgroundColor: colors.primary },
} as const;
