using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>Where the camera looks during a conversation.</summary>
public sealed class CameraTarget : IBehavior<CameraTarget>
{
    public Quaternion Rotation { get; set; } = Quaternion.Identity;
    public float FOV { get; set; }

    public void Update(CameraTarget s, CameraTarget e, float ratio)
    {
        var part = 1 - MathF.Pow(1 - ratio, 5);
        (Rotation, FOV) = (Quaternion.Slerp(s.Rotation, e.Rotation, part), float.Lerp(s.FOV, e.FOV, part));
    }
}

/// <summary>How a speaker turns to others: fast at first, then slowing down.</summary>
public sealed class SpeakerMove : IBehavior<SpeakerMove>
{
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public void Update(SpeakerMove? s, SpeakerMove? e, float ratio)
    {
        if (s != null && e != null) Rotation = Quaternion.Slerp(s.Rotation, e.Rotation, 1 - MathF.Pow(1 - ratio, 6));
    }
}

/// <summary>The course of a conversation, of which only the time counts.</summary>
public sealed class TalkFlow : IBehavior<TalkFlow>
{
    public void Update(TalkFlow s, TalkFlow e, float ratio) { }
}
