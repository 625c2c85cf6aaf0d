import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Face } from '../../shared/ui/Face';
import { Picture } from '../../shared/ui/pictures/Picture';
import { Text } from '../../shared/ui/Text';

interface QuestionBubbleProps {
  /** Whose face looks over its edge; null hides it. */
  picture: string | null;
  name?: string;
  children: ReactNode;
}

/** A question on a ground in the app's colours; the same in every theme, since pictures show it. */
export function QuestionBubble({ picture, name, children }: QuestionBubbleProps) {
  return (
    <View style={styles.bubble}>
      <View style={styles.face}>
        {picture === null ? (
          <Picture name="userHidden" size={60} />
        ) : (
          <Face picture={picture} size={60} />
        )}
      </View>
      {name && (
        <Text size="username" weight="semi" numberOfLines={1} center style={styles.name}>
          {name}
        </Text>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    marginTop: 33,
    paddingTop: 38,
    paddingHorizontal: 16,
    paddingBottom: 18,
    borderRadius: 20,
    backgroundColor: 'white',
  },
  face: {
    position: 'absolute',
    top: -33,
    alignSelf: 'center',
    padding: 3,
    borderRadius: 33,
    backgroundColor: 'white',
  },
  name: { marginBottom: 4, color: 'rgb(104,98,112)' },
});
