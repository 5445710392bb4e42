using Plinth.Devices;

namespace Client.Scenes.Menus;

/// <summary>
/// Shows one row while it is in sight. Derived classes call the base's <see cref="Setup"/>, then fill their widgets from their own record.
/// Whatever handles a touch on the row calls <see cref="OnSelected"/>.
/// </summary>
public class CircularEntityMenu : Component, ICircularEntity<CircularEntityMenu>
{
    private const float GlideSeconds = 0.12f;
    private Tween? _glide;

    /// <summary>A finger that has rested here selects the row, too. Otherwise a long tap is left to something else.</summary>
    [Scene] public bool HoldSelects;

    /// <summary>The record's position in the list; -1 before the first record.</summary>
    public int Index { get; internal set; } = -1;
    public CircularRecordMenu? Record { get; private set; }
    public virtual Action<CircularEntityMenu>? OnSelectedCallback { get; set; }

    public virtual void Reset()
    {
        _glide?.Stop();
        (Record, OnSelectedCallback) = (null, null);
    }

    /// <summary>Called once a frame, for rows that count down or move.</summary>
    public virtual void Tick() { }

    /// <summary>Takes index, record and the content that contains the row.</summary>
    public virtual void Setup(object?[] argv)
    {
        Index = argv.ElementAtOrDefault(0) as int? ?? -1;
        if (argv is not [_, CircularRecordMenu record, Transform content]) return;
        Record = record;
        GameHelper.SetParentAndResetSRT(Transform, content);
        Place(record.Rect, content);
    }

    /// <summary>Puts the entry's upper left corner at the rectangle's, whatever their pivots. An entry that stretches takes the rectangle's size.</summary>
    internal void Place(Rect rect, Transform content)
    {
        if (Transform.AnchorMin != Transform.AnchorMax) Transform.Resize(rect.Width, rect.Height);
        var (box, own) = (content.Box, Transform.Box);
        Transform.LocalPosition = new(box.X + rect.X - own.X, box.Top + rect.Y - own.Top, 0);
    }

    /// <summary>Moves the entry smoothly from its old place to its new one.</summary>
    internal void GlideFrom(Vector3 place)
    {
        var to = Transform.LocalPosition;
        _glide?.Stop();
        if (place != to) _glide = Tween.Run(this, 0, 1, GlideSeconds, Ease.OutCubic, way => Transform.LocalPosition = Vector3.Lerp(place, to, way));
    }

    [SceneCall]
    public void OnSelected()
    {
        if (HoldSelects || !TouchDispatcher.GestureList.Any(gesture => gesture.LongTapped)) OnSelectedCallback?.Invoke(this);
    }
}
