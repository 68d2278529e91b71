/** A plain page outside the app, such as an invoice or the payment provider's page. */
export const htmlPage = (title: string, content: string): string => `<!doctype html>
<html lang="ar" dir="rtl">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<style>
  :root { color-scheme: light dark; }
  body { font: 16px/1.6 system-ui, sans-serif; max-width: 400px; margin: 0 auto; padding: 32px 20px; }
  h1 { font-size: 24px; margin: 0 0 4px; }
  p { margin: 0 0 24px; opacity: .75; }
  dl { border: 1px solid #8884; border-radius: 16px; padding: 16px; margin: 0 0 24px; }
  dd { margin: 0; font-size: 28px; font-weight: bold; }
  form { display: grid; gap: 12px; }
  button { font: inherit; font-weight: bold; min-height: 50px; border-radius: 14px; cursor: pointer;
    border: 1px solid #8888; background: none; color: inherit; }
  .pay { background: #13b79b; border-color: #13b79b; color: #052b25; }
</style>
${content}
</html>`;

/** Escapes a text for HTML. Titles are written by members, who could add scripts. */
export const escaped = (text: string) =>
  text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
