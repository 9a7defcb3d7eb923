/*
 * Runs the storm with wires that are sent from a template. Each payment first saves the template
 * again as another user, then puts the returned record into both the store and the form, and only
 * then opens the review. The review takes its input from `useReview` instead of route parameters.
 */
import { useEffect } from 'react';
import { useReview } from '@/features/wires/templates/sending/useReview';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { entities, modules } from '@/library';
import { API } from '@/library/modules/wireTemplates/api';
import { useStoreDispatch } from '@/store/useStoreDispatch';
import { WIRE_TEMPLATE } from '../practice-bank/areas/wires/records';
import { askAs, businessPayments } from './business';
import { storm } from './storm';

/** Saves the template without changes. The bank then creates a new version. */
async function saveTemplateAnew(): Promise<entities.fedwireTemplates.FedwireTemplateRecord> {
  const values = modules.wireTemplates.transformApiTemplateToForm(WIRE_TEMPLATE);
  return askAs('bruno', API.createOrEditTemplate(values, WIRE_TEMPLATE.id));
}

storm('template wires', {
  ...businessPayments,
  paths: ['wires/fedwire_templates/'],
  formRoute: 'FedwireTemplateDetailsSelector',
  reviewRoute: 'FedwireTemplateReview',
  useFillIn() {
    const { setValues } = modules.wireTemplates.sendViaTemplateForm.useForm();
    const dispatch = useStoreDispatch();
    const { navigate } = useNavigate();
    return async ({ amount, memo }) => {
      // The record returned here is used below instead of `WIRE_TEMPLATE`, because each save
      // creates a new version.
      const fedwireTemplate = await saveTemplateAnew();
      dispatch(entities.fedwireTemplates.actions.updateOne(fedwireTemplate));
      // Awaited before navigating, because the route carries no parameters and the payment has to
      // be in the form by then.
      await setValues({ fedwireTemplateId: fedwireTemplate.id, fedwireTemplate, amount, memo, wireReason: 'Goods' });
      navigate('FedwireTemplateReview');
    };
  },
  Review({ onDraw }) {
    const { send, isSending } = useReview();
    useEffect(() => onDraw({ press: send, isBusy: isSending }));
    return null;
  },
});
