import { StyleSheet, View } from 'react-native';
import { Button } from '../../shared/ui/Button';
import { Field } from '../../shared/ui/Field';
import { FormScroll } from '../../shared/ui/FormScroll';
import { Photo } from '../../shared/ui/Photo';
import { useColors } from '../../shared/ui/theme';
import { useTexts } from '../../shared/words/texts';
import { longestTitle } from './records';
import { StoriesProfileCreate } from './texts';

interface TitleProps {
  /** Address of the picture in front. */
  cover: string;
  title: string;
  onChange: (title: string) => void;
  onCover: () => void;
  disabled: boolean;
}

export function Title({ cover, title, onChange, onCover, disabled }: TitleProps) {
  const texts = useTexts(StoriesProfileCreate);
  const { mainTextColor } = useColors();
  return (
    <FormScroll contentContainerStyle={styles.page}>
      <View style={[styles.ring, { borderColor: mainTextColor }]}>
        <Photo source={cover} style={styles.cover} />
      </View>
      <Button kind="quiet" label={texts.editCover} disabled={disabled} onPress={onCover} />
      <Field
        autoFocus
        label={texts.titleDesc}
        placeholder={texts.highlights}
        atMost={longestTitle}
        value={title}
        onChangeText={onChange}
        editable={!disabled}
        textAlign="center"
        style={styles.field}
      />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 12, paddingVertical: 32, paddingHorizontal: 16 },
  ring: { padding: 4, borderWidth: 2, borderRadius: 68 },
  cover: { width: 124, height: 124, borderRadius: 62 },
  field: { alignSelf: 'center', width: '100%', maxWidth: 320 },
});
