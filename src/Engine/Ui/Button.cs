namespace Sixfold.Engine;

public class Button : Control, IClick
{
    /// <summary>Where a finger might reach it: the middle, or an edge, as with a shield behind a list.</summary>
    private static readonly List<Vector2> Spots = [new(0.5f), new(0.05f, 0.5f), new(0.95f, 0.5f), new(0.5f, 0.05f)];

    [Scene] public ControlEvent Clicked { get; private set; } = new();

    /// <summary>A key that does what a tap does, provided that a tap could reach the button. Of several buttons the topmost hears it.</summary>
    [Scene] public string Key { get; set; } = "";

    /// <summary>The layout that it comes from, and its name there; copies have the same.</summary>
    [Scene] public string Origin { get; set; } = "";

    /// <summary>Lets the topmost button answer a key that has gone down.</summary>
    internal static void Strike()
    {
        var all = DrawList.All();
        for (var i = all.Length - 1; i >= 0; i--)
        {
            var o = all[i].Graphic.Object;
            var button = o.Get<Button>();
            if (button == null || !button.Usable || !Input.Pressed(button.Key)) continue;
            if (!Spots.Exists(spot => Pointers.Receiver<IClick>(HitTest.Top(HitTest.Place(o, spot))) == o)) continue;
            Input.Answer(button.Key);
            Pointers.Tell<IClick>(o, new(), static (r, e) => r.OnClick(e));
            return;
        }
    }

    public virtual void OnClick(PointerEvent e)
    {
        if (!Usable) return;
        Seen.Tapped(this);
        Clicked.Raise();
    }
}
