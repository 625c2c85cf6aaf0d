import { useNavigation } from '../../../shared/open/navigation';
import { useRequest } from '../../../shared/ask/useRequest';
import type { Request } from '../../../shared/ask/useRequest';
import { useSheet } from '../../../shared/open/openSheet';
import { useBarring } from '../../../shared/people/barred';
import { useContent } from '../../../shared/state/contents';
import { useStore } from '../../../shared/state/store';
import { Main } from '../../../shared/words/common';
import { OptionRow } from '../../../shared/ui/OptionRow';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { useTexts } from '../../../shared/words/texts';
import { optionsOf } from '../contentOptions';
import * as requests from '../requests';
import { Names, Options } from '../texts';
import type { SheetProps } from '../../../shared/open/names';

export default function ContentOptions(props: SheetProps<'modalOptionsContent'>) {
  const content = useContent(props.content);
  const staff = useStore((state) => state.profileUpdate.userStatus);
  const { isMasked: hidesAuthor } = useBarring('id_user' in content ? content.id_user : '');
  const main = useTexts(Main);
  const words = { ...main, ...useTexts(Options), ...useTexts(Names[content.typeContent]) };
  const navigation = useNavigation();
  const { close, replace } = useSheet();
  const [send] = useRequest((request: Request<unknown>) => request);

  const options = optionsOf(content, { staff, hidesAuthor }, words, {
    ask: requests,
    send(request) {
      close();
      void send(request);
    },
    sheet: replace,
    screen: navigation.replace,
  });

  return (
    <SheetPanel title={main.content}>
      {options.map(({ when: _, what, ...look }) => (
        <OptionRow key={look.label} {...look} onPress={what} />
      ))}
    </SheetPanel>
  );
}
