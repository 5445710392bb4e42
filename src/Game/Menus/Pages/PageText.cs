namespace Client.Scenes.Menus;

/// <summary>A text of a page. Each line of a link is underlined, and has an area to tap that is higher than the line.</summary>
public sealed class PageText : Component
{
    private const float Below = 4;

    private readonly List<SceneObject> _places = [];
    private PageLink[] _links = [];
    private Action<string>? _follow;
    private SceneObject? _link;
    private float _width;

    private Label Label => Object.Get<Label>()!;

    /// <param name="words">The text to show.</param>
    /// <param name="link">The template that covers each line of a link.</param>
    /// <param name="follow">Receives the address of a tapped link.</param>
    internal void Show(PageWords words, SceneObject link, Action<string> follow)
    {
        (Label.Rich, Label.Text, _links, _link, _follow) = (true, words.Text, words.Links, link, follow);
        // The label inside is for the mark of a list's line.
        if (Object.All<Label>(Reach.Below) is [_, var mark]) mark.Text = words.Mark;
    }

    /// <summary>The line breaks depend on the width.</summary>
    protected override void OnFrame()
    {
        if (_links.Length == 0 || _link == null || Transform.Size.X == _width) return;
        _width = Transform.Size.X;
        foreach (var place in _places) World.Destroy(place);
        _places.Clear();
        foreach (var link in _links)
            foreach (var line in Enumerable.Range(link.Start, link.End - link.Start + 1).Select(Label.CaretAt).GroupBy(at => at.Y))
                Place(line.Min(at => at.X), line.Max(at => at.X), line.Key, link.Address);
    }

    private void Place(float left, float right, float ground, string address)
    {
        if (right <= left) return;
        var place = World.Copy(_link!, Transform);
        place.Transform.Resize(right - left, place.Transform.Size.Y);
        place.Transform.LocalPosition = new((left + right) / 2, ground - Below, 0);
        place.Get<Button>()!.Clicked.Add(() => _follow?.Invoke(address));
        _places.Add(place);
    }
}
