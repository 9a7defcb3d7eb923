import { View } from 'react-native';
import { Row, type RowContent } from './Row';

/** The rows of a card, below each other. */
export function List({ rows }: { rows: readonly RowContent[] }) {
  return (
    <View>
      {rows.map(({ key, ...row }, index) => (
        <Row key={key} {...row} index={index} isEnd={index === rows.length - 1} />
      ))}
    </View>
  );
}
