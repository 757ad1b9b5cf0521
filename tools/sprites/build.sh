#!/bin/sh
# build.sh: draws all pictures of the interface, of items and of abilities into content/. Needs nothing but Python.
PYTHONDONTWRITEBYTECODE=1 exec python3 "$(dirname "$0")/make.py"
