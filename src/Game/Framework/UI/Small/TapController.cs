using Plinth.Devices;

namespace Client.Scripts;

/// <summary>A burst of colour where a finger comes down, one of a few that are used again and again.</summary>
public sealed class TapController : Component
{
    [Scene] public TapEffect[] TapEffects = [];

    protected override void OnFrame()
    {
        if (FromCentre() is not { } place || TapEffects.Length == 0) return;
        var first = Chance.Show.Int(0, TapEffects.Length);
        TapEffects.Skip(first).Concat(TapEffects.Take(first)).FirstOrDefault(e => !e.Object.Active)?.Fire(place);
    }

    /// <summary>Where a touch begins, measured from the middle of the screen.</summary>
    internal static Vector2? FromCentre()
    {
        var p = Vector3.Zero;
        if (!TouchDispatcher.TryGetTouchPosition(ref p)) return null;
        p = Director.NativeToTargetScreenPosition(p) - Director.TargetScreenSize / 2;
        return new(p.X, p.Y);
    }
}
