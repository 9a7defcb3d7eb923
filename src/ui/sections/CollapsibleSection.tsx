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

/** Lets the parent of a section open and close it, without calling `onPressOpen` or `onPressClose`. */
export interface CollapsibleSectionHandle {
  open(): void;
  close(): void;
  toggle(): void;
}

interface CollapsibleSectionProps extends PropsWithChildren {
  title: string;
  beginCollapsed?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  /** Rendered at the right end of the header. */
  sectionRight?: () => ReactElement | null;
  /** Text of `sectionRight` for screen readers, which otherwise only read the title of the header on phones. */
  sectionRightText?: string;
  /** Called after a press has opened the section. */
  onPressOpen?: () => void;
  /** Called after a press has closed the section. */
  onPressClose?: () => void;
  testID?: string;
  ref?: Ref<CollapsibleSectionHandle>;
}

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
  // Stable reference, because a new function would restart the animation.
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
        // For iOS and Android. Browsers use `aria-expanded`.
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

/** Browsers support `aria-expanded` on buttons, but not on headings. A button's accessible name is its content. */
const IS_BROWSER = Platform.OS === 'web';

const styles = StyleSheet.create({
  section: { marginBottom: SECTION_SPACING },
  body: { paddingHorizontal: 20 },
  farRight: { marginLeft: 'auto', paddingLeft: 8 },
});
