namespace Plinth.UI;

/// <summary>Place, turn and scale of a transform at one moment.</summary>
public struct SRT
{
    public Vector3 position, angle, scale;
    public Quaternion rotation;
}
