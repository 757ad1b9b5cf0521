#!/bin/sh
# strips.sh <word>: paints the strips of the gallery whose names match it (a regular expression), and a contact sheet.
cd "$(dirname "$0")/.."
dotnet build tests/Play.Tests -v q --nologo -clp:NoSummary || exit 1

tests=$PWD/artifacts/bin/Play.Tests/debug
STRIPS=$1 sh tools/screen.sh dotnet test "$tests"/*Play.Tests.dll --filter StripTests --nologo
result=$?
ls -1 "$tests"/gallery/strips/*
exit $result
