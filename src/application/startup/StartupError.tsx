import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { crashReporting } from '@/platform/crashReporting';
import { AlertV2 } from '@/ui/alerts/AlertV2';
import { VDSButton } from '@/ui/design-system/VDSButton';
import { Icon } from '@/ui/icon/Icon';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

interface StartupErrorProps {
  title: string;
  messages?: { cause: string; solution: string }[];
  fallback?: string;
  onRetry?: () => void;
}

export function StartupError({ title, messages = [], fallback, onRetry }: StartupErrorProps) {
  useEffect(() => crashReporting.reportMessage(title), [title]);

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Icon icon="alert-octagon" color={Colors.RED} size={48} />
      <TextComponent h2 black role="heading">
        {title}
      </TextComponent>
      {onRetry && <VDSButton label="Try again" onPress={onRetry} />}
      <View style={styles.separator} />
      {messages.map(({ cause, solution }) => (
        <View key={cause} style={styles.card}>
          <TextComponent h3 black semiBold>
            {cause}
          </TextComponent>
          <View style={styles.solution}>
            <Icon icon="arrow-right" size={20} />
            <TextComponent p1 style={styles.solutionText}>
              {solution}
            </TextComponent>
          </View>
        </View>
      ))}
      {fallback && <AlertV2 kind="error" text={fallback} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.WHITE },
  content: { paddingHorizontal: 24, paddingTop: 88, paddingBottom: 32, gap: 16 },
  separator: { height: 1, backgroundColor: Colors.BORDER_GREY, marginVertical: 8 },
  card: { gap: 8, padding: 16, borderWidth: 1, borderColor: Colors.BORDER_GREY, borderRadius: 8 },
  solution: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  solutionText: { flex: 1 },
});
