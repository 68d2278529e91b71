/*
 * Shows one search result as a card, with either a contact button or the message form at its foot.
 * The card keeps no state: the parent says whether the form is open, and hears of wishes to open
 * or close it and of a sent message. That lets the parent keep a single form open across the whole
 * list.
 */
import type { CandidateCard, CandidatePage } from '@/core/wire/talent';
import { Card } from '@/kit/content/Card';
import { Button } from '@/kit/controls/Button';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { counted, countedAfterPreposition } from '@/locale/counted';
import { say } from '@/locale/say';
import { translate } from '@/locale/translate';

import { BadgeList } from '../badges/BadgeList';
import { ContactForm } from './ContactForm';

interface CandidateBoxProps {
  candidate: CandidateCard;
  jobs: CandidatePage['jobs'];
  /** Whether the form for a message to the candidate is open. */
  open: boolean;
  /**
   * Receives the wanted state, not a signal to flip the current one.
   */
  onToggle: (open: boolean) => void;
  onSent: (conversationId: number) => void;
}

export function CandidateBox({ candidate, jobs, open, onToggle, onSent }: CandidateBoxProps) {
  const { name, headline, desiredTitle, city, experienceYears: years, skills, badges } = candidate;
  // The fallback goes through the same translation as a real city, so the line reads properly in
  // both languages.
  const place = translate(city || 'مدينة غير محددة');
  return (
    <Card gap={8} about={name}>
      <Text userContent weight="bold" size={16}>
        {`${name} · ${headline}`}
      </Text>
      {desiredTitle ? (
        <Text userContent color={colors.ink2}>
          {say(`يبحث عن: ${desiredTitle}`, `Looking for: ${desiredTitle}`)}
        </Text>
      ) : null}
      <Text userContent>
        {say(
          `${place} · خبرة ${countedAfterPreposition(years, 'سنة')}`,
          `${place} · ${counted(years, 'سنة')} of experience`,
        )}
      </Text>
      <Text userContent size={13} color={colors.ink2}>
        {skills}
      </Text>
      <BadgeList badges={badges} />
      {open ? (
        <ContactForm
          candidate={candidate}
          jobs={jobs}
          onCancel={() => onToggle(false)}
          onSent={onSent}
        />
      ) : (
        <Button outline title="تواصل مع المرشح" onPress={() => onToggle(true)} />
      )}
    </Card>
  );
}
