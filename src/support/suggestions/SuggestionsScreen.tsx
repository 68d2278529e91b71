/*
 * Shows an introduction to everyone, and behind the sign-in gate a form with the user's own
 * suggestions below it. The list is loaded when the part behind the gate appears, so a guest
 * causes no request. What the form reports after sending replaces the loaded list, and the new
 * suggestion appears without another load.
 */
import Lightbulb from 'lucide-react-native/icons/lightbulb';

import { Api } from '@/core/marketApi';
import { readSuggestionList } from '@/core/wire/suggestion';
import { IntroCard } from '@/kit/content/IntroCard';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { AuthGate, Empty, Loaded } from '@/kit/data/states';
import { useResource } from '@/kit/data/useResource';
import { Screen } from '@/kit/frames/Screen';

import { SuggestionForm } from './SuggestionForm';
import { SuggestionRow } from './SuggestionRow';

/** A form for suggestions, and below it the suggestions that the user has sent, with their status. */
export function SuggestionsScreen() {
  return (
    <Screen title="الاقتراحات">
      <IntroCard
        icon={Lightbulb}
        tone="amber"
        title="عندك فكرة تجعل تافريو أفضل؟"
        text="نقرأ كل اقتراح وندرسه، وما يناسب نضيفه للتطبيق والموقع."
      />
      <AuthGate>
        <OwnSuggestions />
      </AuthGate>
    </Screen>
  );
}

function OwnSuggestions() {
  // The answer passes through readSuggestionList before it is stored, so the rows below get parsed
  // items and not the raw answer. This hook must stay inside AuthGate: in SuggestionsScreen it
  // would run for guests too.
  const suggestions = useResource(() => Api.suggestions().then(readSuggestionList));
  return (
    <>
      <SectionTitle title="اقتراح جديد" />
      <SuggestionForm onSent={suggestions.setData} />
      <SectionTitle title="اقتراحاتي" />
      <Loaded of={suggestions} empty={<NoSuggestions />}>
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
