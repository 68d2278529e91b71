/*
 * Turns one element of the server's page description into components, chosen by its type `t`.
 * Groups, tables, collapsible sections and forms receive `AdminNode` itself and call it for their
 * children, so a page is drawn recursively. On the way down, `form` carries the id of the
 * surrounding form and `inCard` tells whether a card already surrounds the element. Links and tabs
 * take `openLink` from the context instead of from props.
 */
import { memo, use } from 'react';

import type { AdminElement } from '@/core/wire/staffPage';
import { Choice } from '@/kit/controls/Choice';
import { Chevron } from '@/kit/controls/menu';
import { Box, Scroll, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { itemText } from '@/locale/itemText';

import { AdminBox } from './AdminBox';
import { Btn } from './Btn';
import { AdminContext } from './context';
import { Details } from './Details';
import { CheckRow, Field, Select } from './fields';
import { Bars, Facts, Figures, Picture } from './figures';
import { FormBlock, FormButton } from './FormBlock';
import { alertLook, cardStyle, textOf } from './looks';
import type { AdminNodeProps, NodeComponent } from './node';
import { Rich } from './Rich';
import { Table } from './Table';

/** An element of a staff page. It is memoized, because a page has thousands. */
export const AdminNode: NodeComponent = memo(UnmemoizedNode);

/**
 * This has to be a function declaration, because the `memo` call above uses it before this point
 * of the module is reached. `memo` compares props by identity, so new content must arrive as a new
 * `n` object; an element changed in place would keep its old look.
 */
function UnmemoizedNode(props: AdminNodeProps) {
  const { n, form, inCard = false, boldFirst } = props;
  switch (n.t) {
    case 'h':
      return <Heading text={itemText(textOf(n.c))} level={n.l} inCard={inCard} />;
    case 'p':
      // A paragraph with `m` is muted and one point smaller, 14 instead of 15. A quote gets the
      // look of a card inside a card, wherever it stands.
      if (!n.quote) return <Rich c={n.c} size={n.m ? 14 : 15} muted={n.m} boldFirst={boldFirst} />;
      return (
        <Box style={cardStyle(true)}>
          <Rich c={n.c} />
        </Box>
      );
    case 'alert': {
      const { surface, border, text } = alertLook(n.tone);
      return (
        <Box style={[styles.alert, { backgroundColor: surface, borderColor: border }]}>
          <Rich c={n.c} size={14.5} color={text} />
        </Box>
      );
    }
    case 'box':
      // The memoized component is handed down, not `UnmemoizedNode`, so nested elements can skip
      // drawing too.
      return <AdminBox {...props} n={n} Node={AdminNode} />;
    case 'kpis':
      return <Figures items={n.items} inCard={inCard} />;
    case 'bars':
      return <Bars items={n.items} />;
    case 'tabs':
      return <Tabs items={n.items} />;
    case 'link':
      return <Link x={n.x} href={n.href} tone={n.tone} />;
    case 'img':
      return <Picture src={n.src} small={n.small} />;
    case 'table':
      return <Table {...props} n={n} Node={AdminNode} />;
    case 'dl':
      return <Facts items={n.items} />;
    case 'details':
      return <Details {...props} n={n} Node={AdminNode} />;
    case 'form':
      return <FormBlock {...props} n={n} Node={AdminNode} />;
    case 'in':
      // A field may stand outside its form and name it. Its own `form` wins, and a missing or
      // empty one falls back to the surrounding form's id.
      return <Field n={n} form={n.form || form} />;
    case 'check':
      return <CheckRow n={n} form={n.form || form} />;
    case 'sel':
      return <Select n={n} form={n.form || form} />;
    case 'file':
      // A file field has no control here. It shows its label, if there is one, and a note that
      // files are attached in the browser.
      return (
        <Box>
          {n.label ? <Text color={colors.ink2}>{n.label}</Text> : null}
          <Text size={13} color={colors.ink3}>
            إرفاق الملفات من لوحة التحكم في المتصفح.
          </Text>
        </Box>
      );
    case 'btn':
      // FormBlock takes most buttons out of its form and draws them itself. This case draws the
      // others, such as a button outside a form or one on a card inside it.
      return (
        <Box style={styles.start}>
          <FormButton n={n} form={form} small />
        </Box>
      );
    case 'head':
      // This type has no look of its own in the page body.
      return null;
  }
}

/**
 * The level matters only inside a card: levels 1 and 2 get size 16.5, while deeper ones and a
 * missing level, which counts as 3, get 15. Outside cards all headings look alike and are
 * announced as headers.
 */
function Heading({ text, level = 3, inCard }: { text: string; level?: number; inCard: boolean }) {
  if (inCard) {
    return (
      <Text weight="bold" size={level <= 2 ? 16.5 : 15}>
        {text}
      </Text>
    );
  }
  return (
    <Text
      accessibilityRole="header"
      weight="bold"
      size={14.5}
      color={colors.navy}
      style={styles.section}
    >
      {text}
    </Text>
  );
}

function Tabs({ items }: Pick<Extract<AdminElement, { t: 'tabs' }>, 'items'>) {
  // The `true` passed to `openLink` below asks for the tab to replace the current page, where a
  // plain link leaves that argument out.
  const { openLink } = use(AdminContext);
  return (
    <Scroll horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tabs}>
      {items.map(({ x, on = false, href }, index) => (
        <Choice key={index} label={x} selected={on} onPress={() => openLink(href, true)} />
      ))}
    </Scroll>
  );
}

function Link({ x, href, tone }: { x: string; href: string; tone?: string }) {
  const { openLink } = use(AdminContext);
  // A link with a tone looks like a button. One without is bold text with a chevron.
  if (tone) {
    return (
      <Box style={styles.start}>
        <Btn small x={x} tone={tone} onPress={() => openLink(href)} />
      </Box>
    );
  }
  return (
    <Tap accessibilityRole="link" onPress={() => openLink(href)} style={styles.link}>
      <Text weight="bold" size={14.5} color={colors.navy}>
        {x}
      </Text>
      <Chevron color={colors.navy} size={16} />
    </Tap>
  );
}

/**
 * `start` keeps a small button at its own width, since a column stretches its children by default.
 */
const styles = {
  alert: { borderWidth: 1, borderRadius: 14, padding: 14 },
  section: { paddingTop: 10, paddingHorizontal: 4 },
  tabs: { gap: 8 },
  start: { alignItems: 'flex-start' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 36 },
} as const;
