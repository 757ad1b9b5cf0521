#!/bin/sh
# install.sh [test]: installs what the game needs of a Debian system, and what its tests need besides.
# Asks the system only for what is missing, so that a second call costs nothing.

missing=""
need() { # <file that shows it is there> <package>
    for file in $1; do [ -e "$file" ] && return; done
    missing="$missing $2"
}

need '/usr/lib/*/libX11.so.6' libx11-6
need '/usr/lib/*/libXcursor.so.1' libxcursor1
need '/usr/lib/*/libXi.so.6' libxi6
need '/usr/lib/*/libXinerama.so.1' libxinerama1
need '/usr/lib/*/libXrandr.so.2' libxrandr2
need '/usr/lib/*/libGL.so.1' libgl1
need '/usr/lib/*/dri/swrast_dri.so' libgl1-mesa-dri
need '/usr/lib/*/libasound.so.2' libasound2-dev # brings the library, whose own name differs between releases
need '/usr/share/fonts/truetype/nanum/NanumSquareRoundR.ttf' fonts-nanum
[ "$1" != test ] || need /usr/bin/Xvfb xvfb
[ "$1" != test ] || need /usr/bin/xdotool xdotool
[ -n "$missing" ] || exit 0

if ! command -v apt-get >/dev/null; then
    echo "This system has no apt-get. By Debian's names the game needs:$missing" >&2
    exit 0
fi
echo "Installing:$missing"
as_root=""
[ "$(id -u)" = 0 ] || as_root=sudo
export DEBIAN_FRONTEND=noninteractive
$as_root apt-get update -qq && $as_root apt-get install -qq -y --no-install-recommends $missing >/dev/null
