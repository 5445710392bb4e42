namespace Client.Scenes.Menus;

/// <summary>Says beside a card why it can't be put into the deck, or what its move has led to.</summary>
public sealed class ReasonBubble : Component
{
    private const float Seconds = 2, PopSeconds = 0.15f, Margin = 14;

    [Scene] private Label? _talk;
    [Scene] private Transform? _tail;

    private float _left;

    /// <param name="card">The card above which the words appear.</param>
    public void Say(string words, Transform card)
    {
        _talk!.Text = words;
        _left = Seconds;
        GameHelper.SetActive(this, true);
        Transform.Position = card.ToWorld(new(card.Box.Center.X, card.Box.Top, 0));
        var (place, room) = (Transform.LocalPosition, Math.Max(0, (Transform.Parent!.Size.X - Transform.Size.X) / 2 - Margin));
        var inside = Math.Clamp(place.X, -room, room);
        Transform.LocalPosition = place with { X = inside, Y = place.Y + Transform.Size.Y / 2 };
        if (_tail != null) _tail.AnchoredPosition = _tail.AnchoredPosition with { X = place.X - inside };
        Tween.Run(this, 0.7f, 1, PopSeconds, Ease.OutBack, scale => Transform.LocalScale = new(scale, scale, 1));
    }

    public void Hide() => GameHelper.SetActive(this, false);

    protected override void OnFrame()
    {
        _left -= Clock.Delta;
        if (_left <= 0) Hide();
    }
}
