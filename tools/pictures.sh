#!/bin/sh
# Plays the game on a virtual screen and makes the README's row of pictures anew.
cd "$(dirname "$0")/.."
dotnet build benchmarks/Benchmarks.csproj -v q --nologo -clp:NoSummary || exit 1
sh tools/screen.sh artifacts/bin/Benchmarks/debug/Velmora.Benchmarks pictures docs/pictures.jpg
