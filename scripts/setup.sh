# Sourced by ./run and ./test: system packages and settings that both need.

# A fresh machine has no ICU, and without this the SDK's own commands fail.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1

# The window opens its libraries at run time. Without some it still starts, but misses the displays' sizes.
window_packages=(libgl1 libglx-mesa0 libgl1-mesa-dri libx11-6 libxext6 libxcursor1 libxfixes3 libxrandr2
  fonts-dejavu-core fonts-droid-fallback)
[ -z "${WAYLAND_DISPLAY:-}" ] || window_packages+=(libegl1 libwayland-client0 libwayland-cursor0 libwayland-egl1 libxkbcommon0
  libdecor-0-0 libdecor-0-plugin-1-cairo)
virtual_screen_packages=(xvfb xauth)

# Installs the missing ones as root, and names them to anyone else. Outside Debian's family the program says what it lacks.
need_packages() {
  command -v dpkg-query >/dev/null || return 0
  local package missing=()
  for package in "$@"; do
    # It answers once for each architecture.
    dpkg-query -W -f '${db:Status-Status}\n' "$package" 2>/dev/null | grep -qx installed || missing+=("$package")
  done
  [ ${#missing[@]} -gt 0 ] || return 0

  if [ "$(id -u)" != 0 ]; then
    echo "Missing system packages. Install them with:" >&2
    echo "sudo apt-get update && sudo apt-get install ${missing[*]}" >&2
    exit 1
  fi
  echo "Installing ${missing[*]}"
  apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null || exit 1
}

command -v dotnet >/dev/null || { echo "The .NET 10 SDK is missing: dotnet is not on the path." >&2; exit 1; }
