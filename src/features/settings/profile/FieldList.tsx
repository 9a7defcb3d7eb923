/*
 * Shows the rows of a profile tab in a scroll view that reports scrolling to the scroll context,
 * or `children` in their place if there are no rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollViewWithScrollContext } from '@/hooks/scrolling/withScrollContext';
import { useDefaultBottomPadding } from '@/hooks/useDefaultBottomPadding';
import { RowList } from '@/ui/lists/RowList';
import { COLUMN } from '@/ui/screens/page';
import { FieldBox } from './FieldBox';
import type { ProfileFieldItem } from './profileFields';

interface FieldListProps {
  fields: ProfileFieldItem[];
  /** Rendered if there are no fields. */
  children?: ReactNode;
}

/**
 * `children` are ignored as soon as there is one field, so a caller can always pass its
 * placeholder.
 */
export function FieldList({ fields, children }: FieldListProps) {
  const bottomPadding = useDefaultBottomPadding();
  return (
    <ScrollViewWithScrollContext contentContainerStyle={[styles.content, bottomPadding]}>
      {fields.length > 0 ? <RowList items={fields} renderRow={(field) => <FieldBox field={field} />} /> : children}
    </ScrollViewWithScrollContext>
  );
}

const styles = StyleSheet.create({ content: { ...COLUMN, paddingHorizontal: 20 } });
