# What play, dev and test share. Sourced from the project's root.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en
mkdir -p out

# Graphics libraries: the desktop has them, a bare server doesn't.
need_graphics() {
    [ "$(uname)" = Linux ] || return 0
    { ldconfig -p 2>/dev/null || /sbin/ldconfig -p; } | grep -q 'libEGL\.so\.1' && return 0
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        { apt-get update -qq && apt-get install -y -qq libegl1 libgl1; } >out/install.log 2>&1 && return 0
        tail -n 3 out/install.log >&2
    fi
    echo "Sixfold needs OpenGL: sudo apt-get install libegl1 libgl1" >&2
    exit 1
}

# changed STAMP PATH...: something below the paths is newer than the stamp. Folders count too: they tell of deleted files.
changed() {
    stamp=$1
    shift
    [ ! -f "$stamp" ] || [ -n "$(find "$@" \( -name bin -o -name obj \) -prune -o -newer "$stamp" -print 2>/dev/null | head -n 1)" ]
}

# One build at a time: two in one folder disturb each other.
locked() {
    tries=0
    until mkdir out/lock 2>/dev/null; do
        tries=$((tries + 1))
        if [ "$tries" -gt 600 ] || ! kill -0 "$(cat out/lock/pid 2>/dev/null || echo $$)" 2>/dev/null; then rm -rf out/lock; else sleep 0.5; fi
    done
    echo $$ >out/lock/pid
    "$@"
    result=$?
    rm -rf out/lock
    return $result
}

# stamped STAMP COMMAND...: marks when a good run began. What is saved while it runs counts as changed.
stamped() {
    began=$1.began stamp=$1
    shift
    touch "$began"
    locked "$@" && mv "$began" "$stamp"
}

# build PROJECT: only when a source changed since the last good build.
build() {
    changed "out/built-$1" src Directory.Build.props Directory.Packages.props || return 0
    if ! dotnet --list-sdks 2>/dev/null | grep -q '^10\.'; then
        echo "Sixfold needs the .NET SDK 10: https://dotnet.microsoft.com/download/dotnet/10.0" >&2
        exit 1
    fi
    make_room
    stamped "out/built-$1" dotnet build "src/$1" -m:1 -v q >out/build.log 2>&1 && return 0
    grep -E ' error ' out/build.log | sort -u >&2
    exit 1
}

# The compiler's folders stand beside the sources: new ones would look like a change.
make_room() {
    for project in src/*/; do mkdir -p "${project}bin" "${project}obj"; done
}

program() {
    project=$1
    shift
    dotnet "src/$project/bin/Debug/net10.0/Sixfold.$project.dll" "$@"
}

pack() {
    build ContentBuild
    changed out/packed content out/built-ContentBuild || return 0
    stamped out/packed program ContentBuild content build >out/pack.log 2>&1 && return 0
    cat out/pack.log >&2
    exit 1
}
