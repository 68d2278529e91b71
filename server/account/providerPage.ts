/**
 * Builds a page that stands in for an outside provider's sign-in, with a fixed list of people to
 * choose from. Each choice is a link that carries the attempt's id and the person's index in
 * `PROVIDER_PEOPLE`, so the order of that list is part of the address. The cancel link carries the
 * attempt but no person.
 */
export interface ProviderPerson {
  /** Blank if the person doesn't share it. */
  name: string;
  email: string;
}

/** Invented people. The first one has an account on the marketplace. */
export const PROVIDER_PEOPLE: readonly ProviderPerson[] = [
  { name: 'منى شريف', email: 'mona.sherif@mail.example' },
  { name: 'ليلى كامل', email: 'layla.kamel@mail.example' },
  { name: '', email: 'hidden-8f2k@private.example' },
];

/**
 * Matched to `PROVIDER_PEOPLE` by index: a person added there needs a hint at the same place, or
 * the page prints "undefined".
 */
const HINTS = ['لها حساب على تافريو', 'جديدة على تافريو', 'يخفي اسمه وبريده'];

/** A simulation of the provider's sign-in page, labelled as such. */
export function providerPage(provider: string, attemptId: string): string {
  // Encoding keeps the id in one parameter: `a&b` becomes `a%26b`. The query is already open, so
  // the links below append `&person=`.
  const enterUrl = `/api/provider/${provider.toLowerCase()}/enter?attempt=${encodeURIComponent(attemptId)}`;
  // Someone with a blank name gets a question mark for a face and a placeholder as the name.
  const people = PROVIDER_PEOPLE.map(
    ({ name, email }, index) => `
    <a class="person" href="${enterUrl}&person=${index}">
      <span class="face">${name.slice(0, 1) || '؟'}</span>
      <span><b>${name || 'شخص بلا اسم'}</b><bdi>${email}</bdi><small>${HINTS[index]}</small></span>
    </a>`,
  ).join('');
  return `<!doctype html>
<html lang="ar" dir="rtl">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${provider} – للتجربة</title>
<style>
  :root { color-scheme: light dark; --line: #8884; }
  body { font: 16px/1.6 system-ui, sans-serif; max-width: 400px; margin: 0 auto; padding: 32px 20px; }
  h1 { font-size: 24px; margin: 0 0 4px; }
  p { margin: 0 0 24px; opacity: .75; }
  .person { display: flex; gap: 14px; align-items: center; padding: 14px 0; color: inherit;
    text-decoration: none; border-top: 1px solid var(--line); }
  .person span:last-child { display: grid; }
  .face { width: 44px; height: 44px; border-radius: 50%; background: #13b79b; color: #fff;
    display: grid; place-items: center; font-weight: bold; flex: none; }
  bdi { text-align: start; font-size: 14px; opacity: .8; }
  small { opacity: .65; }
  .cancel { display: block; padding: 20px 0; border-top: 1px solid var(--line); color: inherit; }
</style>
<h1>الدخول عبر ${provider}</h1>
<p>هذه صفحة للتجربة تقوم مقام ${provider}، وأصحابها غير حقيقيين. من أنت؟</p>
${people}
<a class="cancel" href="${enterUrl}">إلغاء والعودة إلى تافريو</a>
</html>`;
}
