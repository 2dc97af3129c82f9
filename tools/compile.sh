# Compiles a small change without the build tool, which takes longer to find out what to do than the compiler takes to do it.
# ./play reads this while somebody changes the game, and ./test for single classes. build() in prepare.sh then tries it first, and
# leaves the rest to the build tool.
#
# Every build leaves under artifacts/obj what this needs (src/Quick.targets):
#   */release/compiler-call.sh     how a project was compiled
#   PROGRAM/release/interfaces     what the projects in the game, or in the tests, have seen of each other when they were compiled

quick=yes

# ask_for OPTION...: of the tests only the classes named there are compiled, since all together take longest. The program then lacks the
# others: so the list of names counts among its sources, and whoever changes it has to build.
ask_for() {
    classes=$(printf '%s\n' "$@" | sed '/^-/d; s/.*\.//; s/\*/\\w*/g; s/^/class /')
    [ "$classes" = "$(cat "$root/artifacts/asked-for")" ] || printf '%s\n' "$classes" >"$root/artifacts/asked-for"
}

# compile_changes PROGRAM STAMP SOURCE...: compiles what has changed since the build with that stamp, and puts it into the program. False if
# there is more to do.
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
    parts="$program $(ls "$root/artifacts/obj/$program/release/interfaces" | sed 's/\.dll$//')"
    owners=$(printf '%s\n' "$changed" | sed -E 's%^(tests|artifacts)/.*%Tests%; s%^src/([^/]*)/.*%\1%')
    compile_in_rounds $(printf '%s\n' $parts | grep -xF "$owners")
}

# compile_in_rounds PROJECT...: all of them at once, then all that use one whose interface is new, and so on. False if one fails for good.
compile_in_rounds() {
    told=
    while [ $# -gt 0 ]; do
        : >"$log"
        outcomes=$(for project; do compile_again "$project" & done; wait)
        failed=$(printf '%s\n' "$outcomes" | sed -n 's/ failed$//p')
        news=$(printf '%s\n' "$outcomes" | sed -n 's/ is new to others$//p')
        # What failed may only lack what is new in another.
        if [ -n "$failed" ] && [ -z "$news" ]; then
            grep -q ': error CS' "$log" && stop_with_errors "$log"
            return 1
        fi
        for project in $news; do
            cp "$root/artifacts/obj/$project/release/refint/$project.dll" "$root/artifacts/obj/$project/release/ref"
        done
        told="$told $news"
        set -- $(printf '%s\n' $failed $(list_users $news) | sort -u)
    done
    # Not before the last round: after one that fails, the next build has to begin with the first.
    for project in $told; do
        cp "$root/artifacts/obj/$project/release/ref/$project.dll" "$root/artifacts/obj/$program/release/interfaces"
    done
}

# is_only_compiled FILE: false for code with which a project file does more: it lends it to another project, or takes a fingerprint of
# its folder.
is_only_compiled() {
    case $1 in
        tests/*.cs | artifacts/asked-for) return 0 ;;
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

# compile_again PROJECT: into the program, as the last build did. Says if that failed, or what others have to know.
compile_again() {
    compiled="$root/artifacts/obj/$1/release"
    if [ "$1" = Tests ] && compile_asked_for >/dev/null 2>&1; then
        return
    fi
    if ! compiling sh "$compiled/compiler-call.sh" >>"$log" 2>&1; then
        echo "$1 failed"
        return
    fi
    # The mark has every whole build compile it anew.
    touch "$compiled/compiled-quickly"
    # The game itself has another name than its project.
    cp -p "$compiled"/*.dll "$compiled"/*.pdb "$root/artifacts/bin/$program/release"
    [ "$1" = "$program" ] || others_know_it "$1" || echo "$1 is new to others"
}

# compile_asked_for: straight into the program, since the build tool takes what lies under obj for whole. False if a class needs something
# of one that was left out.
compile_asked_for() {
    wanted=$(cd "$root/tests" && grep -rlwi --include='*Tests.cs' -f "$root/artifacts/asked-for" .)
    sed '/Tests\.cs"/d' "$compiled/compiler-call.sh" |
        compiling sh -s -- "/out:$root/artifacts/bin/Tests/release/Tests.dll" $wanted
}

# others_know_it PROJECT: false if its interface is new to the other projects in the program. The compiler has just written it to refint.
# In ref lies the one that the others are compiled with. That is another if another program has been built since.
others_know_it() {
    known="$root/artifacts/obj/$program/release/interfaces/$1.dll"
    cmp -s "$compiled/refint/$1.dll" "$known" && cmp -s "$compiled/ref/$1.dll" "$known"
}

# list_users PROJECT...: the parts of the program that use one of these.
list_users() {
    for used; do
        for part in $parts; do
            grep -q "/$used/release/ref/" "$root/artifacts/obj/$part/release/compiler-call.sh" && echo "$part"
        done
    done
}
