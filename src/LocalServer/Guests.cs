using System.Net;

namespace Sixfold.LocalServer;

/// <summary>How much of a server that is open to all one address may use. Even a whole club behind one router stays far below it.</summary>
/// <param name="seconds">A clock that nobody moves.</param>
internal sealed class Guests(Func<double> seconds)
{
    public const int MostConnections = 1000, MostLines = 100, MostNewcomers = 100;
    /// <summary>Seconds until there is room for one more newcomer.</summary>
    private const double NewcomerSeconds = 60;

    /// <summary>For each address, the time when all newcomers from there are forgotten.</summary>
    private readonly Dictionary<IPAddress, double> _newcomers = [];

    /// <summary>Connections of any kind.</summary>
    public Crowd Connections { get; } = new(MostConnections);
    /// <summary>The lines to the rooms.</summary>
    public Crowd Lines { get; } = new(MostLines);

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

/// <summary>Counts what each address has open at the same time.</summary>
/// <param name="most">How much that may be.</param>
internal sealed class Crowd(int most)
{
    private readonly Dictionary<IPAddress, int> _here = [];

    /// <summary>Admits one more; false: there are too many.</summary>
    public bool TryEnter(IPAddress address)
    {
        lock (_here)
        {
            var here = _here.GetValueOrDefault(address);
            if (here >= most) return false;
            _here[address] = here + 1;
            return true;
        }
    }

    public void Leave(IPAddress address)
    {
        lock (_here)
            if (--_here[address] == 0) _here.Remove(address);
    }
}
