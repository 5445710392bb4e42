using Sixfold.Shared;

namespace Client.Scenes.Menus.SeasonEvent;

/// <summary>Somebody behind forty cards: each that is won folds away and shows a piece of him.</summary>
public sealed class ClearStill : Component
{
    private const int Columns = 5, Rows = 8;
    private const float Seconds = 0.5f;

    [Scene] private RawImage? _picture;
    /// <summary>Copied for each card. A MenuCard in it shows the card itself.</summary>
    [Scene] private SceneObject? _cardTemplate;

    private readonly Dictionary<int, Transform> _cards = [];

    public void Setup(ModelSeasonEvent model)
    {
        Unveil(model, model.ClearBossEvent);
        var (wide, high) = (Transform.Size.X / Columns, Transform.Size.Y / Rows);
        foreach (var card in model.DeckInfoRecords)
        {
            if (!_cards.TryGetValue(card.Index, out var own))
            {
                _cards[card.Index] = own = World.Copy(_cardTemplate!, Transform).Transform;
                own.Resize(wide - 1, high - 1);
                var at = card.Index - 1;
                own.AnchoredPosition = new((at % Columns - (Columns - 1) / 2f) * wide, ((Rows - 1) / 2f - at / Columns) * high, 0);
            }

            own.LocalScale = Vector3.One;
            GameHelper.SetActive(own, card.Count == 0);
            if (card.Count > 0) continue;
            foreach (var view in own.Object.All<MenuCard>(Reach.Below, hidden: true)) view.Setup(card.UnitId, model.GetIllustKit());
        }
    }

    /// <param name="model">With the pictures.</param>
    /// <param name="isSeen">In the light.</param>
    public void Unveil(ModelSeasonEvent model, bool isSeen)
    {
        if (_picture == null) return;
        _picture.Texture = model.TextureMap[model.PictureName(isSeen)];
        _picture.Color = _picture.Texture != null ? Color.White : new(0.2f, 0.1f, 0.25f);
    }

    /// <summary>Where a card lies, from the picture's middle.</summary>
    public Vector3 PlaceOf(int index) => _cards.GetValueOrDefault(index)?.AnchoredPosition ?? default;

    public void Fold(int index)
    {
        if (!_cards.TryGetValue(index, out var card)) return;
        Tween.Run(card, 1, 0, Seconds, Ease.InBack, way =>
        {
            card.LocalScale = new(way, 1, 1);
            GameHelper.SetActive(card, way > 0);
        });
    }

    /// <summary>Pictures of cards are given back.</summary>
    public void Clear()
    {
        foreach (var card in _cards.Values) World.Destroy(card.Object);
        _cards.Clear();
    }
}
