import {
  type PropsWithChildren,
  type ReactElement,
  type Ref,
  useCallback,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, TouchableHighlight, View } from 'react-native';
import { SECTION_SPACING } from '@/constants';
import { useL10n } from '@/l10n';
import { testProperties } from '@/ui/testProperties';
import { Collapsible } from './Collapsible';
import { SectionHeader } from './SectionHeader';
import { ToggleIcon } from './ToggleIcon';

/** What a screen can do with a section. Neither `onPressOpen` nor `onPressClose` follows. */
export interface CollapsibleSectionHandle {
  open(): void;
  close(): void;
  toggle(): void;
}

interface CollapsibleSectionProps extends PropsWithChildren {
  title: string;
  beginCollapsed?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** Stands at the right end of the header. */
  sectionRight?: () => ReactElement | null;
  /** The same in words: of the header, a phone reads only the title. */
  sectionRightText?: string;
  /** Called when the section has opened after a tap. */
  onPressOpen?: () => void;
  /** Called when the section has closed after a tap. */
  onPressClose?: () => void;
  testID?: string;
  ref?: Ref<CollapsibleSectionHandle>;
}

/** A part of a screen that its title folds and unfolds. */
export function CollapsibleSection({
  title,
  beginCollapsed = true,
  titleStyle,
  sectionRight,
  sectionRightText,
  onPressOpen,
  onPressClose,
  testID,
  ref,
  children,
}: CollapsibleSectionProps) {
  const [collapsed, setCollapsed] = useState(beginCollapsed);
  const { t } = useL10n();
  const pending = useRef<() => void>(undefined);
  useImperativeHandle(
    ref,
    () => ({
      open: () => setCollapsed(false),
      close: () => setCollapsed(true),
      toggle: () => setCollapsed((isCollapsed) => !isCollapsed),
    }),
    [],
  );

  const press = () => {
    pending.current = collapsed ? onPressOpen : onPressClose;
    setCollapsed(!collapsed);
  };
  // Another function would start the animation again.
  const finish = useCallback(() => {
    const callback = pending.current;
    pending.current = undefined;
    callback?.();
  }, []);

  return (
    <View {...testProperties(testID)} style={styles.section}>
      <TouchableHighlight
        accessible
        accessibilityRole={IS_BROWSER ? 'button' : 'header'}
        accessibilityLabel={IS_BROWSER ? undefined : title}
        accessibilityValue={IS_BROWSER ? undefined : { text: sectionRightText }}
        accessibilityHint={
          collapsed
            ? t('section-hint-expand', 'Expand this section')
            : t('section-hint-collapse', 'Collapse this section')
        }
        // The first is for phones, the second for browsers.
        accessibilityState={{ expanded: !collapsed }}
        aria-expanded={!collapsed}
        onPress={press}
      >
        <SectionHeader
          accessibilityRole="none"
          section={{ title }}
          titleStyle={titleStyle}
          sectionRight={() =>
            sectionRight ? (
              <>
                <ToggleIcon collapsed={collapsed} />
                <View style={styles.farRight}>{sectionRight()}</View>
              </>
            ) : (
              <ToggleIcon collapsed={collapsed} style={styles.farRight} />
            )
          }
        />
      </TouchableHighlight>
      <Collapsible collapsed={collapsed} onAnimationEnd={finish} style={styles.body}>
        {children}
      </Collapsible>
    </View>
  );
}

/** There only a button can be folded, and it is named after all that stands on it. */
const IS_BROWSER = Platform.OS === 'web';

const styles = StyleSheet.create({
  section: { marginBottom: SECTION_SPACING },
  body: { paddingHorizontal: 20 },
  farRight: { marginLeft: 'auto', paddingLeft: 8 },
});
