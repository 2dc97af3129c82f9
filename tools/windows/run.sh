#!/bin/sh
# Publishes the game for Windows and plays it with Wine, as play.sh says. It has to report there what it reports here.
# Wine runs in a Debian of its own, which is made once for this user: 3 minutes, 2 GB.
set -e
root=$(cd "$(dirname "$0")/../.." && pwd)
. "$root/tools/prepare.sh"

out="$root/artifacts/windows"
as_root=
[ "$(id -u)" = 0 ] || as_root=sudo

# Whoever changes what is in it gives it a new number.
debian="${XDG_CACHE_HOME:-$HOME/.cache}/marivos/windows-1"
packages="wine wine64 xvfb xauth libgl1 libglx-mesa0 libgl1-mesa-dri libegl1"

fail() {
    say "$*"
    exit 1
}

# apart COMMAND...: as root, for six minutes at the most. What it mounts and leaves running ends with it.
apart() {
    $as_root timeout --foreground --signal KILL 6m unshare --mount --pid --fork --kill-child --mount-proc "$@"
}

# inside FOLDER COMMAND...: in the Debian of that folder, which sees ours as /trial.
inside() {
    apart sh -ec '
        debian=$2
        mkdir -p "$debian/trial"
        mount --bind "$1" "$debian/trial"
        mount -t proc proc "$debian/proc"
        shift 2
        exec chroot "$debian" env -C /trial -i HOME=/root PATH=/usr/bin:/bin:/usr/sbin:/sbin LANG=C.UTF-8 TZ=UTC WINEDEBUG=-all XDG_RUNTIME_DIR=/tmp "$@"
    ' inside "$out" "$@"
}

# make_debian FOLDER: from the mirror that apt uses here, which may be slow.
make_debian() {
    release=$(. /etc/os-release && echo "$VERSION_CODENAME")
    mirror=$(apt-get indextargets --format '$(REPO_URI)' 'Created-By: Packages' "Release: $release" 'Component: main' | head -1)
    apart debootstrap --variant=minbase trixie "$1" "$mirror" &&
        inside "$1" apt-get install -y --no-install-recommends $packages &&
        inside "$1" sh -c 'apt-get clean && wineboot --init && wineserver --wait'
}

mkdir -p "$out" "$(dirname "$debian")"
exec 9>"$debian.lock"
flock 9
if [ ! -d "$debian" ]; then
    install debootstrap || fail "Wine needs it."
    say "Making a Debian with Wine ..."
    $as_root rm -rf "$debian.new"
    make_debian "$debian.new" >"$out/debian.log" 2>&1 || { tail -3 "$out/debian.log" >&2; fail "It could not be made, or not in time."; }
    $as_root mv "$debian.new" "$debian"
fi

build src/Desktop/Desktop.csproj src
$as_root rm -rf "$out/here" "$out/game" "$out/save"
cp -r "$built" "$out/here" # another build may write it anew
say "Publishing the game for Windows ..."
dotnet publish "$root/src/Desktop" -c Release -v quiet -m:1 -r win-x64 --artifacts-path "$out/build" -o "$out/game" >"$out/publish.log" ||
    { cat "$out/publish.log" >&2; fail "It could not be published."; }

say "Playing it ..."
cp "$root/tools/windows/play.sh" "$out"
inside "$debian" /trial/play.sh >"$out/play.log" 2>&1 || { tail -n 40 "$out/play.log" >&2; fail "It did not play to the end, or not in time."; }

# The last line of a report says how long it took.
LC_ALL=C.UTF-8 TZ=UTC dotnet "$out/here/Marivos.dll" --headless --for 10m --seed 7 | sed '$d' >"$out/here.txt"
sed '$d' "$out/there.txt" | diff "$out/here.txt" - || fail "The robot has played another game than here."
[ -s "$out/here.txt" ] || fail "The robot has reported nothing."
[ -n "$(find "$out/deck.png" -size +40k)" ] || fail "The window showed nothing." # a picture of one colour packs into less
[ "$out/save/game.json" -nt "$out/save/session-ended" ] || fail "The end of the session was not saved."
grep -q 'BootId_SaveKey": "[0-9]' "$out/save/game.json" || fail "It does not know when the machine was started."
say "It plays as it does here, its window shows something, and the end of the session saved the game."
