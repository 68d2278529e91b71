/*
 * Holds example comments for several listings as plain data, linked by the start of a title and
 * the key of a person. Nothing here sorts them, so a new comment has to be inserted at the right
 * place by hand.
 */
import type { PersonKey } from './people';

interface SeededComment {
  titleStart: string;
  from: PersonKey;
  /**
   * Null for a comment that rates nothing, such as the question about the last price for cash; a 0
   * would be a number and could count as a rating.
   */
  rating: number | null;
  body: string;
}

/** Comments under listings, the newest first. */
export const COMMENTS: SeededComment[] = [
  {
    titleStart: 'هيونداي إلنترا AD',
    from: 'karim',
    rating: 5,
    body: 'عاينتها امبارح في المعادي. العربية مطابقة للوصف والراجل محترم جدًا في التعامل.',
  },
  {
    titleStart: 'هيونداي إلنترا AD',
    from: 'yasmin',
    rating: 4,
    body: 'الفحص طلع نضيف ما عدا مساعدين خلفيين محتاجين تغيير، والبائع كان قايل كده من الأول.',
  },
  { titleStart: 'هيونداي إلنترا AD', from: 'omar', rating: null, body: 'آخر كلام كام لو كاش؟' },
  {
    titleStart: 'آيفون 15 برو ماكس',
    from: 'dina',
    rating: 5,
    body: 'اشتريت من المحل قبل كده والضمان حقيقي، غيروا لي الجهاز في نفس اليوم.',
  },
  {
    titleStart: 'آيفون 15 برو ماكس',
    from: 'mostafa',
    rating: 4,
    body: 'الشحن لطنطا أخد يومين والجهاز وصل زي الصور.',
  },
  {
    titleStart: 'شقة 145 متر',
    from: 'ramy',
    rating: 4,
    body: 'الموقع ممتاز والشقة منورة، بس الجراج بالدور مش مخصص.',
  },
  {
    titleStart: 'لاندكروزر 2020',
    from: 'reem',
    rating: 5,
    body: 'بائع ثقة، أرسل تقرير الفحص قبل ما نطلبه.',
  },
];
