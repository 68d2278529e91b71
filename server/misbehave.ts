/** A fault that tests can cause in a reply. */
type Misbehaviour =
  | 'hang'
  /** The request is carried out, but the reply never arrives. */
  | 'lost'
  | 'broken-json'
  | 'html'
  | { delay: number }
  | { status: number; error?: string; retryAfter?: number }
  /** Leaves these fields out of the reply, at any depth. */
  | { drop: string[] }
  /** Turns every value of the reply into one of a wrong type. */
  | { mistype: true };

export interface MisbehaviourRule {
  /** A string has to equal the whole path, without the query. */
  path: string | RegExp;
  method?: string;
  how: Misbehaviour;
}

export function misbehaviour() {
  const rules = new Set<MisbehaviourRule>();

  return {
    add(rule: MisbehaviourRule): () => void {
      rules.add(rule);
      return () => void rules.delete(rule);
    },
    clear: () => rules.clear(),
    /** Applies the newest rule that matches the request; without one, returns the reply unchanged. */
    async spoil(request: Request, answer: () => Promise<Response>): Promise<Response> {
      const path = new URL(request.url).pathname;
      const rule = [...rules].toReversed().find((each) => matches(each, request.method, path));
      return rule ? apply(rule.how, request, answer) : answer();
    },
  };
}

function matches(rule: MisbehaviourRule, method: string, path: string): boolean {
  if (rule.method !== undefined && rule.method.toUpperCase() !== method) return false;
  return typeof rule.path === 'string' ? rule.path === path : path.search(rule.path) >= 0;
}

async function apply(
  how: Misbehaviour,
  request: Request,
  answer: () => Promise<Response>,
): Promise<Response> {
  if (how === 'hang') return untilAborted(request);
  if (how === 'lost') {
    await answer();
    return untilAborted(request);
  }
  if (how === 'broken-json') return reply(200, '{"items":[{"id":1,');
  if (how === 'html') {
    return new Response('<!doctype html><title>502</title><h1>Bad Gateway</h1>', {
      headers: { 'content-type': 'text/html' },
    });
  }
  if ('delay' in how) {
    await new Promise((done) => setTimeout(done, how.delay));
    return answer();
  }
  if ('status' in how) {
    const body = JSON.stringify({ error: how.error ?? 'الخدمة متوقفة مؤقتًا.' });
    const wait = how.retryAfter;
    return reply(how.status, body, wait === undefined ? {} : { 'retry-after': String(wait) });
  }
  const sound = await answer();
  const value: unknown = await sound
    .clone()
    .json()
    .catch(() => undefined);
  if (value === undefined) return sound;
  const changed = 'drop' in how ? without(value, new Set(how.drop)) : mistyped(value);
  return reply(sound.status, JSON.stringify(changed));
}

const reply = (status: number, body: string, headers: Record<string, string> = {}) =>
  new Response(body, { status, headers: { 'content-type': 'application/json', ...headers } });

function untilAborted({ signal }: Request): Promise<Response> {
  return new Promise((_, stop) => {
    const abort = () => stop(new DOMException('The operation was aborted.', 'AbortError'));
    if (signal.aborted) abort();
    else signal.addEventListener('abort', abort, { once: true });
  });
}

function without(value: unknown, names: Set<string>): unknown {
  if (Array.isArray(value)) return value.map((each) => without(each, names));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !names.has(name))
      .map(([name, each]) => [name, without(each, names)]),
  );
}

/** Replaces each value by one of another type: lists by texts, texts by numbers, and so on. */
function mistyped(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return wrongType(value);
  if (Array.isArray(value)) return value.map(wrongType);
  return Object.fromEntries(Object.entries(value).map(([name, each]) => [name, wrongType(each)]));
}

function wrongType(value: unknown): unknown {
  if (Array.isArray(value)) return 'list';
  if (typeof value === 'string') return 7;
  if (typeof value === 'number') return { value };
  if (typeof value === 'boolean') return 'yes';
  return value === null ? [null] : 3;
}
