import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '../../platform/Gradient';
import type { ScreenProps } from '../../shared/open/names';
import { PageTabs } from '../../shared/ui/PageTabs';
import { Pager } from '../../shared/ui/Pager';
import { OnColor } from '../../shared/ui/OnColor';
import { useBars } from '../../shared/ui/useBars';
import { counted, formFor } from '../../shared/words/counts';
import { useLanguage, useTexts } from '../../shared/words/texts';
import { Loaded } from '../../shared/ask/Loaded';
import { Author } from './Author';
import { arePhotos } from './seeAnswer';
import * as texts from './texts';
import { useAnswers } from './useAnswers';
import { Views } from './Views';
import { Votes } from './Votes';

/** Who looked at a content and who answered it, and what. Blue in every theme. */
export default function UserShowAnswersDetective({
  route: { params },
}: ScreenProps<'UserShowAnswersDetective'>) {
  const { seen2, reactions } = useTexts(texts.UserShowAnswersDetective);
  const language = useLanguage();
  const [page, setPage] = useState(params.goTo === 'votes' ? 1 : 0);
  const { answers: loaded, author, ...actions } = useAnswers(params);
  const isOpinion = ['opinion', 'likeornot'].includes(params.typeContent);

  useBars('rgb(21, 137, 209)');

  return (
    <Gradient colors={['rgb(46, 191, 205)', 'rgb(21, 137, 209)']} style={styles.page}>
      <OnColor>
        <Loaded of={loaded}>
          {(answers) => (
            <>
              <View style={styles.top}>
                <Author author={author} subject={answers.infosContent.subject} />
                <PageTabs
                  ink="white"
                  tabs={[
                    {
                      title: answers.canSeeViews
                        ? counted(answers.dataUsersViews.length, seen2, language)
                        : formFor(2, seen2, language),
                    },
                    {
                      title: counted(
                        answers.dataContents.length,
                        isOpinion ? reactions : 'Vote|Votes',
                        language,
                      ),
                    },
                  ]}
                  page={page}
                  onChange={setPage}
                  style={styles.tabs}
                />
              </View>
              <Pager page={page} onChange={setPage}>
                <Views
                  answers={answers}
                  source={loaded}
                  onUnlock={actions.unlock}
                  unlocking={actions.unlocking}
                />
                <Votes
                  answers={answers}
                  source={loaded}
                  photos={arePhotos(params.typeContent)}
                  onReveal={actions.reveal}
                />
              </Pager>
            </>
          )}
        </Loaded>
      </OnColor>
    </Gradient>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  top: { backgroundColor: 'rgb(34, 146, 165)' },
  tabs: { borderBottomColor: 'rgb(26, 114, 137)' },
});
