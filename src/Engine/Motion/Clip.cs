namespace Sixfold.Engine;

/// <summary>What happens at a clip's end. Default: as its player says, else once.</summary>
public enum ClipWrap { Default, Once, Loop, PingPong, Hold }

/// <summary>One value at one time. The easing is for the stretch that ends here; the text is the value as written, for sprites and switches.</summary>
public readonly record struct ClipKey(float Time, Vector4 Value, string Text, Ease Ease);

/// <summary>Calls a [SceneCall] method by name. The argument is passed on as it is.</summary>
public sealed record ClipEvent(float Time, string Call, string? Argument)
{
    /// <summary>The player's own object hears it, else the nearest one above that has the method.</summary>
    internal void Raise(SceneObject player)
    {
        for (var o = player; o != null; o = o.Transform.Parent?.Object)
            if (o.Send(Call, Argument)) return;
        Log.Warn($"Nobody hears '{Call}' of {player.Transform.Path}");
    }
}

/// <summary>One property of one node over time.</summary>
public sealed record ClipTrack(string Node, string Property, ClipKey[] Keys)
{
    public ClipKey At(float time)
    {
        var next = 0;
        while (next < Keys.Length && Keys[next].Time <= time) next++;
        if (next == 0) return Keys[0];
        var last = Keys[next - 1];
        if (next == Keys.Length) return last;
        var to = Keys[next];
        // A switch stays as it is until the next key: there is nothing between on and off.
        if (to.Text is "on" or "off") return last;
        return last with { Value = Vector4.Lerp(last.Value, to.Value, Tween.At(to.Ease, (time - last.Time) / (to.Time - last.Time))) };
    }
}

/// <summary>Tracks of values over time, and events in order of time.</summary>
public sealed class Clip : Asset
{
    public float Length { get; init; }
    public ClipWrap Wrap { get; init; }
    public IReadOnlyList<ClipTrack> Tracks { get; init; } = [];
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    internal override EngineObject CopySelf() => new Clip { Name = Name, Length = Length, Wrap = Wrap, Tracks = Tracks, Events = Events };
}
