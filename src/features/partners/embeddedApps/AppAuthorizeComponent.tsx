/*
 * Covers the window while an embedded app is being opened. `useAppAuthorization` decides through
 * `mustAsk` whether the card holds the permission request or just a loading indicator, and
 * provides the function that grants the permission. Each way out ends in the same `onDismiss`: the
 * backdrop, the accessibility escape gesture, the back button and the Cancel action. The owner of
 * this component has to react to it by removing the layer, since nothing here hides it.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useBackButton } from '@/hooks/useBackButton';
import { useL10n } from '@/l10n';
import type { VAFApp } from '@/library';
import { Form } from '@/ui/boundForm';
import { Icon } from '@/ui/icon/Icon';
import { WindowLayer } from '@/ui/layers/WindowLayer';
import { BouncingDots } from '@/ui/motion/BouncingDots';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';
import { useAppAuthorization } from './useAppAuthorization';

interface AppAuthorizeProps {
  app: VAFApp;
  onDismiss(): void;
}

/** Modal layer shown while an embedded app opens. Asks for the member's permission if necessary. */
export function AppAuthorizeComponent({ app, onDismiss }: AppAuthorizeProps) {
  const { t } = useL10n();
  // The hook receives `onDismiss` as well, so it can also end the dialog itself.
  const { mustAsk, createAuthorization } = useAppAuthorization(app, onDismiss);
  useBackButton(onDismiss);
  // The backdrop and the card are siblings, with the backdrop first. The card is therefore drawn
  // on top, and a tap on it doesn't reach the backdrop and dismiss the dialog.
  return (
    <WindowLayer isInUse isModal>
      <View style={styles.window} role="dialog" aria-modal onAccessibilityEscape={onDismiss}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('app-permission-button-close', 'Close')}
          onPress={onDismiss}
          style={styles.backdrop}
        />
        <View style={styles.card}>
          {mustAsk ? (
            <Permission app={app} onCancel={onDismiss} onProceed={createAuthorization} />
          ) : (
            <View
              accessible
              accessibilityRole="progressbar"
              accessibilityLabel={t('app-permission-label-loading', 'Loading')}
              style={styles.spinner}
            >
              <BouncingDots size={50} color={Colors.PRIMARY} />
            </View>
          )}
        </View>
      </View>
    </WindowLayer>
  );
}

interface PermissionProps {
  app: VAFApp;
  onCancel(): void;
  onProceed(): Promise<void>;
}

/**
 * Names the app, lists what it may do and leaves the decision to the two actions. Without `scopes`
 * the list is simply empty, and the question is still asked.
 */
function Permission({ app: { name, scopes }, onCancel, onProceed }: PermissionProps) {
  const { t } = useL10n();
  // The name is part of the English default texts and is also passed as `appName`, so that
  // translated texts can insert it.
  const values = { appName: name };
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <Icon aria-hidden icon="alert-triangle" size={84} color={Colors.SECONDARY} style={styles.icon} />
      <TextComponent h3 black centered accessibilityRole="header">
        {t('app-permission-title', `Grant "${name}" permission to access your banking data?`, values)}
      </TextComponent>
      <TextComponent p1>
        {t(
          'app-permission-disclosure',
          `By clicking "Proceed", you grant ${name} permission to do the following:`,
          values,
        )}
      </TextComponent>
      <View>
        {Object.entries(scopes ?? {}).map(
          ([key, text]) => text && <TextComponent key={key} p1>{` - ${text}`}</TextComponent>,
        )}
      </View>
      <Form
        actions={[
          {
            label: t('app-permission-button-cancel', 'Cancel'),
            type: 'disabled',
            noValidation: true,
            onSubmit: onCancel,
          },
          { label: t('app-permission-button-proceed', 'Proceed'), onSubmit: onProceed, centeredSpinner: true },
        ]}
      />
    </ScrollView>
  );
}

/**
 * The window's padding of 20 leaves a card of 350 in a window 390 wide, while the absolutely
 * positioned backdrop ignores that padding and covers everything. `flexShrink` keeps a long list
 * of permissions within the window, where the `ScrollView` makes the rest reachable.
 */
const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'center', padding: 20 },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: Colors.BACKGROUND.SCRIM, opacity: 0.7 },
  card: { flexShrink: 1, borderRadius: 12, backgroundColor: Colors.WHITE },
  spinner: { alignItems: 'center', padding: 40 },
  content: { padding: 20, gap: 16 },
  icon: { alignSelf: 'center' },
});
