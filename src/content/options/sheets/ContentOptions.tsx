import { useNavigation } from '../../../app/navigation';
import { useRequest } from '../../../app/net/useRequest';
import type { Request } from '../../../app/net/useRequest';
import { useSheet } from '../../../app/sheets/openSheet';
import { useContent } from '../../../app/store/contents';
import { useStore } from '../../../app/store/store';
import { Main } from '../../../app/texts';
import { OptionRow } from '../../../app/ui/OptionRow';
import { SheetPanel } from '../../../app/ui/SheetPanel';
import { useTexts } from '../../../app/ui/texts';
import { optionsOf } from '../contentOptions';
import * as requests from '../requests';
import type { OptionsSheets } from '../sheets';
import { Names, Options } from '../texts';

export default function ContentOptions(props: OptionsSheets['modalOptionsContent']) {
  const content = useContent(props.content);
  const staff = useStore((state) => state.profileUpdate.userStatus);
  const hidesAuthor = useStore(({ profileUpdate }) =>
    profileUpdate.usersHidden.some(
      ({ idUser }) => 'id_user' in content && idUser === content.id_user,
    ),
  );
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
