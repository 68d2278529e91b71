/** Confirms that an account was deleted. It needs no sign-in. */
export const receiptPage = (reference: string) => `<!doctype html>
<html lang="ar" dir="rtl">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width">
  <title>إيصال حذف الحساب</title>
  <body style="font: 18px/1.8 sans-serif; max-width: 30em; margin: 3em auto; padding: 0 1em">
    <h1>حُذف حسابك</h1>
    <p>حُذفت إعلاناتك وبياناتك الشخصية. احتفظ برقم الإيصال إن أردت السؤال عن الطلب:</p>
    <p><strong dir="ltr">${reference}</strong></p>
  </body>
</html>`;
