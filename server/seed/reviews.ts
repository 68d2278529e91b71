import type { SellerReview } from '@/core/wire/seller';

/** Invents reviews with this average rating, the newest first. */
export function reviewsFor(average: number, count: number, nextId: () => number): SellerReview[] {
  let sum = 0;
  return Array.from({ length: count }, (_, index) => {
    // Every eighth review has three stars, and the others make up for it.
    const stars = index % 8 === 5 ? 3 : Math.round(average * (index + 1) - sum);
    const rating = Math.min(5, Math.max(1, stars));
    sum += rating;
    const texts = REVIEW_TEXTS[rating]!;
    return { id: nextId(), rating, body: texts[(index + count) % texts.length]! };
  });
}

/** The texts of reviews by their number of stars; some are empty. */
const REVIEW_TEXTS: Record<number, string[]> = {
  5: [
    'تعامل محترم جدًا، والحاجة طلعت زي الصور بالظبط.',
    'رد عليّ في دقايق وقابلني في المعاد. شكرًا.',
    '',
    'أمانة وذوق، ونبّهني لعيب صغير قبل ما أدفع.',
    'تاني مرة أشتري منه ومش هتكون الأخيرة.',
    'التغليف ممتاز ووصلت سليمة.',
    'السعر عادل ومن غير فصال كتير. أنصح بالتعامل معه.',
    'صبور في الإجابة على الأسئلة، وساعدني أجرب قبل الشراء.',
    '',
    'كل اللي اتفقنا عليه اتنفذ.',
  ],
  4: [
    'كويس جدًا، بس اتأخر نص ساعة عن المعاد.',
    'الحالة جيدة كما في الوصف، والتوصيل كان أغلى من المتوقع.',
    '',
    'تعامل طيب. كنت أتمنى صورًا أكثر.',
    'المنتج ممتاز والرد كان بطيء شوية في الأول.',
  ],
  3: [
    'الحاجة سليمة لكن فيها خدوش ماكانتش باينة في الصور.',
    '',
    'غيّر المعاد مرتين، وفي الآخر البيعة تمت.',
  ],
  2: ['الوصف مش دقيق، واضطريت أرجّعها.'],
  1: ['حجزت وبعدها باعها لغيري من غير ما يقول.'],
};
