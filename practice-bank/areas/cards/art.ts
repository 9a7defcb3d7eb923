/**
 * Draws the picture of a card as SVG text from two colors: one for the background and one for both
 * hills, of which the farther is translucent.
 */
export function createCardSvg(sky: string, hills: string): string {
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 856 540">
<style>.sky{fill:${sky}}.far{fill:${hills};opacity:.45}.near{fill:${hills}}</style>
<rect class="sky" width="856" height="540"/>
<circle cx="650" cy="150" r="74" fill="#fff" opacity=".14"/>
<path class="far" d="M0 340C150 250 290 250 430 330S700 420 856 300V540H0Z"/>
<path class="near" d="M0 430C170 350 330 400 480 440S740 470 856 390V540H0Z"/>
</svg>`;
}
