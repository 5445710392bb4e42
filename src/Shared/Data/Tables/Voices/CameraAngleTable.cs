/*
 * Each camera place is found by a string key and given as three position and three rotation
 * values, all zero by default.
 */
namespace Client.DataModel.Tables;

/// <summary>A fixed place of the fight's camera.</summary>
public sealed class CameraAngleRecord : MasterRecord<string>
{
    public float PositionX;
    public float PositionY;
    public float PositionZ;
    public float RotatoinX;
    public float RotatoinY;
    public float RotatoinZ;
}

public sealed class CameraAngleTable : MasterTable<string, CameraAngleRecord>;
