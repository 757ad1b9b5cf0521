#!/bin/sh
# screen.sh <command …>: runs it with a virtual screen of its own.
# The server finds a free number by itself, and does not begin anew when one window closes and the next one opens: xvfb-run promises neither.

number=$(mktemp)
Xvfb -displayfd 3 -screen 0 1280x1024x24 -noreset -nolisten tcp 3>"$number" &
server=$!
trap 'kill $server; rm -f "$number"' EXIT
trap 'exit 1' INT TERM
until [ -s "$number" ]; do
    kill -0 $server || exit 1
    sleep 0.1
done
DISPLAY=:$(cat "$number") "$@"
