# What ./play and ./test share: installing what is missing and building what has changed. Expects $root.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# Debug leaves out the analysers and machine code.
configuration=Release

say() { printf '%s\n' "$*" >&2; }

has() { command -v "$1" >/dev/null 2>&1; }

# install PACKAGE...: from Debian, those that are missing. False if that can't be done here. A pattern begins with ^.
install() {
    has dpkg-query || return 1
    installed=$(dpkg-query -W -f '${Package}:${db:Status-Status} ' "$@" 2>/dev/null) || true
    missing=
    for package; do
        case " $installed" in
            *" $package:installed "*) ;;
            *) missing="$missing $package" ;;
        esac
    done
    [ -z "$missing" ] && return 0
    names=$(printf %s "$missing" | sed 's/\^\([a-z]*\)[^ ]*/\1/g')
    as_root=
    if [ "$(id -u)" != 0 ]; then
        has sudo || { say "Going on without$names, since only root can install packages here."; return 1; }
        as_root=sudo
    fi
    say "Installing$names ..."
    # One at a time: apt refuses a second.
    $as_root flock /var/lib/dpkg apt-get update -qq >/dev/null &&
        $as_root flock /var/lib/dpkg env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $missing >/dev/null && return 0
    say "Could not install$names; going on without."
    return 1
}

# .NET ends at once where there is no ICU and nobody has told it to do without. The package has its version in its name.
icu() {
    has dpkg-query || return 0
    for library in /usr/lib/*/libicuuc.so.*; do
        [ -e "$library" ] && return 0
    done
    install '^libicu[0-9]+$' || export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
}

# Fetches the fonts that are missing, once for all checkouts of this user. Whoever changes a version gives the folder a new
# number, here, in Fonts.cs and in Publish.props.
fonts() {
    folder="${XDG_CACHE_HOME:-$HOME/.cache}/marivos/fonts-1"
    font baloo-2@0.4.2 Baloo2 700Bold 800ExtraBold &&
        font nunito@0.4.2 Nunito 800ExtraBold 900Black &&
        font baloo-bhaijaan-2@0.4.2 BalooBhaijaan2 700Bold 800ExtraBold &&
        font mitr@0.4.1 Mitr 500Medium 600SemiBold &&
        font m-plus-rounded-1c@0.4.4 MPLUSRounded1c 700Bold 800ExtraBold &&
        font jua@0.4.1 Jua 400Regular &&
        font zcool-kuaile@0.4.2 ZCOOLKuaiLe 400Regular &&
        font noto-sans-sc@0.4.3 NotoSansSC 700Bold &&
        font noto-sans-kr@0.4.3 NotoSansKR 700Bold ||
        say "Could not fetch the game's fonts; those of the system serve instead."
}

# font PACKAGE FAMILY WEIGHT...: sees to it that these weights and their licence are in the folder.
font() {
    npm_package=$1
    family=$2
    shift 2
    lacking=
    [ -s "$folder/$family-licence.txt" ] || lacking=yes
    for weight; do
        [ -s "$folder/${family}_$weight.ttf" ] || lacking=yes
    done
    [ -z "$lacking" ] || { { has npm || install npm; } && (fetch_font "$@"); }
}

# fetch_font WEIGHT...: unpacks beside the folder, so that each file is there whole or not at all, also beside another run.
fetch_font() {
    say "Fetching the font $family ..."
    trap 'rm -rf "$folder.$$"' EXIT
    mkdir -p "$folder" "$folder.$$" && cd "$folder.$$" || return 1
    archive=$(npm pack --silent --fetch-retries=1 --fetch-retry-mintimeout=1000 "@expo-google-fonts/$npm_package") || return 1
    tar xzf "$archive" && mv package/LICENSE_FONT "$folder/$family-licence.txt" || return 1
    for weight; do
        mv "package/$weight/${family}_$weight.ttf" "$folder" || return 1
    done
}

# build PROJECT SOURCE...: the program then lies in $built. The build tool needs seconds to find that nothing has changed, so it is asked
# only if something has.
build() {
    project=$1
    program=$(basename "$project" .csproj)
    shift
    icu
    fonts
    built="$root/artifacts/bin/$program/$(echo $configuration | tr A-Z a-z)"
    stamp="$root/artifacts/built-$program-$configuration"
    is_built "$@" && return # so whoever only plays needs no right to write here
    building="$root/artifacts/building"
    (mkdir -p "$root/artifacts" && touch "$building") 2>/dev/null ||
        { say "$program has to be built, and you may not write to $root/artifacts."; exit 1; }
    {
        wait_for_other_builds
        is_built "$@" || build_anew
    } 8>"$building"
}

# is_built SOURCE...: since the last change, and nobody has cleaned up.
is_built() {
    ls "$built"/*.runtimeconfig.json >/dev/null 2>&1 && ! has_changed "$stamp" Directory.Build.props .editorconfig "$@"
}

# Two at once would write the same files.
wait_for_other_builds() {
    has flock || return 0
    flock -n 8 || { say "Waiting for another build ..."; flock 8; }
}

build_anew() {
    has dotnet || { say "Marivos needs the .NET 10 SDK, and there is no dotnet command here."; exit 1; }
    say "Building $program ..."
    # Its date is that of the beginning, so that the next build sees what changes during this one.
    touch "$stamp.begun"
    # The projects depend on each other in a row, so more build processes would only add their start-up. What stays behind for the next
    # build must not keep the lock.
    dotnet build "$root/$project" -c $configuration -v quiet -m:1 >"$stamp.log" 2>&1 8>&- || stop_with_errors "$stamp.log"
    mv "$stamp.begun" "$stamp"
}

# has_changed STAMP SOURCE...: since the build with that stamp, if there was one.
# A file that was put back keeps its old date, but -cnewer sees that.
has_changed() {
    last_build=$1
    shift
    [ ! -e "$last_build" ] || [ -n "$(cd "$root" && find "$@" -cnewer "$last_build" -print -quit)" ]
}

# stop_with_errors LOG: each once, without the paths and the summary that only fill the screen.
stop_with_errors() {
    awk 'NF && !seen[$0]++' "$1" | sed "/^ *[0-9]* Warning(s)\$/,\$d; s|$root/||; s| (https:[^)]*)||; s| \[[^]]*\]\$||" >&2
    exit 1
}

# What a window needs. Mesa draws in software where there is no graphics card.
window_libraries() {
    install libgl1 libglx-mesa0 libgl1-mesa-dri libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2 || true
}

# on_a_screen COMMAND...: on the screen that there is, or else on a virtual one. Without -noreset that starts anew whenever its last
# window has closed, and refuses those that open meanwhile.
on_a_screen() {
    if [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}" ] && install xvfb xauth; then
        export MARIVOS_UNSEEN=yes
        # Not in place of this shell: the first process of a container would wait for its screen for ever.
        xvfb-run -a -n $((100 + $$ % 5000)) -s '-screen 0 2560x1440x24 -noreset' "$@"
        exit
    fi
    exec "$@"
}
