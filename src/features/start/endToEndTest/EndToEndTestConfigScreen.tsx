import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Button } from '@/ui/buttons/Button';
import { FloatingLabelInput } from '@/ui/inputs/FloatingLabelInput';
import { Colors } from '@/ui/theme/Colors';
import { parseFeatures } from './parseFeatures';
import { useEndToEndTest } from './useEndToEndTest';

/** Where an automated test types the features that it switches, as JSON. */
export function EndToEndTestConfigScreen() {
  const { submitFeatures } = useEndToEndTest();
  const [text, setText] = useState('{}');
  const [error, setError] = useState('');

  const submit = () => {
    try {
      submitFeatures(parseFeatures(text));
    } catch {
      setError('Error parsing JSON');
    }
  };

  return (
    <SafeAreaView edges={['left', 'right', 'bottom']} style={styles.screen}>
      <FloatingLabelInput
        label="Features"
        value={text}
        onChangeText={setText}
        error={error}
        theme="neomorphic"
        autoCapitalize="none"
        autoCorrect={false}
        testID="e2e-features-input"
      />
      <Button label="Submit" onPress={submit} testID="Submit" />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, padding: 20, gap: 16, backgroundColor: Colors.WHITE } });
