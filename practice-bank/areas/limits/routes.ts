import type { Area } from '../../server/area.ts';

/** Dollars, for one business day and for thirty days. */
function limit(daily: number, monthly: number) {
  return {
    amount_available: daily,
    1: { amount: daily, amount_available: daily },
    30: { amount: monthly, amount_available: monthly },
  };
}

export const limits: Area = (api) => {
  api.get('/limits/', async () => ({
    limits: {
      ach_push: limit(5000, 20000),
      ach_pull: limit(2500, 10000),
      rdc: limit(3000, 9000),
      immediate_rdc: limit(200, 200),
      wire: limit(25000, 100000),
      unverified_ach_push: limit(1000, 5000),
    },
  }));
};
