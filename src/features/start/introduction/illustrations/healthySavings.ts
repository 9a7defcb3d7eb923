/** Illustration of a heart among stacks of coins. */
export const healthySavings = `<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000" viewBox="0 0 1000 1000">
  <circle cx="500" cy="540" r="400" fill="#FDF0DC"/>
  <ellipse cx="500" cy="876" rx="330" ry="24" fill="#F3DDB9"/>

  <path d="M500 742C360 640 262 548 262 424c0-78 58-138 130-138 46 0 84 22 108 62 24-40 62-62 108-62 72 0 130 60 130 138 0 124-98 216-238 318z" fill="#EF7B66"/>
  <path d="M320 424c0-46 30-82 72-86" fill="none" stroke="#F9B9AC" stroke-width="22" stroke-linecap="round"/>
  <path d="M206 506h170l36-84 58 170 56-220 50 134h78l140-150" fill="none" stroke="#23404D" stroke-width="24" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="M716 344l96-6-8 96" fill="none" stroke="#23404D" stroke-width="24" stroke-linecap="round" stroke-linejoin="round"/>

  <rect x="204" y="822" width="148" height="46" rx="23" fill="#F4B860"/>
  <rect x="228" y="838" width="100" height="12" rx="6" fill="#FFFFFF" fill-opacity="0.6"/>

  <rect x="426" y="822" width="148" height="46" rx="23" fill="#F4B860"/>
  <rect x="450" y="838" width="100" height="12" rx="6" fill="#FFFFFF" fill-opacity="0.6"/>
  <rect x="434" y="772" width="148" height="46" rx="23" fill="#E49C39"/>
  <rect x="458" y="788" width="100" height="12" rx="6" fill="#FFFFFF" fill-opacity="0.6"/>

  <rect x="648" y="822" width="148" height="46" rx="23" fill="#F4B860"/>
  <rect x="672" y="838" width="100" height="12" rx="6" fill="#FFFFFF" fill-opacity="0.6"/>
  <rect x="656" y="772" width="148" height="46" rx="23" fill="#E49C39"/>
  <rect x="680" y="788" width="100" height="12" rx="6" fill="#FFFFFF" fill-opacity="0.6"/>
  <rect x="646" y="722" width="148" height="46" rx="23" fill="#F4B860"/>
  <rect x="670" y="738" width="100" height="12" rx="6" fill="#FFFFFF" fill-opacity="0.6"/>

  <path d="M720 720c0-40 2-66 4-92" fill="none" stroke="#3FA37C" stroke-width="14" stroke-linecap="round"/>
  <path d="M722 668c-50 2-78-20-84-62 46-2 80 20 84 62z" fill="#3FA37C"/>
  <path d="M724 634c2-46 30-76 82-78 2 50-30 80-82 78z" fill="#66BD98"/>
</svg>`;
