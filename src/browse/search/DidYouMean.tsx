/*
 * Shows a suggested text in bold within a question in the app's language; it handles no press
 * itself, so callers wrap it.
 */
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { say } from '@/locale/say';

/** "هل تقصد: ايفون؟" */
export function DidYouMean({ text }: { text: string }) {
  return (
    <Text userContent color={colors.ink2}>
      {say('هل تقصد: ', 'Did you mean: ')}
      <Text userContent weight="bold" color={colors.navy}>
        {text}
      </Text>
      {say('؟', '?')}
    </Text>
  );
}
