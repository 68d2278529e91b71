import {
  // Numbers are read as texts, since both are only displayed or sent back.
  asText as text,
  checked,
  either,
  flag,
  list,
  listOrThrow,
  maybe,
  number,
  oneOf,
  or,
  orNull,
  record,
  table,
  type Read,
  type Reader,
} from '@/lib/read';

/** A part of a line of text, with its format. */
export type RichRun = Read<typeof readRun>;
const readRun = record({
  x: text,
  /** Whether the text runs from left to right, even within Arabic text. */
  ltr: maybe(flag),
  /** The colour of a small badge: "ok", "bad", "warn", "info" or "plain". */
  pill: maybe(text),
  href: maybe(text),
  b: maybe(flag),
  m: maybe(flag),
  code: maybe(flag),
});
const runs = list(readRun);

const inputFields = { name: maybe(text), form: maybe(text), label: maybe(text) };

const readHead = record({ t: oneOf('head') });
const readHeading = record({ t: oneOf('h'), l: maybe(number), c: runs });
const readParagraph = record({ t: oneOf('p'), c: runs, m: maybe(flag), quote: maybe(flag) });
const readAlert = record({ t: oneOf('alert'), tone: maybe(text), c: runs });
const readFigures = record({
  t: oneOf('kpis'),
  items: list(
    record({
      label: text,
      value: either(number, text),
      hint: maybe(text),
      tone: maybe(text),
      href: maybe(text),
    }),
  ),
});
const readBars = record({
  t: oneOf('bars'),
  items: list(
    record({ label: text, value: either(number, text), pct: or(number, 0), href: maybe(text) }),
  ),
});
const readTabs = record({
  t: oneOf('tabs'),
  items: list(record({ x: text, on: maybe(flag), href: text })),
});
const readLink = record({ t: oneOf('link'), x: text, href: text, tone: maybe(text) });
const readImage = record({ t: oneOf('img'), src: maybe(text), small: maybe(flag) });
const readFacts = record({
  t: oneOf('dl'),
  items: list(record({ k: maybe(text), v: runs })),
});
const readInput = record({
  t: oneOf('in'),
  ...inputFields,
  v: maybe(text),
  ph: maybe(text),
  req: maybe(flag),
  type: maybe(text),
  ro: maybe(flag),
  multi: maybe(flag),
  /** The maximum length; 0 for no limit. */
  ml: maybe(number),
  ltr: maybe(flag),
});
const readCheck = record({
  t: oneOf('check'),
  ...inputFields,
  v: text,
  on: maybe(flag),
  /** "radio" for one of several options. Any other value means a checkbox. */
  type: maybe(text),
});
const readSelect = record({
  t: oneOf('sel'),
  ...inputFields,
  opts: list(record({ v: text, x: text, on: maybe(flag), group: maybe(text) })),
  multi: maybe(flag),
  req: maybe(flag),
});
const readFile = record({ t: oneOf('file'), label: maybe(text) });
const readButton = record({
  t: oneOf('btn'),
  x: text,
  tone: maybe(text),
  name: maybe(text),
  value: maybe(text),
  form: maybe(text),
  disabled: maybe(flag),
});

export type AdminInput = Read<typeof readInput>;
export type AdminCheck = Read<typeof readCheck>;
export type AdminSelect = Read<typeof readSelect>;
export type AdminButton = Read<typeof readButton>;

export interface AdminBox {
  t: 'box';
  /** "row", "wrap", "quote", "empty", "plain" or "card". Any other value means a box with a border. */
  k?: string;
  c: AdminElement[];
  href?: string;
}

export interface AdminDetails {
  t: 'details';
  summary: RichRun[];
  open?: boolean;
  c: AdminElement[];
}

export interface AdminTable {
  t: 'table';
  head: string[];
  rows: {
    /** The text of each column. */
    cells: RichRun[][];
    /** The elements to show in a column instead of its text. */
    nodes?: (AdminElement[] | null)[];
  }[];
}

export interface AdminForm {
  t: 'form';
  id: string;
  c: AdminElement[];
  /** "get" opens a page. Any other value means a POST. */
  method?: string;
  action?: string;
  hidden?: Record<string, string | string[]>;
  /** A question that the user must confirm before the form is sent. */
  confirm?: string;
  /** The button that opens the form, if it is hidden at first. */
  trigger?: { x: string; tone?: string };
  title?: string;
}

/** An element of a staff page; `t` is its type. */
export type AdminElement =
  | Read<
      | typeof readHead
      | typeof readHeading
      | typeof readParagraph
      | typeof readAlert
      | typeof readFigures
      | typeof readBars
      | typeof readTabs
      | typeof readLink
      | typeof readImage
      | typeof readFacts
      | typeof readFile
    >
  | AdminInput
  | AdminCheck
  | AdminSelect
  | AdminButton
  | AdminBox
  | AdminDetails
  | AdminTable
  | AdminForm;

/** Reads elements, without those of a type that this version of the app doesn't know. */
const elements: Reader<AdminElement[]> = list(readElement);

const READERS: { [T in AdminElement['t']]: Reader<Extract<AdminElement, { t: T }>> } = {
  head: readHead,
  h: readHeading,
  p: readParagraph,
  alert: readAlert,
  kpis: readFigures,
  bars: readBars,
  tabs: readTabs,
  link: readLink,
  img: readImage,
  dl: readFacts,
  in: readInput,
  check: readCheck,
  sel: readSelect,
  file: readFile,
  btn: readButton,
  box: record({ t: oneOf('box'), k: maybe(text), c: elements, href: maybe(text) }),
  details: record({ t: oneOf('details'), summary: runs, open: maybe(flag), c: elements }),
  table: record({
    t: oneOf('table'),
    head: list(text),
    rows: list(
      record({ cells: list(runs), nodes: maybe(listOrThrow(orNull(listOrThrow(readElement)))) }),
    ),
  }),
  form: record({
    t: oneOf('form'),
    id: text,
    c: elements,
    method: maybe(text),
    action: maybe(text),
    hidden: maybe(table(either(text, listOrThrow(text)))),
    confirm: maybe(text),
    trigger: maybe(record({ x: text, tone: maybe(text) })),
    title: maybe(text),
  }),
};

const readType = record({ t: oneOf(...(Object.keys(READERS) as AdminElement['t'][])) });

function readElement(value: unknown): AdminElement {
  return READERS[readType(value).t](value);
}

/** A page of the staff area as the server describes it, or the reply to a form. */
export type AdminDocument = Read<typeof readDocument>;
const readDocument = record({
  title: maybe(text),
  crumbs: maybe(list(record({ x: text }))),
  sub: maybe(runs),
  actions: maybe(elements),
  nodes: maybe(elements),
  error: maybe(text),
  redirect: maybe(text),
  flash: maybe(record({ tone: or(text, ''), text: or(text, '') })),
  /** The HTTP status of the reply to a form; 400 or more means that it failed. */
  status: maybe(number),
});

/** Refuses a reply that has no content, error or redirect. */
export const readAdminDocument = checked(readDocument, ({ nodes, error, redirect }) =>
  Boolean(nodes || error || redirect),
);
