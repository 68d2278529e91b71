import { list, oneOf, or, record, text, type Read } from '@/lib/read';

const textOrEmpty = or(text, '');

/** The details that a member shows on their public page. */
export type ProfileDetails = Read<typeof readProfileDetails>;
export const readProfileDetails = record({
  /** `avatar` and `cover` are paths on the server. */
  avatar: textOrEmpty,
  cover: textOrEmpty,
  headline: textOrEmpty,
  bio: textOrEmpty,
  skills: list(text),
  languages: list(text),
  serviceArea: textOrEmpty,
  website: textOrEmpty,
  experience: textOrEmpty,
  portfolio: textOrEmpty,
  /** "members" means all signed-in users. */
  visibility: or(oneOf('public', 'members'), 'public'),
});
export const emptyProfile = () => readProfileDetails({});
