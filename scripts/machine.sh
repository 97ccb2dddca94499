# What a machine must have: looked for here, installed where that is allowed, else named in one line.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

# one_at_a_time COMMAND... : builds write the same files, so a second one waits for the first.
one_at_a_time() {
    mkdir -p out
    {
        # macOS has no flock, but Perl has its own.
        flock 9 2>/dev/null || perl -e 'open my $lock, ">&=9"; flock $lock, 2' || true
        # Without the lock, which the compiler's server would keep.
        "$@" 9>&-
    } 9>out/building
}

need_dotnet() {
    command -v dotnet >/dev/null && return
    echo "The .NET SDK 10 is missing: install it so that 'dotnet' is on the PATH." >&2
    return 1
}

# need_packages WHAT-FOR PACKAGE... : Debian packages
need_packages() {
    local purpose=$1 missing=() package
    shift
    # One call in the usual case: this runs at every start.
    dpkg -s "$@" >/dev/null 2>&1 && return
    for package in "$@"; do
        dpkg -s "$package" >/dev/null 2>&1 || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return
    if command -v apt-get >/dev/null && [ "$(id -u)" = 0 ]; then
        { apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "${missing[@]}"; } \
            >/dev/null 2>&1 && return
    fi
    echo "Missing for $purpose: install ${missing[*]}" >&2
    return 1
}

need_window_libraries() {
    command -v dpkg >/dev/null || return 0
    need_packages "the window" libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6
}

need_virtual_screen() {
    command -v Xvfb >/dev/null && command -v xdotool >/dev/null && return
    need_packages "the window tests" xvfb xdotool libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6
}
