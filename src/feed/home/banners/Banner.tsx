import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '../../../shared/ui/Card';
import { inRow } from '../../../shared/ui/inRow';
import { Icon } from '../../../shared/ui/pictures/Icon';
import type { PictureName } from '../../../shared/ui/pictures/pictures';
import { Picture } from '../../../shared/ui/pictures/Picture';
import { Text } from '../../../shared/ui/Text';
import { useColors } from '../../../shared/ui/theme';

interface BannerProps {
  picture: PictureName;
  /** Under the picture. */
  tile?: string;
  title: string;
  text: ReactNode;
  children?: ReactNode;
  onPress: () => void;
}

/** Something that goes on elsewhere, and the way there. */
export function Banner({ picture, tile, title, text, children, onPress }: BannerProps) {
  const { tint } = useColors();
  return (
    <Card onPress={onPress} style={styles.banner}>
      <View style={[styles.tile, { backgroundColor: tint }]}>
        <Picture name={picture} size={tile ? 28 : 36} />
        {tile && (
          <Text size="date" weight="bold">
            {tile}
          </Text>
        )}
      </View>
      <View style={styles.words}>
        <Text size="name" numberOfLines={1}>
          {title}
        </Text>
        <Text size="username" color="quiet">
          {text}
        </Text>
        {children}
      </View>
      <Icon name="chevron-right" size={24} color="quiet" />
    </Card>
  );
}

const styles = StyleSheet.create({
  banner: { ...inRow(12), paddingTop: 10, paddingBottom: 10, paddingHorizontal: 10 },
  tile: {
    width: 52,
    height: 52,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  words: { flex: 1 },
});
