namespace Client.Scenes.Menus;

/// <summary>A cell of the room: x from the left, y up a wall, z from the front.</summary>
public readonly record struct Block(int X, int Y, int Z)
{
    public static readonly Block Zero = default;

    public static Block operator -(Block a, Block b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static implicit operator Vector3(Block b) => new(b.X, b.Y, b.Z);
}
