/*
 * Stores an institution's support settings and holidays, and derives contacts, texts and calendar
 * days from them. Replies are read in the prepare steps, after which the reducers replace the
 * settings or the holidays as a whole. Settings can be missing or null, so some selectors supply a
 * fallback while others pass the gap on to the caller.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { Translate } from '@/l10n';
import { createDeepEqualSelector, createRecordReader, reuseEqualParts } from '@/library';

/** A contact option of the institution. Any type other than these two is an email address. */
export interface SupportContact {
  /**
   * The intersection with `{}` accepts any string but keeps the two literals as suggestions in
   * editors. A plain `string` would absorb them.
   */
  type: 'MESSAGE_CENTER' | 'PHONE' | (string & {});
  title?: string;
  numbers?: { name?: string; phone: string }[] | null;
  email?: string | null;
}

interface FaqCategory {
  category: string;
  questions: { question: string; answer: string }[];
}

export interface SupportInfo {
  contacts?: SupportContact[] | null;
  faqs?: FaqCategory[] | null;
  /** Usual response time as text, such as "four hours". */
  support_message_reply_time?: string | null;
  support_message_reply_disclaimer?: string | null;
}

interface Holiday {
  /**
   * Must begin with the date, because `selectHolidayDays` keeps only the first ten characters:
   * "2030-12-25T00:00:00Z" becomes "2030-12-25".
   */
  start_time: string;
}

/** A holiday with its end, which only the older screens use. */
export interface HolidayRecord extends Holiday {
  end_time: string;
}

const readContact = createRecordReader<SupportContact>({
  type: 'label',
  'title?': 'text',
  'numbers?': [createRecordReader<{ name?: string; phone: string }>({ 'name?': 'text', phone: 'text' })],
  'email?': 'text',
});

const readFaqs = createRecordReader<FaqCategory>({
  category: 'label',
  questions: [createRecordReader<FaqCategory['questions'][number]>({ question: 'label', answer: 'label' })],
});

const readInfo = createRecordReader<{ support_settings?: SupportInfo }>({
  'support_settings?': createRecordReader<SupportInfo>({
    'contacts?': [readContact],
    'faqs?': [readFaqs],
    'support_message_reply_time?': 'text',
    'support_message_reply_disclaimer?': 'text',
  }),
});

const readSchedule = createRecordReader<{ holidays: Holiday[] }>({
  holidays: [createRecordReader<Holiday>({ start_time: 'text' })],
});

/**
 * Requires an end time too, unlike `readSchedule`, which prepares the holidays for this slice.
 */
export const readHolidays = createRecordReader<{ holidays: HolidayRecord[] }>({
  holidays: [createRecordReader<HolidayRecord>({ start_time: 'text', end_time: 'text' })],
});

const initialState: { info: SupportInfo; schedule: { holidays: Holiday[] } } = {
  info: {},
  schedule: { holidays: [] },
};

const slice = createSlice({
  name: 'support',
  initialState,
  reducers: {
    receiveInfo: {
      // A reply without settings becomes an empty object, which clears the settings stored before.
      prepare: (reply: { support_settings?: SupportInfo }) => ({
        payload: { settings: readInfo(reply).support_settings ?? {} },
      }),
      reducer(state, { payload }: PayloadAction<{ settings: SupportInfo }>) {
        state.info = reuseEqualParts(state.info, payload.settings);
      },
    },
    receiveHolidays: {
      prepare: (reply: { holidays: Holiday[] }) => ({ payload: readSchedule(reply) }),
      reducer({ schedule }, { payload }: PayloadAction<{ holidays: Holiday[] }>) {
        // Assigning to a property of the destructured draft updates the state. Assigning to
        // `schedule` itself would only change the local variable.
        schedule.holidays = reuseEqualParts(schedule.holidays, payload.holidays);
      },
    },
  },
});

export const { actions, reducer } = slice;

interface StateWithSupport {
  support: typeof initialState;
}

/**
 * Shared, so that the selector returns the same reference while there are no contacts. A new array
 * for each call would look like a change to subscribers.
 */
const NO_CONTACTS: SupportContact[] = [];

export const selectSupportInfo = (state: StateWithSupport) => state.support.info;
export const selectSupportContacts = (state: StateWithSupport) => selectSupportInfo(state).contacts ?? NO_CONTACTS;
export const selectHolidays = (state: StateWithSupport) => state.support.schedule.holidays;

/** Returns the holidays as "yyyy-MM-dd", without converting them to the phone's time zone. */
export const selectHolidayDays = createDeepEqualSelector([selectHolidays], (holidays) =>
  holidays.map(({ start_time }) => start_time.slice(0, 'yyyy-MM-dd'.length)),
);

/**
 * Returns the first match if there are several, and undefined if there is none.
 */
export function selectMessageCenter(state: StateWithSupport): SupportContact | undefined {
  return selectSupportContacts(state).find(({ type }) => type === 'MESSAGE_CENTER');
}

/** Returns a text such as "Typically replies within four hours". */
export function selectSupportReplyTime(state: StateWithSupport, t: Translate): string {
  // An empty text also selects the default, so the sentence never ends after "within".
  const time =
    selectSupportInfo(state).support_message_reply_time || t('message-label-usual-reply-time', 'one business day');
  // The time is part of the English text and is also passed separately, as a value for the
  // translation.
  return t('message-label-reply-time', `Typically replies within ${time}`, { time });
}

/**
 * Has no fallback, so callers must handle null and undefined.
 */
export function selectSupportDisclaimer(state: StateWithSupport): string | null | undefined {
  return selectSupportInfo(state).support_message_reply_disclaimer;
}
