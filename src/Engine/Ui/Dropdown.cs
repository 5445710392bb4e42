namespace Sixfold.Engine;

/// <summary>A choice of several texts. A click opens their list over everything else.</summary>
public class Dropdown : Control, IClick
{
    private const float Gap = 6, MostHigh = 420;

    private List<string> _options = [];
    private int _value;
    private SceneObject? _open;

    [Scene]
    public List<string> Options
    {
        get => _options;
        set
        {
            _options = value;
            Value = _value;
        }
    }

    [Scene]
    public int Value
    {
        get => _value;
        set
        {
            // A layout may write the value before the options.
            if (Created) value = Math.Clamp(value, 0, Math.Max(0, _options.Count - 1));
            var changed = _value != value;
            _value = value;
            if (!Created) return;
            ShowCaption();
            if (changed) Changed.Raise(value);
        }
    }

    [Scene] public Label? Caption { get; set; }
    /// <summary>Hidden: the screen-wide object that is copied to show the list, with a scroll area and one button as the pattern of a row.</summary>
    [Scene] public SceneObject? List { get; set; }
    [Scene] public ControlEvent<int> Changed { get; private set; } = new();

    public virtual void OnClick(PointerEvent e)
    {
        if (Usable) Open();
    }

    protected internal override void OnCreate() => Value = _value;

    protected internal override void OnDisable()
    {
        Close();
        base.OnDisable();
    }

    /// <summary>Quick fingers can open the list while another screen is coming up: the list would cover that screen and block it.</summary>
    protected internal override void OnFrame()
    {
        if (_open != null && !(Usable && IsFree)) Close();
    }

    public void Close()
    {
        if (_open != null) World.Destroy(_open);
        _open = null;
    }

    public void Open()
    {
        if (_open != null || List == null || _options.Count == 0) return;
        var canvas = Object.All<Canvas>(Reach.Above, true).LastOrDefault();
        _open = World.Copy(List, canvas == null ? Transform.Parent : canvas.Transform);
        _open.Active = true;
        var shield = _open.Get<Button>();
        if (shield != null)
        {
            shield.Key = "escape";
            shield.Clicked.Add(Close);
        }

        var area = _open.All<ScrollArea>(Reach.Below)[0];
        var pattern = area.Content!.Object.All<Button>(Reach.Below, true)[0];
        for (var i = 0; i < _options.Count; i++)
        {
            var (row, index) = (i == 0 ? pattern : World.Copy(pattern, area.Content), i);
            row.Name = _options[i];
            row.Selected = i == _value;
            foreach (var label in row.Object.All<Label>(Reach.Below, true)) label.Text = _options[i];
            row.Clicked.Clear();
            row.Clicked.Add(() => Choose(index));
        }

        Place(area);
        // The chosen row is in sight.
        area.Position = new(0, 1 - _value / MathF.Max(1, _options.Count - 1));
        var board = area.Transform;
        Tween.Run(area, 0.9f, 1, 0.14f, Ease.OutBack, s => board.LocalScale = new(1, s, 1));
    }

    /// <summary>Nothing but its own list covers it.</summary>
    private bool IsFree
    {
        get
        {
            foreach (var hit in HitTest.At(HitTest.Place(Object, new(0.5f))))
                if (!IsOfList(hit.Object.Transform)) return Pointers.Receiver<IClick>(hit.Object) == Object;
            return false;
        }
    }

    private bool IsOfList(Transform? part) => part != null && (part.Object == _open || IsOfList(part.Parent));

    private void Choose(int index)
    {
        Close();
        Value = index;
    }

    /// <summary>Below the control, or above it if the screen ends there.</summary>
    private void Place(ScrollArea area)
    {
        var (board, box) = (area.Transform, Transform.Box);
        var margin = board.Size.Y - (area.Viewport != null ? area.Viewport : board).Size.Y;
        board.Resize(box.Width, MathF.Min(area.Content!.Size.Y + margin, MostHigh));
        var camera = DrawList.CameraOf(Object);
        var below = camera.ToScreen(Transform.ToWorld(new(box.X, box.Y, 0))).Y > board.Size.Y + Gap;
        board.Pivot = new(0, below ? 1 : 0);
        board.Position = Transform.ToWorld(new(box.X, below ? box.Y - Gap : box.Top + Gap, 0));
    }

    private void ShowCaption()
    {
        if (Caption != null) Caption.Text = _value < _options.Count ? _options[_value] : "";
    }
}
