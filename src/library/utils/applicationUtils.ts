import { copyAction } from './copyAction';
import { isoDateStr, isoDateToLocal, isoTimeStrWithoutTimezone, isSameDay, localIsoDate } from './localTime';
import { dollarsToPennies } from './moneyText';
import { errorIsElevatedAuthError, serializerErrorResponseToString } from './refusals';

/** A whole number from the one to the other, both included. */
function getRandomInteger(min: number, max: number): number {
  return min + Math.floor(Math.random() * (max - min + 1));
}

/** Hands a value on after a while, between the steps of a promise chain. */
function delay(ms: number) {
  return <Value>(value: Value) => new Promise<Value>((resolve) => setTimeout(resolve, ms, value));
}

/** The kind of tag that shows a status. */
function getKindForTag(status: string): 'subdued' | 'outline' | 'dismissible' {
  if (['Canceled', 'Returned', 'Processed'].includes(status)) {
    return 'subdued';
  }
  return status === 'New' ? 'outline' : 'dismissible';
}

/** Small functions that older screens share. */
export const utils = {
  zeroDecimalAmount: dollarsToPennies,
  localIsoDate,
  isoDateToLocal,
  getRandomInteger,
  isoDateStr,
  delay,
  isoTimeStrWithoutTimezone,
  isSameDay,
  copyAction,
  errorIsElevatedAuthError,
  serializerErrorResponseToString,
  getKindForTag,
};
