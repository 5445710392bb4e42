namespace Plinth.Devices;

/// <summary>When a touch counts as what. Distances in pixels of the design, times in seconds.</summary>
public sealed class TouchConfig
{
    public float MoveThreashold = 5;
    /// <summary>How far from its start a touch becomes a drag. Its first direction is measured there, too.</summary>
    public float DragThreashold = 20;
    public float FlickThreashold = 30;
    /// <summary>How close a second tap must land to count with the first.</summary>
    public float TapRadius = 10;
    public float TapTime = 0.167f;
    public float LongTapTime = 0.501f;
    public float FlickTime = 0.167f;
    public float TapDelayTime = 0.2505f;
}
