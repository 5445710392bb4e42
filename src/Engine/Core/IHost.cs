namespace Sixfold.Engine;

/// <summary>What the game runs in: a window, or nothing but time.</summary>
public interface IHost
{
    double SinceStart { get; }
    DateTime Now { get; }
    /// <summary>A fixed seed makes a run repeat exactly.</summary>
    uint? Seed { get; }
    IGraphics Graphics { get; }
    /// <summary>False while the window is still opening: until then <see cref="Graphics"/> makes callers wait.</summary>
    bool HasGraphics => true;
    IAudioOut Audio { get; }
    /// <summary>Where everything that belongs to the player is kept on this machine.</summary>
    string DataFolder { get; }
    string ContentFolder { get; }
    HttpMessageHandler Http { get; }

    /// <summary>Another window on this machine was open first and has the first player.</summary>
    bool IsSecond => false;

    /// <summary>The game's server runs on this machine: downloads cost nobody anything.</summary>
    bool IsServerHere => true;

    /// <summary>Hands out what comes from outside: rooms, store, sign-in, web view. Null if this host has none.</summary>
    object? Service(Type type);

    /// <summary>The program has just freed a lot: memory that its libraries would keep for later can be returned to the machine.</summary>
    void GiveBack() { }

    /// <summary>Called at each frame's start, so that a host without a clock can move its own.</summary>
    void NextFrame(int targetFps) { }
}
