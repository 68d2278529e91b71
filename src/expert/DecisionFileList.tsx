/*
 * Draws the start page of the decision files from props alone. The document in `state` supplies
 * the shares and the user's files, while `filter` decides which files and sectors are shown.
 * Search text and the reset button go back through `onFilter` as a whole new filter, and the
 * parent renders the list again with it. Taps also leave through callbacks: a file goes to
 * `onOpen`, a sector to `onStart`. Nothing is loaded, saved or remembered here.
 */
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import Plus from 'lucide-react-native/icons/plus';

import { useSession } from '@/core/SessionProvider';
import type { SpecialistsState } from '@/core/wire/specialists/document';
import type { ExpertRecord, ExpertShare } from '@/core/wire/specialists/expert';
import { Section } from '@/kit/content/Section';
import { SectionTitle } from '@/kit/content/SectionTitle';
import { Button } from '@/kit/controls/Button';
import { card, Chevron } from '@/kit/controls/menu';
import { SearchField } from '@/kit/controls/SearchField';
import { Empty } from '@/kit/data/states';
import { ScreenBody } from '@/kit/frames/Screen';
import { momentText } from '@/kit/look/format';
import { Icon } from '@/kit/look/Icon';
import { Box, Tap } from '@/kit/look/primitives';
import { Text } from '@/kit/look/Text';
import { colors } from '@/kit/look/theme';
import { ui } from '@/kit/look/ui';
import { counted } from '@/locale/counted';
import { joined } from '@/locale/joined';

import { Cover, COVER_TEXT_COLOR } from './Cover';
import { CheckLine } from './file/CheckLine';
import { filesFor, sectorsFor, stageName, type SectorFilter } from './model';
import type { ExpertSector } from './sectors/notation';

/**
 * `onFilter` receives a complete filter that replaces the old one, so callers here spread the
 * current filter first. A partial object would lose the category or the search text.
 */
interface DecisionFileListProps {
  state: SpecialistsState;
  filter: SectorFilter;
  onFilter: (filter: SectorFilter) => void;
  onOpen: (file: ExpertRecord) => void;
  onStart: (sector: ExpertSector) => void;
}

/** Lists shared files, the user's own files, and the kinds of files that they can start. */
export function DecisionFileList({
  state,
  filter,
  onFilter,
  onOpen,
  onStart,
}: DecisionFileListProps) {
  // Compared with each share's recipient below, so that shares addressed to other accounts are
  // left out.
  const me = useSession((session) => session.user?.id);
  // The whole filter goes in, so this list can react to the search text. If it comes back empty, a
  // notice replaces the cards, while the user's own files stay visible above.
  const sectors = sectorsFor(filter);
  // Only the category is passed. Typing in the search field therefore doesn't narrow the user's
  // files. Each result pairs a file with its sector, which is needed to turn the stage number into
  // a name.
  const files = filesFor(state.expert, filter.cat);
  return (
    <ScreenBody>
      <Cover>
        <Icon of={ClipboardList} size={28} color={COVER_TEXT_COLOR} />
        <Text weight="bold" size={20} color={COVER_TEXT_COLOR}>
          قرار أوضح، لكل احتياج
        </Text>
        <Text color={COVER_TEXT_COLOR}>
          متطلبات، مقارنة حتى أربعة اختيارات، فحص ومتابعة محفوظة في حسابك.
        </Text>
      </Cover>
      <SearchField
        value={filter.search}
        onChange={(search) => onFilter({ ...filter, search })}
        placeholder="ابحث عن تخصص"
      />
      {filter.sector ? (
        <Button
          outline
          title="عرض كل التخصصات"
          onPress={() => onFilter({ ...filter, sector: '' })}
        />
      ) : null}
      {state.expertShares
        .filter(({ recipient }) => recipient === me)
        .map((share) => (
          <ReceivedShare key={share.id} share={share} />
        ))}
      {files.length ? <SectionTitle title="ملفاتي" /> : null}
      {files.map(({ file, sector }) => (
        <Tap
          key={file.id}
          userContent
          accessibilityLabel={file.title}
          onPress={() => onOpen(file)}
          style={[styles.card, ui.between]}
        >
          <Box style={styles.words}>
            <Text userContent weight="bold" size={16}>
              {file.title}
            </Text>
            <Text userContent size={13} color={colors.ink2}>
              {joined([stageName(sector, file.stage), counted(file.candidates.length, 'اختيار')])}
            </Text>
          </Box>
          <Chevron />
        </Tap>
      ))}
      <SectionTitle title="ابدأ ملفًا متخصصًا" />
      {sectors.length ? null : <Empty title="لا يوجد تخصص بهذا الاسم" />}
      {sectors.map((sector, index) => (
        <SectorCard
          key={sector.id}
          sector={sector}
          odd={index % 2 > 0}
          onPress={() => onStart(sector)}
        />
      ))}
    </ScreenBody>
  );
}

/** A file that somebody else has shared: only its title and finished checks. */
function ReceivedShare({ share: { title, issued, checks } }: { share: ExpertShare }) {
  // The check texts serve as React keys, so they must be unique within a share. Each one is drawn
  // as ticked without looking at a state, because a share carries plain texts.
  return (
    <Section>
      <Text userContent weight="bold" size={16}>
        {title}
      </Text>
      <Text size={13} color={colors.ink2}>
        {`ملخص معاينة صرّح به صاحب الملف · ${momentText(issued)}`}
      </Text>
      {checks.map((check) => (
        <CheckLine key={check} label={check} checked />
      ))}
    </Section>
  );
}

/**
 * `odd` refers to the zero-based position: the first card has index 0 and stays plain, the second
 * has index 1 and gets the soft background.
 */
interface SectorCardProps {
  sector: ExpertSector;
  odd: boolean;
  onPress: () => void;
}

function SectorCard({ sector, odd, onPress }: SectorCardProps) {
  // Of the fields, checks and stages only the lengths are shown, so the counts follow the sector's
  // definition without separate upkeep.
  const { name, intro, fields, checks, stages } = sector;
  return (
    <Tap accessibilityLabel={name} onPress={onPress} style={[styles.card, odd && styles.odd]}>
      <Box style={ui.between}>
        <Text weight="bold" size={16} style={styles.words}>
          {name}
        </Text>
        <Icon of={Plus} size={22} color={colors.navy} />
      </Box>
      <Text color={colors.ink2}>{intro}</Text>
      <Text size={13} color={colors.ink2}>
        {`${fields.length} مواصفات · ${checks.length} بنود فحص · ${stages.length} مراحل`}
      </Text>
    </Tap>
  );
}

/**
 * `card` spreads the shared menu style first, so the padding and gap here win over its values.
 * `words` takes the width left in a row, which keeps the icon or chevron at the edge.
 */
const styles = {
  card: { ...card, padding: 16, gap: 6 },
  odd: { backgroundColor: colors.lightSoft },
  words: { flex: 1 },
} as const;
