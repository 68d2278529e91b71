/** Signs of fraud in a message, and the warning that its reader sees. */
const SIGNS: [sign: RegExp, warning: string][] = [
  [/كود|رمز التحقق|رمز التأكيد|OTP/i, 'لا تشارك رموز التحقق مع أي شخص. تافريو لا يطلبها منك أبدًا.'],
  [
    /عربون|مقدم|حوّ?ل(ي|لي)?\s|تحويل|فودافون كاش|انستاباي|instapay/i,
    'لا تحوّل عربونًا أو مقدمًا قبل أن تعاين السلعة وتقابل صاحبها.',
  ],
  [/https?:\/\/|www\.|bit\.ly/i, 'تجاهل الروابط الخارجية التي تطلب بيانات بطاقتك أو كلمة المرور.'],
];

export const warningsAbout = (body: string): string[] =>
  SIGNS.filter(([sign]) => sign.test(body)).map(([, warning]) => warning);
