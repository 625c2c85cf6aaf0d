/*
 * Builds the tab titles of a profile with their counts, and the filter button beside them. The
 * chosen page and the filter belong to the parent: onChange and onFilter report a new choice,
 * which comes back as props.
 */
import { openSheet } from '../../shared/open/openSheet';
import { Main } from '../../shared/words/common';
import { PageTabs } from '../../shared/ui/PageTabs';
import { RoundButton } from '../../shared/ui/RoundButton';
import { useColors } from '../../shared/ui/theme';
import { useLanguage, useTexts } from '../../shared/words/texts';
import type { ContentsFilter, Profile } from '../records';
import { useAccent } from '../records';
import { counted } from '../../shared/words/counts';
import * as texts from '../texts';

interface TabBarProps {
  profile: Profile;
  page: number;
  onChange: (page: number) => void;
  filter: ContentsFilter;
  onFilter: (filter: ContentsFilter) => void;
}

/** What the profile lists, with how many there are of each. */
export function TabBar({ profile, page, onChange, filter, onFilter }: TabBarProps) {
  const main = useTexts(Main);
  const language = useLanguage();
  const words = useTexts(texts.Profile);
  const { backgroundColor } = useColors();
  const { color, ink } = useAccent(profile);
  const { nbContentsUser, stats, vuzidirizoUser, date_register } = profile;

  // The position in this list is the page number, so the optional Vuzidirizo tab comes last, where
  // its absence shifts no other. A profile without stats counts as 0 answered questions.
  const titles = [
    counted(nbContentsUser, `${main.content}|${main.contents}`, language),
    counted(stats?.answered ?? 0, words.questions, language),
    words.activity,
    ...(vuzidirizoUser > 0 ? [`${vuzidirizoUser} Vuzidirizo`] : []),
  ];
  // Page 0 lists the posts, the one tab with a filter. The sheet receives the present filter, the
  // day of registration as the start of the range, and onFilter to confirm.
  return (
    <PageTabs
      tabs={titles.map((title) => ({ title, color }))}
      page={page}
      onChange={onChange}
      style={{ backgroundColor }}
      right={
        page === 0 && (
          <RoundButton
            icon="tune-variant"
            label={words.filter}
            size={22}
            color={ink}
            onPress={() =>
              openSheet('modalFilterProfile', { filter, since: date_register, onConfirm: onFilter })
            }
          />
        )
      }
    />
  );
}
