/** What people ask about a listing out of the blue. */
export const QUESTIONS = [
  'السلام عليكم، لسه متاح؟',
  'ممكن صور أكتر من فضلك؟',
  'ينفع أعاين النهارده بالليل؟',
  'السعر نهائي ولا فيه تفاوض؟',
];
