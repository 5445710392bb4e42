using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A row of a deck's cards, one for each copy. The first row of a grade begins with its heading.</summary>
/// <param name="cards">At most seven, including the heading.</param>
/// <param name="grade">From 1.</param>
/// <param name="count">Cards of that grade; below 0 in the rows after the first.</param>
public sealed class DeckViewRecord(ModelCard[] cards, int grade, int count, IllustKit? illustKit) : CircularRecordMenu
{
    public const int ItemCount = 7;

    public ModelCard[] ModelCards { get; } = cards;
    public int Grade { get; } = grade;
    public int Count { get; } = count;
    public IllustKit? IllustKit { get; } = illustKit;
    public bool HasHead => Count >= 0;

    /// <summary>A deck, grade by grade.</summary>
    /// <param name="cards">Its cards; those of grade 0 are shown elsewhere.</param>
    /// <param name="owned">How many copies of a card the player has; any beyond that are dark.</param>
    /// <param name="illustKit">The source of their pictures.</param>
    public static IEnumerable<DeckViewRecord> Lay(ModelCard[] cards, Func<ModelCard, int> owned, IllustKit? illustKit)
    {
        for (var grade = 1; grade <= MenuDefines.MaxGrade; grade++)
        {
            ModelCard[] copies =
            [
                .. from print in cards.Where(card => card.Grade == grade).GroupBy(card => card.Id)
                   from copy in Enumerable.Range(0, print.Sum(card => card.Count))
                   select new ModelCard(print.First(), true, copy < owned(print.First())),
            ];
            yield return new(copies[..Math.Min(copies.Length, ItemCount - 1)], grade, copies.Length, illustKit);
            foreach (var row in copies.Skip(ItemCount - 1).Chunk(ItemCount)) yield return new(row, grade, -1, illustKit);
        }
    }
}

/// <summary>Seven places side by side.</summary>
public sealed class DeckViewEntity : CircularEntityMenu
{
    [Scene] private CardInfo? _cardInfo;
    [Scene] private SceneObject? _cardListItemPrefab;
    [Scene] public float CardScale = 0.5f;

    private CardListEntity[] _cardListItems = [];

    public new DeckViewRecord? Record => base.Record as DeckViewRecord;
    public int SelectedIndex { get; private set; }
    public ModelCard? SelectedCard => _cardListItems.SafeGetElementAt(SelectedIndex)?.ModelCard;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (Record is not { } row) return;
        if (_cardListItems.Length == 0) _cardListItems = CellGrid.Copy<CardListEntity>(_cardListItemPrefab, Transform, 1, DeckViewRecord.ItemCount, CardScale);
        GameHelper.SetActive(_cardInfo, row.HasHead);
        if (row.HasHead) _cardInfo?.Setup(row.Grade, row.Count);
        var first = row.HasHead ? 1 : 0;
        for (var i = 0; i < _cardListItems.Length; i++)
        {
            var card = row.ModelCards.ElementAtOrDefault(i - first);
            _cardListItems[i].Setup(i < first || card == null ? [] : [i, new CardListRecord(card, row.IllustKit), false]);
            _cardListItems[i].OnSelectedCallback = OnSelected_;
        }
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var cell in _cardListItems) cell.Reset();
    }

    private void OnSelected_(int index)
    {
        SelectedIndex = index;
        OnSelected();
    }
}
