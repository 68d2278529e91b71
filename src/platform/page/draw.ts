/** Creates an element for alerts and notifications, which the browser version draws itself. */
export function createDomElement<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  className: string,
  text = '',
): HTMLElementTagNameMap[K] {
  // The styles join the page with the first element, and return if something has removed them.
  // `style` is declared further down, so no call may come before this module has finished loading.
  if (!style.isConnected) document.head.append(style);
  const element = document.createElement(tag);
  element.className = className;
  // Set as text, so markup in it appears literally. This replaces all content, so callers append
  // children only afterwards.
  element.textContent = text;
  return element;
}

/**
 * Reads the page's language at each call: a change affects later texts, but not those already
 * drawn.
 */
export function say(arabic: string, english: string): string {
  // Both "en" and "en-GB" give English; any other language, or none, gives Arabic.
  return document.documentElement.lang.startsWith('en') ? english : arabic;
}

/**
 * `:root` always gets these values, so a name missing from `dark` would keep its light colour
 * there.
 */
const light = `--paper: #fff; --ink: #152c3d; --ink2: #61717c; --line: #e3e3e3; --soft: #eff7f5;
  --primary: #122c46; --red: #ba3038; --on-red: #fff; --accent: #13b79b;`;
/**
 * Goes into the styles twice: for a page set to dark, and for a dark system unless the page is set
 * to light. The page's own `data-scheme` thus wins over the system.
 */
const dark = `--paper: #16212a; --ink: #e6edf2; --ink2: #9dabb5; --line: #2a3742; --soft: #1c2730;
  --primary: #2c5a85; --red: #f0626a; --on-red: #2b0d10; --accent: #2cc9ac;`;

const style = document.createElement('style');
// The tray spans the page, but lets clicks through beside the notice, which takes them again for
// itself. Only the tray's last child is visible, so closing the newest notice reveals the one
// before it if that is still open. In a `tall` column `order: 1` moves the cancel button to the
// end, wherever it stands in the document.
style.textContent = `
:root { ${light} }
:root[data-scheme='dark'] { ${dark} }
@media (prefers-color-scheme: dark) { :root:not([data-scheme='light']) { ${dark} } }

.page-alert, .page-notice {
  box-sizing: border-box; border: 0; border-radius: 18px; color: var(--ink); background: var(--paper);
  font: 15px/1.6 Tajawal_400Regular, system-ui, sans-serif; text-align: start;
  box-shadow: 0 12px 40px rgb(6 20 33 / 28%);
}
.page-alert :focus-visible, .page-notice :focus-visible { outline: 3px solid var(--accent); outline-offset: 2px; }

.page-alert { width: min(340px, calc(100vw - 40px)); max-height: calc(100vh - 48px); margin: auto; padding: 22px; overflow: auto; }
.page-alert::backdrop { background: rgb(6 20 33 / 52%); }
.page-alert h2 { margin: 0; font: 19px/1.45 Tajawal_700Bold, system-ui, sans-serif; }
.page-alert p { margin: 6px 0 0; color: var(--ink2); white-space: pre-line; overflow-wrap: anywhere; }
.page-alert-buttons { display: flex; gap: 10px; margin-top: 20px; }
.page-alert-buttons.tall { flex-direction: column; }
.page-alert-buttons.tall .cancel { order: 1; }
.page-alert button {
  flex: 1; min-height: 48px; padding: 8px 14px; border: 1px solid transparent; border-radius: 14px; cursor: pointer;
  color: #fff; background: var(--primary); font: 16px/1.3 Tajawal_700Bold, system-ui, sans-serif;
}
.page-alert button.cancel { color: var(--ink); background: none; border-color: var(--line); }
.page-alert button.destructive { color: var(--on-red); background: var(--red); }
.page-alert button:hover { filter: brightness(1.08); }

.page-notices {
  position: fixed; z-index: 2147483000; inset: 12px 0 auto; display: grid; gap: 8px; justify-items: center; pointer-events: none;
}
/* One at a time, as a phone shows them: more would cover the page. */
.page-notice:not(:last-child) { display: none; }
.page-notice { display: flex; width: min(420px, calc(100vw - 24px)); pointer-events: auto; }
.page-notice button { padding: 14px 16px; border: 0; color: inherit; background: none; font: inherit; text-align: start; cursor: pointer; }
.page-notice .body { flex: 1; min-width: 0; white-space: pre-line; overflow-wrap: anywhere; }
.page-notice .close { min-width: 48px; color: var(--ink2); font-size: 20px; line-height: 1; }
.page-notice b { display: block; font: 16px/1.5 Tajawal_700Bold, system-ui, sans-serif; }

@media (prefers-reduced-motion: no-preference) {
  .page-alert, .page-notice { animation: page-appear 0.18s ease-out; }
  @keyframes page-appear { from { opacity: 0; transform: translateY(8px); } }
}
`;
