namespace Client.Scenes.Menus;

/// <summary>A character that can talk.</summary>
public sealed partial class Speaker : Component
{
    public new long Id { get; private set; }
    public string CueSheet { get; private set; } = "";
    public bool IsStreamingSound { get; private set; }
    /// <summary>Begins to talk at the next chance.</summary>
    public bool IsStarter { get; private set; }
    /// <summary>Takes part in the talk that runs.</summary>
    public bool IsPlaying { get; private set; }
    /// <summary>Stands with others that wait for their talk.</summary>
    public bool IsWaiting { get; private set; }
    public bool IsStop => !IsPlaying && !IsWaiting;

    public void Initialize(long id, string cueSheet, bool isStreamingSound) => (Id, CueSheet, IsStreamingSound) = (id, cueSheet, isStreamingSound);
    public void SetStarter() => IsStarter = true;
}
