# Compiles a small change without the build tool, which takes longer to find out what to do than the compiler takes to do it.
# ./play reads this while somebody changes the game, and ./test for single classes. build() in prepare.sh then tries it first, and
# leaves the rest to the build tool.
#
# Every build leaves under artifacts/obj what this needs (src/Quick.targets):
#   */release/compiler-call.sh     how a project was compiled
#   PROGRAM/release/interfaces     what the projects in the game, or in the tests, have seen of each other

quick=yes

# compile_changes PROGRAM STAMP SOURCE...: compiles each project that has changed since the build with that stamp, and puts it into the
# program. False if there is more to do.
compile_changes() {
    program=$1
    last_build=$2
    log="$last_build.log"
    shift 2
    # New and deleted files are the build tool's.
    cmp -s "$last_build.begun" "$last_build" || return 1
    # A file that was moved here keeps its old date. -cnewer sees the move.
    changed=$(list_files Directory.Build.props .editorconfig "$@" -cnewer "$last_build")
    for file in $changed; do
        is_only_compiled "$file" || return 1
    done
    projects=$(printf '%s\n' "$changed" | sed 's|^tests/.*|Tests|; s|^src/\([^/]*\)/.*|\1|' | sort -u)
    for name in $projects; do
        if ! compile_again "$name" >"$log" 2>&1; then
            # One of several may only lack what is new in another.
            [ "$name" = "$projects" ] && grep -q ': error CS' "$log" && stop_with_errors "$log"
            return 1
        fi
        [ "$name" = "$program" ] || others_know_it "$name" || return 1
        put_into_the_program "$name" || return 1
    done
}

# is_only_compiled FILE: false for code with which a project file does more: it lends it to another project, or takes a fingerprint of
# its folder.
is_only_compiled() {
    case $1 in
        tests/*.cs) return 0 ;;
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
    compiling sh "$compiled/compiler-call.sh" && touch "$compiled/compiled-quickly"
}

# others_know_it PROJECT: false if its interface is new to the other projects in the program. The compiler has just written it to refint.
# In ref lies the one that the others are compiled with. That is another if another program has been built since.
others_know_it() {
    compiled="$root/artifacts/obj/$1/release"
    known="$root/artifacts/obj/$program/release/interfaces/$1.dll"
    cmp -s "$compiled/refint/$1.dll" "$known" && cmp -s "$compiled/ref/$1.dll" "$known"
}

# put_into_the_program PROJECT: the game itself has another name than its project.
put_into_the_program() {
    compiled="$root/artifacts/obj/$1/release"
    cp -p "$compiled"/*.dll "$compiled"/*.pdb "$root/artifacts/bin/$program/release"
}
