/** Illustration of a magnifying glass over a receipt. */
export const clearView = `<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000" viewBox="0 0 1000 1000">
  <circle cx="500" cy="540" r="400" fill="#E1F1E9"/>
  <ellipse cx="500" cy="872" rx="270" ry="22" fill="#C2E0D0"/>

  <g transform="rotate(-14 330 420)">
    <rect x="128" y="296" width="420" height="264" rx="32" fill="#2F7F93"/>
    <rect x="128" y="344" width="420" height="52" fill="#23404D"/>
    <rect x="164" y="484" width="130" height="18" rx="9" fill="#A9D2DC"/>
  </g>

  <g transform="translate(42 62) scale(0.9)">
    <path d="M300 190h400v690l-50-36-50 36-50-36-50 36-50-36-50 36-50-36-50 36z" fill="#FFFFFF"/>
    <rect x="346" y="240" width="150" height="24" rx="12" fill="#23404D"/>
    <rect x="346" y="282" width="96" height="14" rx="7" fill="#C6DAE1"/>
    <rect x="346" y="344" width="308" height="4" rx="2" fill="#E3EEF2"/>
    <circle cx="368" cy="398" r="22" fill="#FBDDB0"/>
    <rect x="408" y="390" width="118" height="16" rx="8" fill="#9DB7C1"/>
    <rect x="596" y="390" width="58" height="16" rx="8" fill="#23404D"/>
    <circle cx="368" cy="472" r="22" fill="#F9C9BF"/>
    <rect x="408" y="464" width="84" height="16" rx="8" fill="#9DB7C1"/>
    <rect x="612" y="464" width="42" height="16" rx="8" fill="#23404D"/>
    <circle cx="368" cy="546" r="22" fill="#BFE3D0"/>
    <rect x="408" y="538" width="104" height="16" rx="8" fill="#9DB7C1"/>
    <circle cx="368" cy="620" r="22" fill="#C6DAE1"/>
    <rect x="408" y="612" width="72" height="16" rx="8" fill="#9DB7C1"/>
    <rect x="346" y="690" width="308" height="4" rx="2" fill="#E3EEF2"/>
    <rect x="346" y="738" width="90" height="22" rx="11" fill="#23404D"/>
  </g>

  <path d="M744 744l104 104" fill="none" stroke="#23404D" stroke-width="52" stroke-linecap="round"/>
  <circle cx="632" cy="632" r="166" fill="#F4FBF8"/>
  <circle cx="632" cy="632" r="166" fill="none" stroke="#F4B860" stroke-width="34"/>
  <circle cx="632" cy="596" r="52" fill="#3FA37C"/>
  <path d="M608 598l18 18 34-38" fill="none" stroke="#FFFFFF" stroke-width="14" stroke-linecap="round" stroke-linejoin="round"/>
  <rect x="562" y="674" width="140" height="22" rx="11" fill="#23404D"/>
  <rect x="590" y="710" width="84" height="16" rx="8" fill="#9DB7C1"/>
  <path d="M520 584a122 122 0 0 1 44-62" fill="none" stroke="#FFFFFF" stroke-width="16" stroke-linecap="round"/>
</svg>`;
