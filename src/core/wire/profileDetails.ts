import { list, oneOf, or, record, text, type Read } from '@/lib/read';

const words = or(text, '');

/** What somebody tells of themselves on their public page. */
export type ProfileDetails = Read<typeof readProfileDetails>;
export const readProfileDetails = record({
  /** Paths of pictures. */
  avatar: words,
  cover: words,
  headline: words,
  bio: words,
  skills: list(text),
  languages: list(text),
  serviceArea: words,
  website: words,
  experience: words,
  portfolio: words,
  /** Members are those who are signed in. */
  visibility: or(oneOf('public', 'members'), 'public'),
});
export const emptyProfile = () => readProfileDetails({});
