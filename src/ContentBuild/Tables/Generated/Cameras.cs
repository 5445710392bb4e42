using Client.DataModel.Tables;

namespace Sixfold.ContentBuild.Tables;

/// <summary>The position of the fight's camera for each of its views: at some distance from a place on the board, which it looks down at.</summary>
public static class Cameras
{
    private const float Steep = 70, Above = 90, Low = 48;

    /// <summary>The player's own circles, placed as on the board. The enemy's are the same, turned by half a circle.</summary>
    private static readonly Dictionary<string, (float X, float Z)> Circles = new()
    {
        ["S"] = (0, -2.5f),
        ["R1"] = (-3, -2.5f),
        ["R2"] = (3, -2.5f),
        ["R3"] = (0, -7),
        ["R4"] = (-3, -7),
        ["R5"] = (3, -7),
    };

    /// <summary>Views of one side: the player's end in P1, the enemy's in P2. Where the player decides something, no card may be below the buttons.</summary>
    private static readonly (string Name, float X, float Z, float Away, float Pitch)[] Sides =
    [
        ("OrthoField", 0, -4.75f, 27, Above), ("LowField", 0, -4.5f, 22, Low), ("Deck", 4.8f, -4.5f, 16, Steep),
        ("Soul", 0, -2.5f, 16, Steep), ("Spearhead", 0, -2.5f, 18, 60),
    ];

    public static void Add(Rows rows)
    {
        // The usual view, also while a lead changes: with another slope the board would slide below lamps, counters and buttons.
        foreach (var name in new[] { "Default", "OrthoRideP1", "OrthoRideP2" })
            rows.Add(new CameraAngleRecord { Id = name, PositionY = 37, PositionZ = -14.7f, RotatoinX = Steep }, Place.Program);
        rows.Add(new CameraAngleRecord { Id = "OrthoView", PositionY = 40.5f, PositionZ = -1.2f, RotatoinX = Above }, Place.Program);
        // Lamps and buttons stay where they are while a light comes back: the camera only leans towards it.
        foreach (var name in new[] { "Damage", "Heal_S_" })
        {
            Look(rows, name + "P1", -0.3f, -1.1f, 37.5f, Steep);
            Look(rows, name + "P2", 0.3f, -1.1f, 37.5f, Steep);
        }

        foreach (var (name, x, z, away, pitch) in Sides)
        {
            Look(rows, name + "P1", x, z, away, pitch);
            Look(rows, name + "P2", -x, -z, away, pitch);
        }

        for (var i = 1; i <= 5; i++)
        {
            var (x, z) = Circles[$"R{i}"];
            Look(rows, $"Rearguard{i}P1", x, z, 18, 60);
            Look(rows, $"Rearguard{i}P2", -x, -z, 18, 60);
        }

        // An attack is seen a little from its side, with all three columns in sight: the next card to be pulled is almost where it was before.
        // The middle of the picture is a little below that of the board, because of the ribbon with the phase.
        // As steep as the usual view, or the board would slide below the lights on the way there and back.
        foreach (var own in new[] { "R2", "S", "R1" })
            foreach (var enemy in new[] { "R2", "S", "R1" })
                Look(rows, $"{own}to{enemy}", (Circles[own].X - Circles[enemy].X) / 12, -0.75f, 36, Steep);
    }

    private static void Look(Rows rows, string name, float x, float z, float away, float pitch)
    {
        var (sin, cos) = MathF.SinCos(pitch * MathF.PI / 180);
        var (up, back) = (Rounded(away * sin), Rounded(z - away * cos));
        rows.Add(new CameraAngleRecord { Id = name, PositionX = x, PositionY = up, PositionZ = back, RotatoinX = pitch }, Place.Program);
    }

    // The last digit may differ between machines, but not in the tables.
    private static float Rounded(float value) => MathF.Round(value, 2);
}
