import { setupPracticeBank } from 'testing/practiceBank';
import { resolvePracticeUrl } from './practiceSites';

setupPracticeBank();

test.each([
  ['terms', 'https://mapleriver.example/terms?lang=en', /<h1>Terms</],
  ['a form of several pages', 'https://checks.example/order/1042', /<h1>Order</],
  ['a first page', 'https://www.mapleriver.example', /<h1>www\.mapleriver\.example</],
])('while somebody develops, the practice bank opens %s of a made-up site', async (_name, address, heading) => {
  const page = await fetch(resolvePracticeUrl(address));
  expect(await page.text()).toMatch(heading);
});

test.each([
  'https://bank.com/terms?from=a.example/',
  'https://mapleriver.example.com/',
  'mailto:help@mapleriver.example',
])('it leaves %s alone', (address) => expect(resolvePracticeUrl(address)).toBe(address));
