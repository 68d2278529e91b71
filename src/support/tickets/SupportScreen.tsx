/*
 * Shows common questions to everyone and, behind the sign-in gate, the decisions against the user,
 * the ticket form and the tickets sent so far. These three parts share one loaded support resource
 * and the id of the decision being appealed. Pressing appeal on a decision sets that id, which
 * prepares the form; the answer to a sent ticket replaces the resource, so decisions and tickets
 * update together.
 */
import { useState } from 'react';

import { Api } from '@/core/marketApi';
import type { Id } from '@/core/wire/id';
import { readSupport, type Support } from '@/core/wire/support';
import { Card } from '@/kit/content/Card';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { RevealInOrder, useHidePartsBelow } from '@/kit/data/RevealInOrder';
import { AuthGate, Loaded } from '@/kit/data/states';
import { useResource, type ResourceState } from '@/kit/data/useResource';
import { FormResult } from '@/kit/forms/FormResult';
import { Screen } from '@/kit/frames/Screen';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';

import { Decision } from './Decision';
import { Ticket } from './Ticket';
import { TicketForm } from './TicketForm';

/**
 * The question also serves as the React key, so no two entries may have the same one.
 */
const QUESTIONS = [
  {
    question: 'كيف أنشر إعلانًا؟',
    answer: 'اختر «إعلان» من الشريط السفلي، ثم القسم والتفاصيل، ثم الصور والسعر ورقم التواصل.',
  },
  {
    question: 'هل الرصيد والتعاملات حقيقية؟',
    answer: 'في حساب المعاينة كل العمليات محلية: لا تُدفع أموال، ولا تُرسل طلبات إلى البائعين.',
  },
  {
    question: 'كيف أحافظ على بياناتي؟',
    answer:
      'لا تشارك رموز الدخول مع أحد، وعاين السلعة قبل الدفع، وأبلغ عن الإعلان المريب من صفحته.',
  },
];

/** Common questions, and the user's tickets to the support team. */
export function SupportScreen() {
  return (
    <Screen title="المساعدة والدعم">
      <Text weight="black" size={24}>
        كيف نساعدك؟
      </Text>
      {QUESTIONS.map(({ question, answer }) => (
        <Card key={question} gap={6}>
          <Text weight="bold">{question}</Text>
          <Text color={colors.ink2}>{answer}</Text>
        </Card>
      ))}
      <AuthGate>
        <OwnTickets />
      </AuthGate>
    </Screen>
  );
}

function OwnTickets() {
  const support = useResource(() => Api.support().then(readSupport));
  // Undefined means an ordinary ticket. The id lives here because the decisions mark the chosen
  // card with it and the form sends it along.
  const [appealedId, setAppealedId] = useState<Id>();
  // Kept apart from the loaded data, so that the first load doesn't count as a result and move the
  // screen to the tickets.
  const [lastReply, setLastReply] = useState<Support | null>(null);

  // The reply holds the complete support data, so it can replace the resource without another
  // request. The same object then marks the ticket part as having a new result.
  function showReply(reply: Support) {
    support.setData(reply);
    setLastReply(reply);
  }

  return (
    <RevealInOrder>
      <Decisions of={support} chosenId={appealedId} onAppeal={setAppealedId} />
      <FormResult result={appealedId ?? null}>
        <TicketForm
          decisionId={appealedId}
          onClearDecision={() => setAppealedId(undefined)}
          onSent={showReply}
        />
      </FormResult>
      {/* Scrolls to the tickets when a new ticket has been sent. */}
      <FormResult result={lastReply}>
        <SectionTitle title="تذاكري" />
        <Loaded of={support}>
          {({ items }) =>
            items.length ? (
              items.map((ticket) => <Ticket key={ticket.id} ticket={ticket} />)
            ) : (
              <Text color={colors.ink2}>لم ترسل تذاكر بعد.</Text>
            )
          }
        </Loaded>
      </FormResult>
    </RevealInOrder>
  );
}

interface DecisionsProps {
  of: ResourceState<Support>;
  /**
   * Undefined matches no decision, so no card is marked.
   */
  chosenId: Id | undefined;
  onAppeal: (decisionId: Id) => void;
}

function Decisions({ of: { data, loading }, chosenId, onAppeal }: DecisionsProps) {
  // True only while nothing has been loaded yet. The decisions stand above the form and would push
  // it down when they arrive; a later load with data at hand hides nothing.
  useHidePartsBelow(loading && !data);
  // Renders nothing until there is data. Loading and errors are shown by Loaded, further down in
  // the ticket list.
  return data?.decisions.map((decision) => (
    <Decision
      key={decision.id}
      decision={decision}
      chosen={decision.id === chosenId}
      onAppeal={() => onAppeal(decision.id)}
    />
  ));
}
