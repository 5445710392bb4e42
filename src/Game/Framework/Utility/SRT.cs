namespace Plinth.UI;

/// <summary>Position, rotation and scale of a transform at one moment.</summary>
public struct SRT
{
    public Vector3 position, angle, scale;
    public Quaternion rotation;
}
