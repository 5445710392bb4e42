namespace Scenario;

/// <summary>The text of a page, and its speaker. A heading has a place of its own.</summary>
public sealed class MessageWindows : Component
{
    private const float NameAside = 190;

    [Scene] public SceneObject Window, NamePlate, Heading, Turn;
    [Scene] public Label TextLabel, NameLabel, HeadingLabel;
    [Scene] public TypedText Typed;

    private ScenarioPage? _page;
    private double _time;

    public void Open(ScenarioPage page)
    {
        _page = page;
        Heading.Active = page.IsTitle;
        Window.Active = !page.IsTitle;
        (page.IsTitle ? HeadingLabel : TextLabel).Text = page.Text;
        NamePlate.Active = page.CharacterLabel != "";
        NameLabel.Text = page.CharacterLabel;
    }

    public void Close()
    {
        _page = null;
        foreach (var part in new[] { Window, NamePlate, Heading }) part.Active = false;
    }

    /// <summary>Puts the name on the speaker's side: -1 to the left, 1 to the right.</summary>
    public void PutName(float side) => NamePlate.Transform.AnchoredPosition = NamePlate.Transform.AnchoredPosition with { X = side * NameAside };

    protected override void OnFrame()
    {
        if (_page == null) return;
        Typed.Letters = _page.Typed;
        Turn.Active = !_page.IsTyping && _page.IsOpen;
        // The mark bobs to show that the page can be turned.
        _time += Clock.Delta;
        Turn.Transform.AnchoredPosition = Turn.Transform.AnchoredPosition with { Y = 12 + 4 * (float)Math.Abs(Math.Sin(_time * Math.PI / 0.8)) };
    }
}
