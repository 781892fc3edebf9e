import { produce } from './produce.ts';

/** Objects that no glyph set has in a fitting form. What is transparent keeps its room when the drawing is cut. */
export const drawings: Record<string, string> = {
  ...produce,
  'polish-bottle':
    '<rect x="12.300" y="1" width="7.400" height="14" rx="2.200" fill="#354351"/><rect x="13.300" y="14" width="5.400" height="3" fill="#D8D8D8"/><path d="M11 16.500h10c3 0 4.500 2 4.500 5V27a3 3 0 0 1-3 3h-13a3 3 0 0 1-3-3v-5.500c0-3 1.500-5 4.500-5z" fill="#DD617D"/><path d="M10 21.500v4.500" fill="none" stroke="#F3D0D8" stroke-width="1.600"/>',
  'polish-bottle-blue':
    '<rect x="12.300" y="1" width="7.400" height="14" rx="2.200" fill="#354351"/><rect x="13.300" y="14" width="5.400" height="3" fill="#D8D8D8"/><path d="M11 16.500h10c3 0 4.500 2 4.500 5V27a3 3 0 0 1-3 3h-13a3 3 0 0 1-3-3v-5.500c0-3 1.500-5 4.500-5z" fill="#3E4989"/><path d="M10 21.500v4.500" fill="none" stroke="#9FA8DA" stroke-width="1.600"/>',
  'air-conditioner':
    '<rect x="2" y="7" width="28" height="12" rx="3" fill="#E5E5E5"/><path d="M2 14h28v2a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3z" fill="#B2C0E3"/><rect x="6" y="15.5" width="20" height="1.6" rx=".8" fill="#3E4989"/><circle cx="26" cy="10.5" r="1.1" fill="#1BB55C"/><path d="M9 22c0 2-1.6 2-1.6 4M16 22c0 2.2-1.6 2.4-1.6 4.8M23 22c0 2-1.6 2-1.6 4" stroke="#9FA8DA" stroke-width="1.7" fill="none"/><rect x="2" y="28" width="28" height="2.6" fill="#fff" fill-opacity="0"/>',
  'washing-machine':
    '<rect x="5" y="3" width="22" height="26" rx="3" fill="#E5E5E5"/><path d="M5 6a3 3 0 0 1 3-3h16a3 3 0 0 1 3 3v3H5z" fill="#B2C0E3"/><circle cx="9" cy="6" r="1.2" fill="#FF8228"/><rect x="17" y="5" width="7" height="2" rx="1" fill="#FFFFFF"/><circle cx="16" cy="18.5" r="8" fill="#FFFFFF"/><circle cx="16" cy="18.5" r="6.2" fill="#3E4989"/><path d="M9.9 19.4c2-1.6 4-1.6 6.1 0s4.1 1.6 6.1 0A6.2 6.2 0 0 1 9.9 19.4z" fill="#9FA8DA"/>',
  'top-loader':
    '<rect x="6" y="1.500" width="20" height="10" rx="2.500" fill="#B2C0E3"/><rect x="9" y="4" width="14" height="5.500" rx="1.500" fill="#9FA8DA"/><rect x="4.500" y="9" width="23" height="20" rx="3" fill="#E5E5E5"/><path d="M6.500 11.500a2 2 0 0 1 2-1h15a2 2 0 0 1 2 1v2a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2z" fill="#FFFFFF"/><ellipse cx="16" cy="13" rx="7.500" ry="1.900" fill="#3E4989"/><rect x="4.500" y="18" width="23" height="1.500" fill="#B2C0E3"/><circle cx="9" cy="23.500" r="1.500" fill="#FF8228"/><rect x="17" y="22.500" width="7" height="2" rx="1" fill="#FFFFFF"/>',
  apartment:
    '<rect x="20" y="24" width="12" height="38" rx="2" fill="#78818A"/><rect x="60" y="24" width="12" height="38" rx="2" fill="#78818A"/><rect x="28" y="12" width="36" height="50" rx="3" fill="#C0C5C9"/><path d="M34 18h9v6h-9zM49 18h9v6h-9zM34 28h9v6h-9zM49 38h9v6h-9z" fill="#3E4989"/><path d="M49 28h9v6h-9zM34 38h9v6h-9z" fill="#FFB847"/><path d="M41 62V52a2 2 0 0 1 2-2h6a2 2 0 0 1 2 2v10z" fill="#383838"/>',
  homestay:
    '<path d="M25 36L46 17l21 19v26H25z" fill="#FFB847"/><path d="M20 38L46 15l26 23" fill="none" stroke="#DD617D" stroke-width="5"/><path d="M33 62V46a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v16z" fill="#8C4816"/><rect x="50" y="43" width="11" height="10" rx="1.500" fill="#B2C0E3"/><path d="M55.500 43v10M50 48h11" fill="none" stroke="#FFFFFF" stroke-width="1.300"/><circle cx="71" cy="55" r="7" fill="#1BB55C"/><rect x="63" y="57" width="15" height="5" rx="2.500" fill="#1BB55C"/>',
  villa:
    '<rect x="40" y="18" width="32" height="20" fill="#F2F2F4"/><rect x="36" y="14" width="40" height="5" rx="1.500" fill="#E87624"/><rect x="20" y="40" width="52" height="22" fill="#FFFFFF"/><rect x="16" y="36" width="60" height="5" rx="1.500" fill="#FF8228"/><rect x="47" y="23" width="18" height="10" rx="1" fill="#9FA8DA"/><path d="M56 23v10" fill="none" stroke="#FFFFFF" stroke-width="1.300"/><rect x="25" y="45" width="22" height="17" fill="#B2C0E3"/><path d="M36 45v17" fill="none" stroke="#FFFFFF" stroke-width="1.500"/><rect x="54" y="47" width="10" height="15" rx="1" fill="#8C4816"/><path d="M12 62V46" fill="none" stroke="#6B3711" stroke-width="2.500"/><path d="M12 46c-2-6-7-6-9-3M12 46c2-6 7-6 9-3M12 46c-1-7 2-10 6-10M12 46c0-6-4-9-7-8" fill="none" stroke="#1BB55C" stroke-width="2.600"/>',
  'guest-house':
    '<rect x="24" y="18" width="44" height="44" rx="3" fill="#9FA8DA"/><rect x="35" y="10" width="22" height="11" rx="2" fill="#DD617D"/><path d="M43 13v5M43 15.500h6M49 13v5" fill="none" stroke="#FFFFFF" stroke-width="1.800"/><path d="M30 26h7v7h-7zM42.500 26h7v7h-7zM55 37h7v7h-7z" fill="#FFFFFF"/><path d="M55 26h7v7h-7zM30 37h7v7h-7zM42.500 37h7v7h-7z" fill="#FFB847"/><path d="M37 49h18l3 5H34z" fill="#FF8228"/><rect x="40" y="54" width="12" height="8" fill="#3E4989"/>',
  'office-tower':
    '<rect x="50" y="26" width="20" height="36" rx="2" fill="#B2C0E3"/><path d="M56 33h9M56 40h9M56 47h9" fill="none" stroke="#FFFFFF" stroke-width="3"/><rect x="24" y="12" width="30" height="50" rx="3" fill="#3E4989"/><path d="M29 19h20M29 26h20M29 33h20M29 40h20" fill="none" stroke="#9FA8DA" stroke-width="3"/><path d="M42 26h7M29 40h8" fill="none" stroke="#FFB847" stroke-width="3"/><path d="M33 62V51a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v11z" fill="#FFFFFF"/>',
  schoolhouse:
    '<rect x="14" y="36" width="64" height="26" rx="2" fill="#FFFFFF"/><path d="M19 42h7v9h-7zM66 42h7v9h-7z" fill="#9FA8DA"/><rect x="14" y="34" width="64" height="4" rx="1" fill="#E87624"/><path d="M32 62V30l14-12 14 12v32z" fill="#FFB847"/><path d="M28 32L46 17l18 15" fill="none" stroke="#DD617D" stroke-width="4.500"/><circle cx="46" cy="34" r="5" fill="#FFFFFF"/><path d="M46 31v3.500h2.500" fill="none" stroke="#3E4989" stroke-width="1.400"/><path d="M40 62V49a2 2 0 0 1 2-2h8a2 2 0 0 1 2 2v13z" fill="#8C4816"/>',
  'rice-bowl':
    '<path d="M7 12c1-7 6-10 11-10s10 3 11 10z" fill="#FFFFFF"/><path d="M12 7.5l2-1M17 5.5l2.5-.5M22 8l2 1M15 10l2-.5" fill="none" stroke="#FFDDC5" stroke-width="1.3"/><path d="M2 12h32c0 8-4.5 13.5-10 15.5H12C6.500 25.500 2 20 2 12z" fill="#3E4989"/><path d="M2 12h32c0 1.600-.2 3-.5 4.400h-31C2.200 15 2 13.600 2 12z" fill="#9FA8DA"/><rect x="12" y="27" width="12" height="3" rx="1" fill="#3E4989"/>',
  iron: '<path d="M3 26c0-7 5-11 13-11h7.5l3.5 9.5c.4 1-.4 1.5-1.2 1.5z" fill="#9FA8DA"/><rect x="3" y="25" width="24.5" height="3.5" rx="1.5" fill="#3E4989"/><path d="M9 15.5C9.5 10 12.5 7.5 17 7.5h4.5c2.4 0 3.5 1.5 3.5 3.5v4" fill="none" stroke="#FF8228" stroke-width="3"/><circle cx="19" cy="20.5" r="1.7" fill="#FFFFFF"/>',
  'water-heater':
    '<path d="M12 25v4M20 25v4" fill="none" stroke="#78818A" stroke-width="2"/><rect x="7" y="2" width="18" height="24" rx="5" fill="#E5E5E5"/><path d="M7 17h18v4a5 5 0 0 1-5 5h-8a5 5 0 0 1-5-5z" fill="#B2C0E3"/><circle cx="16" cy="10" r="4" fill="#FFFFFF"/><path d="M16 10l2-2.2" fill="none" stroke="#FF8228" stroke-width="1.6"/><circle cx="16" cy="21.5" r="1.2" fill="#FF8228"/>',
  carpet:
    '<path d="M4 21h20a4.5 4.5 0 0 0 0 9H6a2 2 0 0 1-2-2z" fill="#9D4559"/><path d="M4 28.5V30M7 28.5V30M10 28.5V30" fill="none" stroke="#FFB847" stroke-width="1.3"/><circle cx="24" cy="23" r="7" fill="#DD617D"/><circle cx="24" cy="23" r="4.3" fill="#F3D0D8"/><circle cx="24" cy="23" r="1.8" fill="#DD617D"/><path d="M4 22.5h13v3H4z" fill="#FFB847"/>',
  'vacuum-cleaner':
    '<path d="M13 21C7 20 7 8 13 5c5-2.5 9 0 10 4l3 14" fill="none" stroke="#78818A" stroke-width="1.8"/><path d="M23 23h5.5a1.5 1.5 0 0 1 1.5 1.5V29h-9v-4a2 2 0 0 1 2-2z" fill="#354351"/><path d="M2 24a7 7 0 0 1 7-7h3a7 7 0 0 1 7 7v3H2z" fill="#FF8228"/><path d="M2 24h17v3H2z" fill="#E87624"/><circle cx="6.5" cy="26" r="3" fill="#354351"/><circle cx="6.5" cy="26" r="1.1" fill="#C0C5C9"/><circle cx="15" cy="27" r="2" fill="#354351"/><rect x="8" y="19.5" width="5" height="1.8" rx=".9" fill="#FFDDC5"/>',
  'iced-coffee':
    '<path d="M18 14L20.600 2.500H25" fill="none" stroke="#1BB55C" stroke-width="2"/><path d="M7 8h18l-1.800 20.200a2 2 0 0 1-2 1.800H10.800a2 2 0 0 1-2-1.800z" fill="#FFFFFF"/><path d="M8.900 11.500h14.200l-.75 8.500H9.650z" fill="#6B3711"/><path d="M9.650 20h12.700l-.62 7a1.500 1.500 0 0 1-1.500 1.400h-8.460a1.500 1.500 0 0 1-1.500-1.400z" fill="#FFCDA8"/><path d="M10.500 12.500l4.300-1 1 4.300-4.300 1z" fill="#FFDDC5"/><path d="M16.700 14.800l4.200.9-.9 4.200-4.200-.9z" fill="#B55C1C"/>',
  'spray-bottle':
    '<path d="M11 13h8v2.5l2.6 4a5 5 0 0 1 .9 2.9V27a3 3 0 0 1-3 3h-9a3 3 0 0 1-3-3v-4.600a5 5 0 0 1 .9-2.900l2.6-4z" fill="#1BB55C"/><path d="M7.5 22h15v4.500h-15z" fill="#FFFFFF"/><rect x="11.5" y="9" width="7" height="4" fill="#006F65"/><path d="M9 3h11.500a4 4 0 0 1 4 4v2H9z" fill="#FF8228"/><path d="M9 4H6v4h3z" fill="#E87624"/><path d="M10 9c0 2-.5 3-2 4" fill="none" stroke="#E87624" stroke-width="1.6"/>',
};

/** Icons of our own, on a grid of 256. */
export const ownIcons: Record<string, string> = {
  door: '<path d="M60 24H196a12 12 0 0 1 12 12V216H236V232H20V216H48V36A12 12 0 0 1 60 24zM114 164L178 95L162 79L113 132L94 113L79 128z"/>',
};
