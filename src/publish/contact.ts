/*
 * Holds the two contact settings of a listing, their Arabic labels and the rules for storing them.
 * contactOf turns stored attributes into a full choice, and applyContactPref writes a choice back.
 * Defaults are not stored, so a missing attribute means 'both' or 'reveal'.
 */
import type { ListingAttrs } from '@/core/wire/listing';

export const CONTACT_MODES = [
  {
    value: 'chat',
    label: 'رسائل تافريو فقط',
    note: 'لا يظهر رقمك، ويراسلك المشترون داخل التطبيق.',
  },
  { value: 'both', label: 'الرسائل والاتصال', note: 'يراسلك المشترون أو يتصلون بك.' },
] as const;
export type ContactMode = (typeof CONTACT_MODES)[number]['value'];

export const PHONE_DISPLAYS = [
  {
    value: 'reveal',
    label: 'مخفي حتى الضغط',
    note: 'لا يظهر الرقم مكتوبًا؛ يتصل المشتري بزر «اتصال» أو يضغط «إظهار الرقم».',
  },
  { value: 'shown', label: 'ظاهر في الإعلان', note: 'يظهر رقمك مباشرة في بطاقة التواصل.' },
] as const;
export type PhoneDisplay = (typeof PHONE_DISPLAYS)[number]['value'];

interface ContactChoice {
  contactMode: ContactMode;
  phoneDisplay: PhoneDisplay;
}

/**
 * Any value other than the exact 'chat' or 'shown' counts as the default, so null attributes give
 * 'both' and 'reveal'.
 */
export const contactOf = (attrs: ListingAttrs | null | undefined): ContactChoice => ({
  contactMode: attrs?._contact === 'chat' ? 'chat' : 'both',
  phoneDisplay: attrs?._phone === 'shown' ? 'shown' : 'reveal',
});

/** Writes the contact settings into `attrs`. An empty `mode` or `display` keeps its value in `oldAttrs`. */
export function applyContactPref(
  attrs: ListingAttrs,
  mode: string | undefined,
  display: string | undefined,
  oldAttrs?: ListingAttrs,
): ListingAttrs {
  // Must not be the same object as `oldAttrs`, or these deletes would also remove the old values
  // read below.
  delete attrs._contact;
  delete attrs._phone;
  const contact = mode || oldAttrs?._contact;
  const phone = display || oldAttrs?._phone;
  // With 'chat' the phone display is dropped: 'chat' plus 'shown' reads back as 'chat' and
  // 'reveal'.
  if (contact === 'chat') attrs._contact = 'chat';
  else if (phone === 'shown') attrs._phone = 'shown';
  return attrs;
}
