namespace Sixfold.Engine;

/// <summary>Places its children. Hidden ones take no space; order = siblings. Switched off, children stay where they are.</summary>
public abstract class Arranged : Component
{
    /// <summary>Left, bottom, right, top.</summary>
    [Scene] public Vector4 Padding { get; set; }
    [Scene] public Align Align { get; set; }
}

/// <summary>A column or a row.</summary>
public sealed class Stack : Arranged
{
    [Scene] public bool Horizontal { get; set; }
    [Scene] public float Spacing { get; set; }
    /// <summary>Children take the whole width of a column, the whole height of a row.</summary>
    [Scene] public bool Stretch { get; set; }
}

public sealed class Grid : Arranged
{
    [Scene] public Vector2 Cell { get; set; } = new(100);
    [Scene] public Vector2 Spacing { get; set; }
    /// <summary>Columns; 0 = as many as fit.</summary>
    [Scene] public int Columns { get; set; }
}

/// <summary>Takes the size that its text, picture or children want.</summary>
public sealed class Fit : Component
{
    [Scene] public bool Width { get; set; } = true;
    [Scene] public bool Height { get; set; } = true;
}
