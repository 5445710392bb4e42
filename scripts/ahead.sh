#!/bin/sh
# Compiles the game ahead of time for this machine, so that it opens sooner. ./play runs this beside a game that isn't compiled so yet;
# without the compiler's package, which comes from the network, nothing changes.
cd "$(dirname "$0")/.." || exit 1
. scripts/common.sh
compile_ahead() {
    rm -rf out/ahead-new
    # .NET's own lists and queries over our types are compiled, too: otherwise a thousand methods at the start, and dozens on each first visit, would wait for it.
    # Such code is checked against the installed .NET when it is first used.
    dotnets_own="--opt-cross-module:*%3B--non-local-generics-module:*"
    # In folders of its own: those of the builds would remember a failed search for packages.
    dotnet restore src/Shared -p:PublishReadyToRun=true -p:ArtifactsPath="$PWD/out/ahead-packages" -v q &&
        nice dotnet publish src/Desktop --no-build -c Debug -m:1 -v q -p:PublishReadyToRun=true \
            "-p:PublishReadyToRunCrossgen2ExtraArgs=$dotnets_own" -p:PublishDir=../../out/ahead-new/ &&
        rm -rf out/ahead && mv out/ahead-new out/ahead
}
once out/built-ahead out/built-Desktop compile_ahead >out/ahead.log 2>&1
