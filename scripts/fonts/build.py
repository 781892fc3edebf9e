"""Cuts the browser's fonts: Latin and Vietnamese letters of the installed files, as woff2 into assets/fonts.

Needs fonttools and brotli (Debian: python3-fonttools python3-brotli). Thai and Korean come from the system.
"""

import shutil
from pathlib import Path

from fontTools import subset

ROOT = Path(__file__).resolve().parents[2]
SOURCES = ROOT / "node_modules/@expo-google-fonts"
FONTS = {
    "Montserrat-Medium": "montserrat/500Medium/Montserrat_500Medium.ttf",
    "Montserrat-Bold": "montserrat/700Bold/Montserrat_700Bold.ttf",
    "Montserrat-Medium-Italic": "montserrat/500Medium_Italic/Montserrat_500Medium_Italic.ttf",
    "Montserrat-Bold-Italic": "montserrat/700Bold_Italic/Montserrat_700Bold_Italic.ttf",
    "Inter-Regular": "inter/400Regular/Inter_400Regular.ttf",
    "Inter-SemiBold": "inter/600SemiBold/Inter_600SemiBold.ttf",
    "Inter-Bold": "inter/700Bold/Inter_700Bold.ttf",
}
# Latin with its accents, Vietnamese letters and marks, punctuation, currencies, a few signs.
LETTERS = (
    "U+20-7E,U+A0-17F,U+1A0-1A1,U+1AF-1B0,U+300-304,U+306,U+309,U+31B,U+323,U+1EA0-1EF9,"
    "U+2010-2026,U+2030,U+2039-203A,U+20A9,U+20AB-20AC,U+2122,U+2190-2193,U+2212,U+2248,U+2264-2265"
)

for name, source in FONTS.items():
    options = subset.Options(flavor="woff2", layout_features=["kern", "liga", "mark", "mkmk", "ccmp", "locl", "tnum"])
    font = subset.load_font(SOURCES / source, options)
    subsetter = subset.Subsetter(options)
    subsetter.populate(unicodes=subset.parse_unicodes(LETTERS))
    subsetter.subset(font)
    target = ROOT / "assets/fonts" / f"{name}.woff2"
    subset.save_font(font, target, options)
    print(f"{name}: {target.stat().st_size // 1024} kB")

# The licence asks to lie beside the files.
for family in ("montserrat", "inter"):
    shutil.copy(SOURCES / family / "LICENSE_FONT", ROOT / "assets/fonts" / f"LICENSE-{family}.txt")
