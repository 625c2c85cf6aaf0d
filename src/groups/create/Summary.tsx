import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollView } from '../../shared/ui/Scroll';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useRequest } from '../../shared/ask/useRequest';
import { SendingBar } from '../../shared/media/SendingBar';
import { BlurredCover } from '../../shared/ui/BlurredCover';
import { Button } from '../../shared/ui/Button';
import { Photo } from '../../shared/ui/Photo';
import { Text } from '../../shared/ui/Text';
import { showToast } from '../../shared/ui/Toast';
import { useTexts } from '../../shared/words/texts';
import * as texts from '../texts';
import type { NewGroup } from './newGroup';
import { creationOf } from './newGroup';

interface SummaryProps {
  group: NewGroup;
  onMade: (idGroup: string) => void;
}

/** The group as it will be, and the button that makes it. */
export function Summary({ group, onMade }: SummaryProps) {
  const words = useTexts(texts.GroupCreate);
  const { opened, onRequest } = useTexts(texts.GroupOptions);
  const { bottom } = useSafeAreaInsets();
  // Until the group's own page stands here, nothing can make a second one.
  const [isDone, setDone] = useState(false);
  const [create, creating, sending] = useRequest(() => ({
    ...creationOf(group),
    onDone({ IDGroupCreated: idGroup }) {
      setDone(true);
      onMade(idGroup);
      showToast(words.groupCreated);
    },
  }));
  const { title, description, icon, isClosed } = group;

  return (
    <View style={styles.page}>
      <BlurredCover source={icon.uri} />
      <ScrollView contentContainerStyle={styles.group}>
        <Photo source={icon.uri} style={styles.icon} />
        <Text size="screen" center style={styles.white}>
          {title}
        </Text>
        <Text center style={styles.white}>
          {description}
        </Text>
        <Text size="username" weight="semi" style={styles.status}>
          {isClosed ? onRequest : opened}
        </Text>
      </ScrollView>
      <View style={[styles.foot, { paddingBottom: Math.max(bottom, 16) }]}>
        <SendingBar sending={sending} color="white" />
        <Button
          full
          ground="loggedOut"
          label={words.title}
          busy={creating || isDone}
          onPress={() => void create()}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  group: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 24,
    paddingHorizontal: 32,
  },
  icon: {
    width: 150,
    height: 150,
    marginBottom: 8,
    borderWidth: 3,
    borderRadius: 75,
    borderColor: 'white',
  },
  white: { color: 'white' },
  status: {
    marginTop: 8,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 14,
    color: 'white',
    backgroundColor: 'rgba(20,4,30,.38)',
    overflow: 'hidden',
  },
  foot: { gap: 8, paddingHorizontal: 20 },
});
