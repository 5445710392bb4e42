namespace Client.Scenes.Menus;

/// <summary>How many of something a deck holds, out of how many. If some are missing the counter is lit; if there are too many its number is red.</summary>
public sealed class DeckCounter : Component
{
    private const float HopScale = 1.15f, HopSeconds = 0.15f;

    [Scene] private Label? _label;
    [Scene] private SceneObject? _lit;
    [Scene] private Graphic? _icon;
    [Scene] private UIGauge? _gauge;
    [Scene] public Color FullColor = new(0.8f, 0.69f, 0.78f), TooManyColor = new(1, 0.5f, 0.42f);

    /// <summary>The wanted number is a limit: fewer are fine, too.</summary>
    [Scene] public bool IsLimit;

    private int _count = -1;

    public void Show(int count, int wanted)
    {
        var isFine = count == wanted || (IsLimit && count < wanted);
        _label!.Text = $"{count}/{wanted}";
        _label.Color = count > wanted ? TooManyColor : isFine ? FullColor : Color.White;
        if (_icon != null) _icon.Color = Color.White with { A = isFine ? 0.7f : 1 };
        GameHelper.SetActive(_lit, !isFine);
        _gauge?.SetValue((float)count / wanted);
        if (_count >= 0 && _count != count) Tween.Run(this, HopScale, 1, HopSeconds, Ease.OutQuad, scale => Transform.LocalScale = new(scale, scale, 1));
        _count = count;
    }
}
