import { changeLook } from '../catalogue.ts';
import { inspect } from '../inspection.ts';
import { expect, journey } from '../journey.ts';
import { createWalk } from '../walk.ts';

// Only such a browser draws texts in the size that a phone's owner has chosen.
journey.use({ isMobile: true, deviceScaleFactor: 1, readsIntroduction: true });
// A notice that their place is unknown would cover other screens.
journey.use({ permissions: ['geolocation'], geolocation: { latitude: 44.4759, longitude: -73.2121 } });

for (const { reader, username, width, textScale } of [
  { reader: 'on a small phone with large texts', username: 'ada', width: 320, textScale: 2 },
  { reader: 'on a tablet', username: 'ada', width: 768, textScale: 1 },
  { reader: 'by a business on a small phone with large texts', username: 'carl', width: 320, textScale: 2 },
  { reader: 'by a business', username: 'carl', width: 390, textScale: 1 },
]) {
  journey(`Every screen can be read and used ${reader}`, async ({ member, context, bank }) => {
    const { page } = member;
    const faults: Record<string, string[]> = {};
    const look = async (name: string) => {
      await member.reaches(name);
      // Behind it, every further screen would look sound.
      await expect(page.getByText('We cannot open the app'), `${name} can be opened`).toHaveCount(0);
      faults[name] = await inspect(page);
    };
    await bank.setFeatures({ cards: true, enable_subscription_management: true });
    await page.setViewportSize({ width, height: 640 });
    await changeLook(context, { textScale, isRelease: true });
    await member.startsTheApp();
    await member.seesTheLogoGo();
    const walk = createWalk(page, look, username);
    await walk();
    await member.signsIn(username);
    await member.sees('Banking in a blink');
    await look('Introduction');
    await member.taps('Skip');
    await member.sees('Home');
    await walk();
    expect(Object.entries(faults).filter(([, found]) => found.length > 0)).toEqual([]);
  });
}
