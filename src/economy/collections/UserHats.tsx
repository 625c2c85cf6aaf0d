import { StyleSheet } from 'react-native';
import { useStore } from '../../shared/state/store';
import { Photo } from '../../shared/ui/Photo';
import { Picture } from '../../shared/ui/pictures/Picture';
import { useTexts } from '../../shared/words/texts';
import { wareURL } from '../WareCard';
import { Collection, UserHats as Texts } from './texts';
import { Wardrobe } from './Wardrobe';

/** All hats, and the one on the member's picture. */
export default function UserHats() {
  const texts = useTexts(Texts);
  const { none } = useTexts(Collection);
  const current = useStore(({ mainReducer, profileUpdate }) =>
    mainReducer.hats.find(({ id }) => id === profileUpdate.userInfos.hat),
  );
  return (
    <Wardrobe
      kind="hat"
      desc={texts.desc}
      shop={texts.shop}
      worn={{
        label: texts.currentHat,
        name: current?.name ?? none,
        drawing: current ? (
          <Photo source={wareURL('hat', current.icon)} fit="contain" style={styles.picture} />
        ) : (
          <Picture name="hat" size={70} style={styles.none} />
        ),
      }}
    />
  );
}

const styles = StyleSheet.create({ picture: { width: 70, height: 70 }, none: { opacity: 0.4 } });
