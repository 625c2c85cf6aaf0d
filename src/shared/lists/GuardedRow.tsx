import type { ReactElement } from 'react';
import { PureComponent } from 'react';
import { StyleSheet } from 'react-native';
import { crashReports } from '../../platform/crashReports';
import { Words } from '../ui/Light';
import { fonts } from '../ui/Text';
import { useColors } from '../ui/theme';
import { Main } from '../words/common';
import { useTexts } from '../words/texts';

interface GuardedRowProps<Row> {
  row: Row;
  index?: number;
  draw: (row: Row, index: number) => ReactElement | null;
}

interface Guard {
  row: unknown;
  isBroken: boolean;
}

/** Draws a row, and again only when it changes. One that breaks leaves a line in its place, and the others go on. */
export class GuardedRow<Row> extends PureComponent<GuardedRowProps<Row>, Guard> {
  override state: Guard = { row: this.props.row, isBroken: false };

  /** What comes in its place, or a newer version of it, may well be drawn. */
  static getDerivedStateFromProps({ row }: GuardedRowProps<unknown>, guard: Guard): Guard | null {
    return row === guard.row ? null : { row, isBroken: false };
  }

  static getDerivedStateFromError() {
    return { isBroken: true };
  }

  override componentDidCatch(error: unknown) {
    crashReports.record(error);
  }

  override render() {
    const { row, index = 0, draw } = this.props;
    if (this.state.isBroken) return <Broken />;
    try {
      return draw(row, index);
    } catch (error) {
      return <Thrown error={error} />;
    }
  }
}

/** React tells a guard of errors in the components below it alone, not of those in its own `render`. */
function Thrown({ error }: { error: unknown }): never {
  throw error;
}

function Broken() {
  const { quiet } = useColors();
  return <Words style={[styles.broken, { color: quiet }]}>{useTexts(Main).unableToShow}</Words>;
}

const styles = StyleSheet.create({
  broken: { ...fonts.medium, fontSize: 14, paddingVertical: 12, paddingHorizontal: 16 },
});
