namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>The boss's picture behind forty cards: each card that is won folds away and uncovers a piece of it.</summary>
public sealed class UIClearStill : Component
{
    private const int Columns = 5, Rows = 8;

    /// <summary>The boss's picture: in the dark until the boss is beaten, then in the light.</summary>
    [Scene] private RawImage? _clearStillImage;
    [Scene] private UIBlockCard? _cardTemplate;

    private UIBlockCard[] _playingBlockCards = [];

    /// <summary>The cards by their places in the deck.</summary>
    public Dictionary<int, UIBlockCard> BlockCards { get; } = [];
    public bool IsPlayingGetAnimation => _playingBlockCards.Any(card => card.IsPlaying);

    public void Setup(ModelSeasonEvent model)
    {
        UpdateBlockBoss(model, !model.ClearBossEvent);
        var (wide, high) = (Transform.Size.X / Columns, Transform.Size.Y / Rows);
        foreach (var card in model.DeckInfoRecords)
        {
            if (!BlockCards.TryGetValue(card.Index, out var block))
            {
                BlockCards[card.Index] = block = World.Copy(_cardTemplate!, Transform);
                block.Transform.Resize(wide - 1, high - 1);
                var at = card.Index - 1;
                block.Transform.AnchoredPosition = new((at % Columns - (Columns - 1) / 2f) * wide, ((Rows - 1) / 2f - at / Columns) * high, 0);
            }

            if (card.Count < 1) block.SpecialCardSetUp(card.UnitId, model.GetIllustKit());
        }

        UpdateBlockCard(model);
    }

    public void UpdateBlockCard(ModelSeasonEvent model)
    {
        foreach (var card in model.DeckInfoRecords.Where(card => card.Count > 0)) BlockCards.GetValueOrDefault(card.Index)?.AcquiredCard();
    }

    /// <param name="model">Has the pictures.</param>
    /// <param name="active">The boss is still in the dark.</param>
    public void UpdateBlockBoss(ModelSeasonEvent model, bool active)
    {
        if (_clearStillImage == null) return;
        _clearStillImage.Texture = model.TextureMap[model.PictureName(isSeen: !active)];
        _clearStillImage.Color = _clearStillImage.Texture != null ? Color.White : new(0.2f, 0.1f, 0.25f);
    }

    /// <summary>A card's place, from the picture's middle.</summary>
    public Vector3 PlaceOf(int index) => BlockCards.GetValueOrDefault(index)?.Transform.AnchoredPosition ?? default;

    public void EnabledGetAnimation(IEnumerable<int> indexes)
    {
        _playingBlockCards = [.. indexes.Select(index => BlockCards.GetValueOrDefault(index)).OfType<UIBlockCard>()];
        foreach (var card in _playingBlockCards) card.PlayGetPlaying();
    }

    /// <summary>Removes all cards and releases their pictures.</summary>
    public void Clear()
    {
        foreach (var card in BlockCards.Values) World.Destroy(card.Object);
        BlockCards.Clear();
        _playingBlockCards = [];
    }
}
