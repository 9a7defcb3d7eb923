import { copyAction } from './copyAction';
import { isoDateStr, isoDateToLocal, isoTimeStrWithoutTimezone, isSameDay, localIsoDate } from './localTime';
import { dollarsToPennies } from './moneyText';
import { errorIsElevatedAuthError, serializerErrorResponseToString } from './refusals';

/** Returns a random integer between `min` and `max`, inclusive. */
function getRandomInteger(min: number, max: number): number {
  return min + Math.floor(Math.random() * (max - min + 1));
}

/** Delays a promise chain: `promise.then(delay(1000))` resolves to the same value a second later. */
function delay(ms: number) {
  return <Value>(value: Value) => new Promise<Value>((resolve) => setTimeout(resolve, ms, value));
}

/** Returns the style of the tag that displays a status. */
function getKindForTag(status: string): 'subdued' | 'outline' | 'dismissible' {
  if (['Canceled', 'Returned', 'Processed'].includes(status)) {
    return 'subdued';
  }
  return status === 'New' ? 'outline' : 'dismissible';
}

/** Helper functions for older screens. */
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
