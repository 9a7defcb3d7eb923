import { useState } from 'react';
import type { Reply } from '@/library';
import { setInputKind } from './inputKind';
import { VTextInput, type VTextInputProps } from './VTextInput';

interface InputRoutingNumberProps extends Omit<VTextInputProps, 'value' | 'ref'> {
  value?: string;
  /** Asks the server, as the signed-in member, which bank a number belongs to. */
  fetchApiWithAuth?: (path: string) => Promise<Reply>;
}

interface KnownInstitution {
  routingNumber: string;
  name: string;
}

/** Other characters could lead the request to another address. */
const ROUTING_NUMBER = /^\d{9}$/;

function parseInstitutionName(body: unknown): string | undefined {
  const { institution } = (body ?? {}) as { institution?: { name?: unknown } | null };
  return typeof institution?.name === 'string' ? institution.name : undefined;
}

/** A field for a routing number. Once it is left, the bank's name stands beside the number. */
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
      // The name is a help, and the number alone will do.
    }
  };

  // A reply can come late, when the field holds another number.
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
