namespace Sixfold.Engine;

public class Dropdown : Control
{
    [Scene] public List<string> Options { get; set; } = [];
    [Scene] public int Value { get; set; }
    [Scene] public Label? Caption { get; set; }
    [Scene] public ControlEvent<int> Changed { get; private set; } = new();
}

public enum TextKind { Text = 0, Whole = 2 }

public class TextField : Control
{
    [Scene] public string Text { get; set; } = "";
    [Scene] public string Placeholder { get; set; } = "";
    [Scene] public TextKind Kind { get; set; }
    /// <summary>Characters at most; never cuts one in half. 0 = any number.</summary>
    [Scene] public int Limit { get; set; }
    [Scene] public Label? Line { get; set; }
    public bool Focused => false;
    [Scene] public ControlEvent<string> Changed { get; private set; } = new();
    /// <summary>On Enter only: on lost focus it would swallow the next click.</summary>
    [Scene] public ControlEvent<string> Ended { get; private set; } = new();
}
