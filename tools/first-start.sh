#!/bin/sh
# first-start.sh <folder>: takes a published game to another place, where nothing of the build can help it, starts it
# without any data, and ends it when it has opened its content.

place=$(mktemp -d)
trap 'rm -r "$place"' EXIT
cp -r "$1" "$place/game"
XDG_DATA_HOME=$place "$place/game/Velmora" &
game=$!
opened=$place/Velmora/ContentBundles/ui
for tenth in $(seq 600); do
    [ ! -e "$opened" ] && kill -0 $game || break
    sleep 0.1
done
kill $game
wait $game && [ -e "$opened" ]
