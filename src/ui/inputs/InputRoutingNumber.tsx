import { useState } from 'react';
import type { Reply } from '@/library';
import { setInputKind } from './inputKind';
import { VTextInput, type VTextInputProps } from './VTextInput';

interface InputRoutingNumberProps extends Omit<VTextInputProps, 'value' | 'ref'> {
  value?: string;
  /** Sends an authenticated request for the bank's name. No lookup if undefined. */
  fetchApiWithAuth?: (path: string) => Promise<Reply>;
}

interface KnownInstitution {
  routingNumber: string;
  name: string;
}

/** Only nine digits are looked up, because other characters could change the URL of the request. */
const ROUTING_NUMBER = /^\d{9}$/;

function parseInstitutionName(body: unknown): string | undefined {
  const { institution } = (body ?? {}) as { institution?: { name?: unknown } | null };
  return typeof institution?.name === 'string' ? institution.name : undefined;
}

/** A routing number field that looks up the bank on blur and shows the bank's name after the number. */
export function InputRoutingNumber({ value = '', fetchApiWithAuth, onFocus, ...props }: InputRoutingNumberProps) {
  const [isFocused, setIsFocused] = useState(false);
  const [known, setKnown] = useState<KnownInstitution>();

  const lookUp = async () => {
    setKnown(undefined);
    if (!fetchApiWithAuth || !ROUTING_NUMBER.test(value)) {
      return;
    }
    try {
      const reply = await fetchApiWithAuth(`institutions/${value}`);
      const name = parseInstitutionName(await reply.json());
      setKnown(name ? { routingNumber: value, name } : undefined);
    } catch {
      // The bank's name is optional, so a failed lookup needs no error message.
    }
  };

  // A late response can belong to an earlier routing number.
  const name = known?.routingNumber === value ? known.name : undefined;
  return (
    <VTextInput
      keyboardType="decimal-pad"
      {...props}
      value={name && !isFocused ? `${value} ${name}` : value}
      onFocus={() => {
        setIsFocused(true);
        onFocus?.();
      }}
      onBlur={() => {
        setIsFocused(false);
        lookUp();
      }}
    />
  );
}
setInputKind(InputRoutingNumber, 'text');
