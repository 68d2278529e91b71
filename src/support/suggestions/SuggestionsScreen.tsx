import Lightbulb from 'lucide-react-native/icons/lightbulb';

import { Api } from '@/core/marketApi';
import { useSession } from '@/core/SessionProvider';
import { readSuggestionList } from '@/core/wire/suggestion';
import { Icon } from '@/kit/Icon';
import { Box } from '@/kit/primitives';
import { Screen } from '@/kit/Screen';
import { SectionTitle } from '@/kit/SectionTitle';
import { AuthGate, Empty, Loaded } from '@/kit/states';
import { Text } from '@/kit/Text';
import { colors, radius } from '@/kit/theme';
import { tones } from '@/kit/tones';
import { useResource } from '@/kit/useResource';

import { SuggestionForm } from './SuggestionForm';
import { SuggestionRow } from './SuggestionRow';

/** Ideas for the service, and what became of one's own. */
export function SuggestionsScreen() {
  return (
    <Screen title="الاقتراحات">
      <Box style={styles.intro}>
        <Icon of={Lightbulb} size={28} color={tones.amber.icon} />
        <Box style={styles.words}>
          <Text weight="black" size={19}>
            عندك فكرة تجعل تافريو أفضل؟
          </Text>
          <Text color={colors.ink2}>نقرأ كل اقتراح وندرسه، وما يناسب نضيفه للتطبيق والموقع.</Text>
        </Box>
      </Box>
      <AuthGate>
        <Own />
      </AuthGate>
    </Screen>
  );
}

function Own() {
  const userId = useSession((session) => session.user?.id);
  const own = useResource(() => Api.suggestions().then(readSuggestionList), [userId]);
  return (
    <>
      <SectionTitle title="اقتراح جديد" />
      <SuggestionForm onSent={own.setData} />
      <SectionTitle title="اقتراحاتي" />
      <Loaded of={own} empty={<NoSuggestions />}>
        {(items) => items.map((item) => <SuggestionRow key={item.id} suggestion={item} />)}
      </Loaded>
    </>
  );
}

const NoSuggestions = () => (
  <Empty
    glyph={Lightbulb}
    title="لم ترسل اقتراحات بعد"
    message="أول فكرة منك قد تكون الميزة القادمة في تافريو."
  />
);

const styles = {
  intro: {
    flexDirection: 'row',
    gap: 12,
    padding: 16,
    borderRadius: radius.surface,
    backgroundColor: tones.amber.tile,
  },
  words: { flex: 1, gap: 4 },
} as const;
