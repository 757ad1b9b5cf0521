#!/bin/sh
# build.sh [part of a name …]: makes all sounds, or those named, into content/package/Audio and checks them.
# Needs Debian's python3-numpy python3-scipy fluidsynth fluid-soundfont-gm sox vorbis-tools.
set -e
cd "$(dirname "$0")"
export PYTHONDONTWRITEBYTECODE=1
for step in make_effects music check; do
  nice "${PYTHON:-/usr/bin/python3}" $step.py "$@"
done
