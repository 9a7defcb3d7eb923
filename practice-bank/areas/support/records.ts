/*
 * Holds the fixed content of the support pages, namely contacts, questions with answers, and
 * teams, and calculates the holidays. Fixed dates and "nth weekday" dates are worked out as plain
 * `yyyy-MM-dd` strings for a year, and are widened to start and end times at the end.
 */
import type { SupportTeam } from '@/store/slices/messaging';
import type { SupportInfo } from '@/store/slices/support';

export const SUPPORT_SETTINGS: SupportInfo = {
  contacts: [
    { type: 'MESSAGE_CENTER', title: 'Send us a message' },
    {
      type: 'PHONE',
      title: 'Call us',
      numbers: [
        { name: 'Member services', phone: '+18025550114' },
        { name: 'Lost or stolen cards', phone: '+18025550119' },
      ],
    },
    { type: 'EMAIL', title: 'Write to us', email: 'help@mapleriver.example' },
  ],
  faqs: [
    {
      category: 'Transfers',
      questions: [
        {
          question: 'When does a transfer to another bank arrive?',
          answer: 'Within **three business days**. Weekends and holidays don’t count.',
        },
        {
          question: 'Can I take a transfer back?',
          answer: 'You can cancel a scheduled one until the day before it leaves.',
        },
      ],
    },
    {
      category: 'Cards',
      questions: [{ question: 'My card is lost. What now?', answer: 'Lock it under *Cards*, then call us.' }],
    },
  ],
  support_message_reply_time: 'four hours',
  support_message_reply_disclaimer: 'Please don’t write card numbers or passwords in a message.',
};

export const SUPPORT_TEAMS: SupportTeam[] = [
  { uuid: 'team-members', name: 'Member services' },
  { uuid: 'team-loans', name: 'Loans' },
];

/**
 * Takes months from 1 to 12, whereas Date.UTC counts from 0.
 */
function format(year: number, month: number, day: number): string {
  return new Date(Date.UTC(year, month - 1, day)).toISOString().slice(0, 'yyyy-MM-dd'.length);
}

/** Returns the day of the month of the nth given weekday. Sunday is 0. */
function findWeekday(year: number, month: number, weekday: number, nth: number): number {
  // The weekday of the 1st decides how far away the first match is. Adding 7 keeps the remainder
  // from going negative. For the third Monday of January 2025, the 1st is a Wednesday (3): (1 - 3
  // + 7) % 7 = 5, and 1 + 5 + 14 gives the 20th.
  const first = new Date(Date.UTC(year, month - 1, 1)).getUTCDay();
  return 1 + ((weekday - first + 7) % 7) + (nth - 1) * 7;
}

function listHolidays(year: number): string[] {
  return [
    format(year, 1, 1),
    format(year, 1, findWeekday(year, 1, 1, 3)),
    format(year, 7, 4),
    format(year, 9, findWeekday(year, 9, 1, 1)),
    format(year, 11, findWeekday(year, 11, 4, 4)),
    format(year, 12, 25),
  ];
}

/** Returns this year's and next year's holidays, as whole days in the bank's time zone. */
export function createHolidays() {
  // Next year is included so that the list doesn't run out towards the end of December.
  const year = new Date().getUTCFullYear();
  return [year, year + 1]
    .flatMap(listHolidays)
    .map((day) => ({ start_time: `${day}T00:00:00-05:00`, end_time: `${day}T23:59:59-05:00` }));
}
