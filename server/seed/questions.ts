/** First messages of simulated buyers about a listing. */
export const QUESTIONS = [
  'السلام عليكم، لسه متاح؟',
  'ممكن صور أكتر من فضلك؟',
  'ينفع أعاين النهارده بالليل؟',
  'السعر نهائي ولا فيه تفاوض؟',
];
