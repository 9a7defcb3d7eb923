/*
 * Shows a single text field and passes the parsed flags to submitFeatures. The text is parsed
 * twice, first in validateFeatures to find errors and then on submit to get the value.
 */
import { Button } from '@/ui/buttons/Button';
import { Form } from '@/ui/forms';
import { KATextInput } from '@/ui/keyboard';
import { FormScreen } from '@/ui/screens/FormScreen';
import { parseFeatures } from './parseFeatures';
import { useEndToEndTest } from './useEndToEndTest';

/** Form in which an end-to-end test enters its feature flags as JSON. */
export function EndToEndTestConfigScreen() {
  const { submitFeatures } = useEndToEndTest();
  // Validation on change is off because JSON that is still being typed would count as an error. An
  // untouched form submits '{}', which is an object without flags.
  return (
    <Form
      initialValues={{ features: '{}' }}
      validate={validateFeatures}
      validateOnChange={false}
      onSubmit={({ features }) => submitFeatures(parseFeatures(features))}
    >
      {({ Field, handleSubmit }) => (
        <FormScreen footer={<Button label="Submit" onPress={handleSubmit} testID="Submit" />}>
          <Field name="features">
            {(field) => (
              <KATextInput
                label="Features"
                theme="neomorphic"
                autoCapitalize="none"
                autoCorrect={false}
                testID="e2e-features-input"
                {...field}
              />
            )}
          </Field>
        </FormScreen>
      )}
    </Form>
  );
}

function validateFeatures({ features }: { features: string }) {
  try {
    parseFeatures(features);
    return undefined;
  } catch {
    // The key must equal the name of the Field, so that the error belongs to that input.
    return { features: 'Error parsing JSON' };
  }
}
