import { either, list, number, or, record, text, type Read } from '@/lib/read';

/** What a shop's customers or its team talk about. */
export type TeamThread = Read<typeof readTeamThread>;
const readTeamThread = record({
  id: either(number, text),
  title: or(text, ''),
  messages: list(record({ body: or(text, ''), at: or(text, '') })),
});

const readOperations = record({
  operations: or(record({ threads: list(readTeamThread) }), { threads: [] as TeamThread[] }),
});

/** The threads of the business studio's document; none before a business has any. */
export const readTeamThreads = (document: unknown): TeamThread[] =>
  readOperations(document).operations.threads;
