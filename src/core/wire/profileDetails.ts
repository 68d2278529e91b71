import { list, oneOf, or, record, text, type Read } from '@/lib/read';

const optionalText = or(text, '');

/** The details that a member shows on their public page. */
export type ProfileDetails = Read<typeof readProfileDetails>;
export const readProfileDetails = record({
  /** `avatar` and `cover` are paths on the server. */
  avatar: optionalText,
  cover: optionalText,
  headline: optionalText,
  bio: optionalText,
  skills: list(text),
  languages: list(text),
  serviceArea: optionalText,
  website: optionalText,
  experience: optionalText,
  portfolio: optionalText,
  /** "members" means all signed-in users. */
  visibility: or(oneOf('public', 'members'), 'public'),
});
export const emptyProfile = () => readProfileDetails({});
