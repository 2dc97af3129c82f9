# Compiles a small change without the build tool, which takes longer to find out what to do than the compiler takes to do it.
# ./play reads this while somebody changes the game. build() in prepare.sh then tries it first, and leaves the rest to the build tool.
#
# Every build leaves under artifacts/obj what this needs:
#   */release/compiler-call.sh     how a project was compiled (src/Directory.Build.targets)
#   Desktop/release/interfaces     what the projects in the game have seen of each other (src/Desktop/Desktop.csproj)

# compile_changes STAMP SOURCE...: compiles each project that has changed since the build with that stamp, and puts it into the game.
# False if there is more to do.
compile_changes() {
    last_build=$1
    log="$last_build.log"
    shift
    # New and deleted files are the build tool's.
    list_files "$@" | cmp -s - "$last_build" || return 1
    # A file that was moved here keeps its old date. -cnewer sees the move.
    changed=$(list_files Directory.Build.props .editorconfig "$@" -cnewer "$last_build")
    for file in $changed; do
        is_only_compiled "$file" || return 1
    done
    projects=$(printf '%s\n' "$changed" | cut -d / -f 2 | sort -u)
    for name in $projects; do
        if ! compile_again "$name" >"$log" 2>&1; then
            # One of several may only lack what is new in another.
            [ "$name" = "$projects" ] && grep -q ': error CS' "$log" && stop_with_errors "$log"
            return 1
        fi
        others_know_it "$name" || return 1
        put_into_the_game "$name"
    done
}

# is_only_compiled FILE: false for code with which a project file does more: it lends it to another project, or takes a fingerprint of
# its folder.
is_only_compiled() {
    case $1 in
        src/*/*.cs) ;;
        *) return 1 ;;
    esac
    path=${1#src/}
    owner=${path%%/*}
    path_there=${path#*/}
    folder_there=${path_there%/*}
    ! grep -qF "$path" "$root"/src/*/*.csproj "$root"/tools/*/*.csproj &&
        ! grep -qF -e "$path_there" -e "$folder_there/*.cs" "$root/src/$owner/$owner.csproj"
}

# compile_again PROJECT: as the last build did. The mark has every whole build compile it anew.
compile_again() {
    compiled="$root/artifacts/obj/$1/release"
    (cd "$root/src/$1" && . "$compiled/compiler-call.sh") && touch "$compiled/compiled-quickly"
}

# others_know_it PROJECT: false if its interface is new to the other projects in the game. The compiler has just written it to refint.
# In ref lies the one that the others are compiled with. That is another if the tests, say, have been built since.
others_know_it() {
    compiled="$root/artifacts/obj/$1/release"
    known="$root/artifacts/obj/Desktop/release/interfaces/$1.dll"
    cmp -s "$compiled/refint/$1.dll" "$known" && cmp -s "$compiled/ref/$1.dll" "$known"
}

put_into_the_game() {
    compiled="$root/artifacts/obj/$1/release"
    cp -p "$compiled/$1.dll" "$compiled/$1.pdb" "$root/artifacts/bin/Desktop/release"
}
