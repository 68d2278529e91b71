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
    async spoil(request: Request, handle: () => Promise<Response>): Promise<Response> {
      const path = new URL(request.url).pathname;
      const rule = [...rules].toReversed().find((rule) => matches(rule, request.method, path));
      return rule ? applyFault(rule.how, request, handle) : handle();
    },
  };
}

function matches(rule: MisbehaviourRule, method: string, path: string): boolean {
  if (rule.method !== undefined && rule.method.toUpperCase() !== method) return false;
  return typeof rule.path === 'string' ? rule.path === path : path.search(rule.path) >= 0;
}

async function applyFault(
  fault: Misbehaviour,
  request: Request,
  handle: () => Promise<Response>,
): Promise<Response> {
  if (fault === 'hang') return hangUntilAborted(request);
  if (fault === 'lost') {
    await handle();
    return hangUntilAborted(request);
  }
  if (fault === 'broken-json') return reply(200, '{"items":[{"id":1,');
  if (fault === 'html') {
    return new Response('<!doctype html><title>502</title><h1>Bad Gateway</h1>', {
      headers: { 'content-type': 'text/html' },
    });
  }
  if ('delay' in fault) {
    await new Promise((resolve) => setTimeout(resolve, fault.delay));
    return handle();
  }
  if ('status' in fault) {
    const body = JSON.stringify({ error: fault.error ?? 'الخدمة متوقفة مؤقتًا.' });
    const wait = fault.retryAfter;
    return reply(fault.status, body, wait === undefined ? {} : { 'retry-after': String(wait) });
  }
  const intactReply = await handle();
  const value: unknown = await intactReply
    .clone()
    .json()
    .catch(() => undefined);
  if (value === undefined) return intactReply;
  const spoiledValue = 'drop' in fault ? dropFields(value, new Set(fault.drop)) : mistype(value);
  return reply(intactReply.status, JSON.stringify(spoiledValue));
}

const reply = (status: number, body: string, headers: Record<string, string> = {}) =>
  new Response(body, { status, headers: { 'content-type': 'application/json', ...headers } });

function hangUntilAborted({ signal }: Request): Promise<Response> {
  return new Promise((_, reject) => {
    const abort = () => reject(new DOMException('The operation was aborted.', 'AbortError'));
    if (signal.aborted) abort();
    else signal.addEventListener('abort', abort, { once: true });
  });
}

function dropFields(value: unknown, names: Set<string>): unknown {
  if (Array.isArray(value)) return value.map((each) => dropFields(each, names));
  if (typeof value !== 'object' || value === null) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !names.has(name))
      .map(([name, each]) => [name, dropFields(each, names)]),
  );
}

/** Replaces each value by one of another type: lists by texts, texts by numbers, and so on. */
function mistype(value: unknown): unknown {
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
