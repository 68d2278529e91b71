/*
 * Looks up a category's icon name in a fixed table of lucide glyphs and hands the match to the
 * shared `Icon`, along with the caller's other props. A name outside the table gets a plain
 * circle, so a category with an unfamiliar icon still renders.
 */
import Baby from 'lucide-react-native/icons/baby';
import Bike from 'lucide-react-native/icons/bike';
import BookOpen from 'lucide-react-native/icons/book-open';
import Briefcase from 'lucide-react-native/icons/briefcase';
import Building2 from 'lucide-react-native/icons/building-2';
import CarFront from 'lucide-react-native/icons/car-front';
import Circle from 'lucide-react-native/icons/circle';
import Factory from 'lucide-react-native/icons/factory';
import HandHelping from 'lucide-react-native/icons/hand-helping';
import HeartPulse from 'lucide-react-native/icons/heart-pulse';
import MonitorSmartphone from 'lucide-react-native/icons/monitor-smartphone';
import PawPrint from 'lucide-react-native/icons/paw-print';
import Shirt from 'lucide-react-native/icons/shirt';
import ShoppingBasket from 'lucide-react-native/icons/shopping-basket';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Sofa from 'lucide-react-native/icons/sofa';
import Sprout from 'lucide-react-native/icons/sprout';
import Tickets from 'lucide-react-native/icons/tickets';

import { Icon, type Glyph, type IconProps } from '@/kit/look/Icon';
import { hasKey } from '@/lib/collections';

/** The icon of a category, by the name that the server gives. */
export function CatIcon({ name, ...rest }: { name: string } & Omit<IconProps, 'of'>) {
  // `name` can be any string, so the key is checked before the lookup: "sofa" gives `Sofa`, while
  // "rocket" isn't in the table and gives `Circle`.
  return <Icon {...rest} of={hasKey(GLYPHS, name) ? GLYPHS[name] : Circle} />;
}

/**
 * `satisfies` checks that each value is a `Glyph` without widening the keys to `string`. A new
 * icon needs both an import and an entry here.
 */
const GLYPHS = {
  'car-front': CarFront,
  'building-2': Building2,
  smartphone: Smartphone,
  'monitor-smartphone': MonitorSmartphone,
  sofa: Sofa,
  shirt: Shirt,
  'paw-print': PawPrint,
  'hand-helping': HandHelping,
  briefcase: Briefcase,
  'shopping-basket': ShoppingBasket,
  'heart-pulse': HeartPulse,
  tickets: Tickets,
  baby: Baby,
  bike: Bike,
  'book-open': BookOpen,
  factory: Factory,
  sprout: Sprout,
} satisfies Record<string, Glyph>;
