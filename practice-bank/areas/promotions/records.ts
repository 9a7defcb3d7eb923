/** Promotions by slot id. Only two slots on the home screen are filled: with a card and an image. */
const PROMOTIONS = {
  'fbf81988-ebc3-4721-99c7-34824cdb0d71': {
    target: {
      icon: 'sun',
      title: 'Solar loans',
      body: 'Put your roof to work, with nothing to pay until spring.',
      linkText: 'See rates',
      linkEnum: 'external',
    },
    destination: { destination: 'https://mapleriver.example/solar', link_enum: 'external' },
  },
  '8c8dadb5-e8df-4a1f-8ad1-060a9972062d': {
    target: {},
    destination: { destination: 'https://mapleriver.example/home-loans', link_enum: 'external' },
  },
};

export function findPromotion(slotId: string) {
  return Object.entries(PROMOTIONS).find(([id]) => id === slotId)?.[1];
}
