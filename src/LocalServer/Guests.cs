using System.Net;

namespace Sixfold.LocalServer;

/// <summary>How much of a server that is open to all one address may use. Even a whole club behind one router stays far below it.</summary>
/// <param name="seconds">A clock that nobody moves.</param>
internal sealed class Guests(Func<double> seconds)
{
    public const int MostLines = 100, MostNewcomers = 100;
    /// <summary>Seconds until there is room for one more newcomer.</summary>
    private const double NewcomerSeconds = 60;

    private readonly Dictionary<IPAddress, int> _lines = [];
    /// <summary>For each address, the time when all newcomers from there are forgotten.</summary>
    private readonly Dictionary<IPAddress, double> _newcomers = [];

    /// <summary>Admits a line to the rooms; false: there are too many.</summary>
    public bool TryEnter(IPAddress address)
    {
        lock (_lines)
        {
            var lines = _lines.GetValueOrDefault(address);
            if (lines >= MostLines) return false;
            _lines[address] = lines + 1;
            return true;
        }
    }

    public void Leave(IPAddress address)
    {
        lock (_lines)
            if (--_lines[address] == 0) _lines.Remove(address);
    }

    /// <summary>Admits a new account; false: there were too many lately.</summary>
    public bool TryBegin(IPAddress address)
    {
        lock (_newcomers)
        {
            var (now, forgotten) = (seconds(), _newcomers.GetValueOrDefault(address));
            var next = Math.Max(forgotten, now) + NewcomerSeconds;
            if (next > now + MostNewcomers * NewcomerSeconds) return false;
            _newcomers[address] = next;
            return true;
        }
    }
}
