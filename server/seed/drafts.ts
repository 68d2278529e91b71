import type { ServerDraft } from '@/core/wire/publishing';

/** A draft that every member has at first, as if they had begun it on another device. */
export const EXAMPLE_DRAFT: ServerDraft = {
  id: 1,
  sub: 'cameras',
  title: 'كاميرا رقمية مع عدسة إضافية',
  body: 'استعمال خفيف، ومعها الشاحن والحقيبة.',
  price: 12500,
  city: 101,
};
