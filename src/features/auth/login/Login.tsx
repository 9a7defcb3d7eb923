import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useInstitution } from '@/library';
import { buildConfiguration } from '@/platform/buildConfiguration';
import { TextComponent } from '@/ui/text/TextComponent';
import { Colors } from '@/ui/theme/Colors';

/** Greets with the institution's name. */
export function Login() {
  const institution = useInstitution();
  return (
    <SafeAreaView style={styles.screen}>
      <TextComponent h2 black role="heading" style={styles.name}>
        {institution?.long_name ?? institution?.name ?? buildConfiguration.APP_NAME}
      </TextComponent>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: Colors.WHITE },
  name: { textAlign: 'center' },
});
