namespace Sixfold.Engine;

public class Toggle : Control
{
    [Scene] public bool Value { get; set; }
    [Scene] public ToggleGroup? Group { get; set; }
    /// <summary>Shown while the toggle is on.</summary>
    [Scene] public Graphic? Mark { get; set; }
    [Scene] public ControlEvent<bool> Changed { get; private set; } = new();
}

public sealed class ToggleGroup : Component
{
    [Scene] public bool AllowNone { get; set; }
}

public class Slider : Control
{
    [Scene] public float Min { get; set; }
    [Scene] public float Max { get; set; } = 1;
    [Scene] public bool Whole { get; set; }
    [Scene] public bool Vertical { get; set; }
    [Scene] public float Value { get; set; }
    [Scene] public Transform? Handle { get; set; }
    [Scene] public Transform? Filled { get; set; }
    [Scene] public ControlEvent<float> Changed { get; private set; } = new();
    [Scene] public ControlEvent<float> Released { get; private set; } = new();
}

public class Scrollbar : Control
{
    /// <summary>0 = bottom or left.</summary>
    [Scene] public float Value { get; set; }
    /// <summary>The handle's part of the whole.</summary>
    [Scene] public float Size { get; set; } = 1;
    [Scene] public bool Vertical { get; set; }
    [Scene] public Transform? Handle { get; set; }
    [Scene] public ControlEvent<float> Changed { get; private set; } = new();
}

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
