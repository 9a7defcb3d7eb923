/*
 * Checks the calculations behind a card's appearance with plain values, without rendering a
 * screen.
 */
import { getCarouselCardStyle } from './face/CardDetailsScreen';
import { formatExpiration } from './face/formatExpiration';
import { getCardBrand } from './older/getCardBrand';

// In these cases the offset is proportional to the distance and has the opposite sign: one page
// gives -68.1, and two pages the other way give 2 × 68.1 = 136.2.
test.each([
  [0, 1, 1, 0],
  [1, 0.5, 0.9, -68.1],
  [-2, 0, 0.8, 136.2],
])('a card %p pages away from the centre has opacity %p, scale %p and offset %p', (pages, opacity, scale, shift) => {
  const { transform, ...style } = getCarouselCardStyle(pages, 390);
  expect(style.opacity).toBeCloseTo(opacity);
  expect(transform[0]?.translateX).toBeCloseTo(shift);
  expect(transform[1]?.scale).toBeCloseTo(scale);
});

test.each([
  ['400012', 'visa'],
  ['417500', 'dankort'],
  ['180012', 'jcb15'],
  ['272012', 'mastercard'],
  ['999999', 'unknown'],
])('a card number that starts with %s has the brand %s', (bin, brand) => {
  expect(getCardBrand(bin)).toBe(brand);
});

test('an expiration date in any format is displayed as month and year, such as "03/29"', () => {
  expect(['2029-03-01', '2029-03-31T00:00:00Z', '03/29'].map(formatExpiration)).toEqual(['03/29', '03/29', '03/29']);
});
