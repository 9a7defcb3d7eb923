/*
 * Asks whether the wire is sent with a template, and leads to the matching next screen. The choice
 * lives in a form of the wire templates module, which the radio buttons edit through an adapter.
 * Pressing the button submits the form first, and the navigation depends on the result.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useL10n } from '@/l10n';
import { modules } from '@/library';
import { Button } from '@/ui/buttons/Button';
import { ItemSeparator } from '@/ui/buttons/ItemSeparator';
import { formAdapters } from '@/ui/forms';
import { RadioButtons } from '@/ui/inputs/choices/RadioButtons';
import { Header } from '@/ui/money/Header';
import { FormScreen } from '@/ui/screens/FormScreen';
import { TextComponent } from '@/ui/text/TextComponent';

const { bootstrap, METHOD_OPTIONS, useMethodSelector } = modules.wireTemplates;

/** Step 1 of sending a wire: with or without a template. The data for the next steps is prefetched. */
export const MethodSelector = bootstrap.WrapComponent(function MethodSelector() {
  const { t } = useL10n();
  const { navigate } = useNavigate();
  const { submitMethod, resetForm, form } = useMethodSelector();
  const { load } = bootstrap.useBootstrap();
  useEffect(load, [load]);
  // The effect does nothing but return resetForm as its cleanup, so the choice is cleared when the
  // screen unmounts and not when it appears.
  useEffect(() => resetForm, [resetForm]);

  // A falsy result of submitMethod keeps the member on this screen. The route is picked after the
  // submission: 'template' leads to the list of templates, and another value to the source of a
  // new wire.
  const proceed = async () => {
    if (await submitMethod()) {
      navigate(form.values.method === 'template' ? 'FedwireTemplateSelector' : 'EnhancedWireSource');
    }
  };
  return (
    <FormScreen footer={<Button label={t('wire-button-continue', 'Continue')} onPress={proceed} />}>
      <Header title={t('wire-template-title-method', 'Method')} step={1} />
      <TextComponent p1 dark style={styles.question}>
        {t('wire-template-description-method', 'How would you like to send your wire?')}
      </TextComponent>
      <RadioButtons
        options={METHOD_OPTIONS.map(({ id, label }) => ({ id, label: t(`wire-template-label-method-${id}`, label) }))}
        Separator={<ItemSeparator style={styles.separator} />}
        separatorStyle={null}
        {...formAdapters.radio(form, 'method')}
      />
    </FormScreen>
  );
});

const styles = StyleSheet.create({ question: { marginBottom: 24 }, separator: { marginVertical: 16 } });
