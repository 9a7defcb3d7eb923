/*
 * Checks which URLs lead to the practice bank by loading pages from it and by comparing URLs that
 * must stay unchanged.
 */
import { setupPracticeBank } from 'testing/practiceBank';
import { toPracticeBankUrl } from './practiceSites';

setupPracticeBank();

test.each([
  ['the terms', 'https://mapleriver.example/terms?lang=en', /<h1>Terms</],
  ['an order form', 'https://checks.example/order/1042', /<h1>Order</],
  ['the home page', 'https://www.mapleriver.example', /<h1>www\.mapleriver\.example</],
])('in development, the practice bank serves %s of a fictional website', async (_name, address, heading) => {
  const page = await fetch(toPracticeBankUrl(address));
  expect(await page.text()).toMatch(heading);
});

// Each URL contains `.example` where it must not count: in a query, before `.com`, or in a mail
// address.
test.each([
  'https://bank.com/terms?from=a.example/',
  'https://mapleriver.example.com/',
  'mailto:help@mapleriver.example',
])('the URL %s is not redirected to the practice bank', (address) => expect(toPracticeBankUrl(address)).toBe(address));
