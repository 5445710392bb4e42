# What play, dev and test share. Sourced from the project's root.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en
[ -d out ] || mkdir out
settings="Directory.Build.props Directory.Packages.props BannedSymbols.txt"

# Where builds are put: "quick" without the SDK's analyzers, "strict" with them (Directory.Build.props).
way=quick

# Graphics libraries: desktops have them, a bare server doesn't.
need_graphics() {
    for found in /usr/lib/*/libEGL.so.1 /usr/lib*/libEGL.so.1; do [ -e "$found" ] && return 0; done
    [ "$(uname)" = Linux ] || return 0
    { ldconfig -p 2>/dev/null || /sbin/ldconfig -p; } | grep -q 'libEGL\.so\.1' && return 0
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        echo "Sixfold needs OpenGL: installing libegl1 and libgl1" >&2
        { apt-get update -qq && apt-get install -y -qq libegl1 libgl1; } >out/install.log 2>&1 && return 0
        tail -n 3 out/install.log >&2
    fi
    echo "Sixfold needs OpenGL: sudo apt-get install libegl1 libgl1" >&2
    exit 1
}

# Checked before the build: nobody should wait minutes to find out.
need_window() {
    [ -n "$DISPLAY$WAYLAND_DISPLAY$SDL_VIDEO_DRIVER" ] || [ "$(uname)" != Linux ] && return 0
    echo "Sixfold can't open a window: there is no desktop here. Without one, ./dev shows scenes and plays scripts." >&2
    exit 1
}

need_sdk() {
    dotnet --list-sdks 2>/dev/null | grep -q '^10\.' && return 0
    echo "Sixfold needs the .NET SDK 10: https://dotnet.microsoft.com/download/dotnet/10.0" >&2
    exit 1
}

# changed STAMP PATH...: something below the paths is newer than the stamp. Folders count, too: they show that files were deleted.
changed() {
    [ ! -f "$1" ] || [ -n "$(find "$@" -newer "$1" 2>/dev/null)" ]
}

# settled STAMP...: nothing at all has changed since the oldest of them. A usual start then looks at all files once, not once for each stamp.
settled() {
    oldest=$1
    for stamp; do
        [ -f "$stamp" ] || return 1
        [ "$stamp" -ot "$oldest" ] && oldest=$stamp
    done
    ! changed "$oldest" $settings src content
}

# If nothing can be written, a build would wait for its lock for ever, and couldn't log why it fails.
need_room() {
    { head -c 1000000 /dev/zero >"out/room.$$"; } 2>/dev/null && rm "out/room.$$" && return 0
    rm -f "out/room.$$" 2>/dev/null
    echo "Sixfold can't write to $PWD/out: the disk is full, or the folder is somebody else's. It takes up to 1 GB." >&2
    exit 1
}

# One build at a time: two in one folder disturb each other. A lock whose owner has ended doesn't count.
# Each lock comes with a file of its owner: of all processes that wait for a dead owner, only one can remove that file, and only this one may free the lock.
lock() {
    need_room
    echo $$ >out/building.$$
    waited=0
    # A hard link would do the same, but FAT and exFAT have none.
    until (set -C && echo $$ >out/building) 2>/dev/null; do
        owner=$(cat out/building 2>/dev/null)
        if [ -n "$owner" ] && ! kill -0 "$owner" 2>/dev/null && rm "out/building.$owner" 2>/dev/null; then rm out/building; else sleep 0.2; fi
        waited=$((waited + 1))
        [ "$waited" = 50 ] && echo "Waiting for the build of process $owner (if it is none: rm out/building)" >&2
    done
}

unlock() {
    rm out/building.$$ out/building
}

# once STAMP 'PATH...' COMMAND...: runs it if something below the paths changed since its last good run began.
# After waiting for another process, it usually finds the work done.
once() {
    stamp=$1 paths=$2
    shift 2
    changed "$stamp" $paths || return 0
    lock
    result=0
    if changed "$stamp" $paths; then
        touch "$stamp.began"
        "$@" && mv "$stamp.began" "$stamp" || result=$?
        [ $result != 137 ] || out_of_memory
    fi
    unlock
    return $result
}

# A program that the system ends for lack of memory can't say so itself. The pictures it has drawn are kept.
out_of_memory() {
    echo "There wasn't enough memory, so the system ended the build. Close other programs and start this again: it goes on from there." >&2
}

# build PROJECT: it is made of the projects whose programs were beside it after the last build.
build() {
    parts=src/Analyzers
    for part in out/quick/bin/"$1"/debug/Sixfold.*.dll; do
        part=${part##*/Sixfold.}
        parts="$parts src/${part%.dll}"
    done
    once "out/built-$1" "$settings $parts" compile "$1" && return 0
    need_room
    grep -E ' error ' out/build.log | sort -u >&2
    exit 1
}

compile() {
    need_sdk
    [ -f out/packed ] || [ "$1" != Desktop ] || echo "The first time, the game is built and all its pictures are drawn: one to three minutes." >&2
    # Packages are looked for only when a project file changed since the last good build.
    changed "out/built-$1" $settings src/*/*.csproj && restore= || restore=--no-restore
    dotnet build "src/$1" $restore -m:1 -v q >out/build.log 2>&1
}

program() {
    project=$1
    shift
    dotnet "out/$way/bin/$project/debug/Sixfold.$project.dll" "$@"
}

pack() {
    build ContentBuild
    once out/packed "content out/built-ContentBuild" fill && return 0
    need_room
    cat out/pack.log >&2
    exit 1
}

fill() {
    program ContentBuild content build --unweighed >out/pack.log
}
