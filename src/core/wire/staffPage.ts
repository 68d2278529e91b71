import {
  // A number is as good as its text: both are only shown, or sent back.
  asText as text,
  either,
  flag,
  list,
  maybe,
  number,
  oneOf,
  or,
  orNull,
  record,
  rows,
  table,
  where,
  type Read,
  type Reader,
} from '@/lib/read';

/** A piece of a line of text. */
export type RichRun = Read<typeof readRun>;
const readRun = record({
  x: text,
  /** Runs from left to right, whatever stands around it. */
  ltr: maybe(flag),
  /** A small badge: "ok", "bad", "warn", "info" or "plain". */
  pill: maybe(text),
  href: maybe(text),
  b: maybe(flag),
  m: maybe(flag),
  code: maybe(flag),
});
const runs = list(readRun);

const field = { name: maybe(text), form: maybe(text), label: maybe(text) };

/** The kinds of element that hold no others. */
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
  ...field,
  v: maybe(text),
  ph: maybe(text),
  req: maybe(flag),
  type: maybe(text),
  ro: maybe(flag),
  multi: maybe(flag),
  /** The longest text; 0 is no limit. */
  ml: maybe(number),
  ltr: maybe(flag),
});
const readCheck = record({
  t: oneOf('check'),
  ...field,
  v: text,
  on: maybe(flag),
  /** "radio" is one of several. */
  type: maybe(text),
});
const readSelect = record({
  t: oneOf('sel'),
  ...field,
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
  /** "row", "wrap", "quote", "empty", "plain" or "card"; anything else is a frame. */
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
    /** A line of text for each column. */
    cells: RichRun[][];
    /** Elements that take the place of a column's text. */
    nodes?: (AdminElement[] | null)[];
  }[];
}

export interface AdminForm {
  t: 'form';
  id: string;
  c: AdminElement[];
  /** "get" goes to a page; anything else is posted. */
  method?: string;
  action?: string;
  hidden?: Record<string, string | string[]>;
  /** Asked before it is posted. */
  confirm?: string;
  /** The form hides behind this button. */
  trigger?: { x: string; tone?: string };
  title?: string;
}

/** A piece of a staff page; `t` is its kind. */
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

/** Elements of a kind that this version doesn't know are left out. */
const elements: Reader<AdminElement[]> = list(readElement);

const KINDS: { [T in AdminElement['t']]: Reader<Extract<AdminElement, { t: T }>> } = {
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
    rows: list(record({ cells: list(runs), nodes: maybe(rows(orNull(rows(readElement)))) })),
  }),
  form: record({
    t: oneOf('form'),
    id: text,
    c: elements,
    method: maybe(text),
    action: maybe(text),
    hidden: maybe(table(either(text, rows(text)))),
    confirm: maybe(text),
    trigger: maybe(record({ x: text, tone: maybe(text) })),
    title: maybe(text),
  }),
};

const readKind = record({ t: oneOf(...(Object.keys(KINDS) as AdminElement['t'][])) });

function readElement(value: unknown): AdminElement {
  return KINDS[readKind(value).t](value);
}

/** A page of the staff area, as the server describes it; also what answers a form. */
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
  /** How the server judges a form: 400 or more has failed. */
  status: maybe(number),
});

/** Something to show, or somewhere to go: anything else is no page. */
export const readAdminDocument = where(readDocument, ({ nodes, error, redirect }) =>
  Boolean(nodes || error || redirect),
);
