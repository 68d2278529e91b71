import { list, oneOf, or, record, text, type Read } from '@/lib/read';

const words = or(text, '');

/** The details that a member shows on their public page. */
export type ProfileDetails = Read<typeof readProfileDetails>;
export const readProfileDetails = record({
  /** The server path of the picture, like `cover`. */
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
  /** "members" means all signed-in users. */
  visibility: or(oneOf('public', 'members'), 'public'),
});
export const emptyProfile = () => readProfileDetails({});
