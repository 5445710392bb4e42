using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>The band around a pack. It tears along with the finger, whichever way that goes.</summary>
public sealed class PackSeal : Component
{
    /// <summary>The part of the band after which it gives way.</summary>
    private const float Enough = 0.6f;

    [Scene] private Image? _bandImage;

    /// <summary>Tears the band along with the finger. True when it has torn.</summary>
    public bool Pull(Gesture? finger)
    {
        var way = finger?.Enabled == true ? finger.TargetP1.X - finger.TargetP0.X : 0;
        if (_bandImage == null) return false;
        var torn = Math.Clamp(MathF.Abs(way) / _bandImage.Transform.Box.Width, 0, 1);
        (_bandImage.Fill, _bandImage.FillReverse) = (1 - torn, way > 0);
        return torn > Enough;
    }
}
