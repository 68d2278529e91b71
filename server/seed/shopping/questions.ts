/*
 * Turns a fixed list of questions, with people named by key and ages in days, into the records of
 * `studio.questions`.
 */
import { DAY } from '@/lib/durations';

import { iso } from '../../http';
import type { State } from '../../state';
import { idOfPerson, type PersonKey } from '../people';

interface SeededQuestion {
  by: PersonKey;
  /** The product's id. */
  about: string;
  daysAgo: number;
  asks: string;
  answers?: [PersonKey, string][];
}

/**
 * The order matters, because the ids come from the position: a question inserted in the middle
 * renumbers those after it.
 */
const QUESTIONS: SeededQuestion[] = [
  { by: 'hossam', about: 'wh-1000xm5', daysAgo: 1, asks: 'هل يوجد منها لون أزرق؟' },
  {
    by: 'yasmin',
    about: 'wh-1000xm5',
    daysAgo: 6,
    asks: 'هل تعمل مع جهازين في الوقت نفسه؟',
    answers: [
      ['seller', 'نعم، مع هاتف ولابتوب معًا، وتنتقل بينهما وحدها.'],
      ['karim', 'أستخدمها هكذا كل يوم دون مشاكل.'],
    ],
  },
  {
    by: 'buyer',
    about: 'corner-6',
    daysAgo: 9,
    asks: 'هل تُفك القطع لتمر من باب عرضه 80 سم؟',
    answers: [['furniture', 'نعم، ثلاث قطع منفصلة، أعرضها 95 سم وتمر مائلة.']],
  },
];

/**
 * Replaces the whole list instead of adding to it, so questions stored earlier are lost. Ids count
 * from 1, and an answer's id repeats its question's number: the second answer to the second
 * question is `answer-2-2`. A question without answers gets an empty list.
 */
export function seedProductQuestions({ studio, now }: State): void {
  studio.questions = QUESTIONS.map(({ by, about, daysAgo, asks, answers = [] }, index) => ({
    id: `question-${index + 1}`,
    product: about,
    asker: idOfPerson(by),
    body: asks,
    at: iso(now() - daysAgo * DAY),
    answers: answers.map(([author, body], answerIndex) => ({
      id: `answer-${index + 1}-${answerIndex + 1}`,
      author: idOfPerson(author),
      body,
    })),
    reports: [],
  }));
}
