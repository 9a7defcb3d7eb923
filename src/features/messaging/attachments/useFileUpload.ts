/*
 * Takes a photo from the picker to the file server and reports the result as a value: cancelled,
 * an error text to show, or the attachment. The upload needs two requests in order, since the
 * policy from the first one holds the address and form fields for the second.
 */
import { useState } from 'react';
import { useFetchThreadPolicies } from '@/hooks/messaging/messagingRequests';
import { useL10n } from '@/l10n';
import { usePickFile } from '@/ui/photos/usePickFile';
import { uploadFile } from './uploadFile';

export interface Attachment {
  /** URL on the file server. */
  url: string;
  /** Path on the phone. */
  uri: string;
}

type AttachOutcome = { didCancel: true } | { error: string } | Attachment;

/** Returns `attachFile`, which lets the member pick a photo and uploads it for a message. Its promise never rejects. */
export function useFileUpload() {
  const pickFile = usePickFile();
  const { t } = useL10n();
  const { send: fetchPolicy } = useFetchThreadPolicies();
  const [loading, setLoading] = useState(false);

  const store = async (uri: string, type: string): Promise<AttachOutcome> => {
    // Without an extension in the path, the MIME type supplies it: "image/jpeg" gives "jpeg".
    const extension = uri.match(/\.(\w+)$/)?.[1] ?? type.replace(/.*\//, '');
    const name = `${Math.round(Date.now() / 1000)}.${extension}`;
    const policy = await fetchPolicy({ filename: name, type });
    if (!policy) {
      return { error: t('message-error-prepare-file', 'There was an error preparing your file for upload.') };
    }
    const url = await uploadFile(policy, { uri, name, type });
    return url ? { url, uri } : { error: t('message-error-upload-file', 'There was an error uploading your file.') };
  };

  const attachFile = async (): Promise<AttachOutcome> => {
    const { didCancel, errorCode, assets = [] } = await pickFile();
    const [photo] = assets;
    // Checked before the missing photo, so that closing the picker isn't reported as an error.
    if (didCancel) {
      return { didCancel };
    }
    if (errorCode === 'permission') {
      return { error: t('message-error-file-permission', 'Please allow permissions to the camera and photos.') };
    }
    if (errorCode || !photo) {
      return { error: t('message-error-select-file', 'There was an error selecting your file.') };
    }
    if (!photo.uri || !photo.type) {
      return { error: t('message-error-process-file', 'There was an error processing your file.') };
    }
    // Set after picking, so `loading` covers the policy request and the upload but not the time
    // the member spends in the picker.
    setLoading(true);
    const outcome = await store(photo.uri, photo.type);
    setLoading(false);
    return outcome;
  };
  return { attachFile, loading };
}
