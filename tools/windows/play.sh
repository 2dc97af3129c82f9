#!/bin/sh
# Runs where Wine is, beside the published game: a report, a picture, and a session that ends while somebody plays.
set -e

# All on one screen: Wine asks only once whether there is one.
if [ -z "${DISPLAY:-}" ]; then
    export MARIVOS_UNSEEN=yes
    xvfb-run -a -s '-screen 0 1366x768x24 -noreset' "$0"
    exit
fi

# When .NET stops a thread to collect, Wine 10 loses the registers that came with AVX-512: pixels come out wrong.
export DOTNET_EnableAVX512=0

wine game/Marivos.exe --headless --for 10m --seed 7 | tr -d '\r' >there.txt
wine game/Marivos.exe --picture deck.png --window 1280x720

wine game/Marivos.exe --data save &
until [ -e save/game.json ]; do
    kill -0 $!
    sleep 1
done
sleep 5
touch save/session-ended
wineboot --end-session
wait $!
