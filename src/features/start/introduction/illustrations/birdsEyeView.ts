/** Illustration of a bird above the member's accounts. */
export const birdsEyeView = `<svg xmlns="http://www.w3.org/2000/svg" width="1000" height="1000" viewBox="0 0 1000 1000">
  <circle cx="500" cy="540" r="400" fill="#E3EEF2"/>
  <ellipse cx="500" cy="912" rx="250" ry="22" fill="#C6DAE1"/>

  <rect x="298" y="190" width="404" height="716" rx="56" fill="#23404D"/>
  <rect x="322" y="214" width="356" height="668" rx="36" fill="#FFFFFF"/>
  <rect x="440" y="232" width="120" height="16" rx="8" fill="#23404D"/>

  <rect x="350" y="282" width="300" height="170" rx="22" fill="#2F7F93"/>
  <rect x="376" y="312" width="92" height="14" rx="7" fill="#A9D2DC"/>
  <rect x="376" y="344" width="168" height="30" rx="15" fill="#FFFFFF"/>
  <rect x="376" y="408" width="60" height="12" rx="6" fill="#A9D2DC"/>
  <circle cx="598" cy="412" r="18" fill="#F4B860"/>
  <circle cx="574" cy="412" r="18" fill="#EF7B66"/>

  <rect x="362" y="594" width="36" height="76" rx="10" fill="#A9D2DC"/>
  <rect x="422" y="554" width="36" height="116" rx="10" fill="#A9D2DC"/>
  <rect x="482" y="574" width="36" height="96" rx="10" fill="#A9D2DC"/>
  <rect x="542" y="514" width="36" height="156" rx="10" fill="#F4B860"/>
  <rect x="602" y="488" width="36" height="182" rx="10" fill="#2F7F93"/>

  <circle cx="378" cy="736" r="22" fill="#BFE3D0"/>
  <rect x="416" y="720" width="112" height="12" rx="6" fill="#23404D"/>
  <rect x="416" y="742" width="72" height="10" rx="5" fill="#C6DAE1"/>
  <rect x="592" y="728" width="52" height="14" rx="7" fill="#3FA37C"/>
  <circle cx="378" cy="808" r="22" fill="#FBDDB0"/>
  <rect x="416" y="792" width="86" height="12" rx="6" fill="#23404D"/>
  <rect x="416" y="814" width="104" height="10" rx="5" fill="#C6DAE1"/>
  <rect x="606" y="800" width="38" height="14" rx="7" fill="#23404D"/>

  <path d="M120 470a44 44 0 0 1 84-18 34 34 0 0 1 46 32 30 30 0 0 1-30 30h-88a32 32 0 0 1-12-44z" fill="#FFFFFF"/>
  <path d="M742 622a40 40 0 0 1 76-18 32 32 0 0 1 44 30 28 28 0 0 1-28 28h-82a30 30 0 0 1-10-40z" fill="#FFFFFF"/>

  <path d="M556 246c-30 4-58 0-84-14 34-6 58-20 84-44z" fill="#C75847"/>
  <path d="M540 212c44-64 122-92 190-64 26 10 42 32 42 58 0 62-62 104-132 96-44-6-78-36-100-90z" fill="#EF7B66"/>
  <path d="M594 200c2-86 50-146 142-166 4 88-32 158-96 188-22 8-40 0-46-22z" fill="#C75847"/>
  <path d="M766 182l54 20-50 22z" fill="#F4B860"/>
  <circle cx="734" cy="184" r="11" fill="#23404D"/>
</svg>`;
