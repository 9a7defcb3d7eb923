/*
 * Turns row contents into `Row` elements, and tells each its position so that the first and last
 * can drop their outer padding.
 */
import { View } from 'react-native';
import { Row, type RowContent } from './Row';

export function List({ rows }: { rows: readonly RowContent[] }) {
  return (
    <View>
      {rows.map(({ key, ...row }, index) => (
        <Row key={key} {...row} index={index} isEnd={index === rows.length - 1} />
      ))}
    </View>
  );
}
