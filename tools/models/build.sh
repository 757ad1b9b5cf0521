#!/bin/sh
# build.sh [name …]: makes all models, stages, palettes and their pictures, or those named (hero_archer, stage_forest), into content/bundles.
# Needs Blender 3.4 and python3-numpy. Prints every model's figures; a script that fails shows its last words and fails the build.
cd "$(dirname "$0")" || exit
run='log=$(nice blender -b --python-exit-code 1 -P make.py -- $0 2>&1) && echo "$log" | grep ^KIT || { echo "$log" | tail -n 12; echo "FAILED $0"; exit 1; }'
every() { xargs -P "$(getconf _NPROCESSORS_ONLN)" -I{} sh -c "$run" {}; }

[ $# -gt 0 ] || set -- $(ls stages figures | sed -n 's/\.py$//p') isles glade     # stages first: they take longest
for name; do
    case $name in stage_*) printf '%s\n' "$name pieces" "$name big" "$name middle" "$name small" ;; isles | glade) ;; *) echo "$name" ;; esac
done | every || exit
for name; do                                                             # pictures show finished models
    case $name in hero_* | monster_* | boss_* | pet_* | npc_*) echo "portrait $name" ;; isles | glade) echo "$name" ;; esac
done | every
