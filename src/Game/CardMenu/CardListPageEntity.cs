namespace Client.Scenes.Menus;

/// <summary>A page of cards. Its cells are copies of one, which stands at the first place.</summary>
public sealed class CardListPageEntity : CircularEntityMenu
{
    [Scene] public int RowCount = 2, ColumnCount = 3;
    [Scene] public float CardScale = 1;
    [Scene] private SceneObject? _cardListEntityPrefab;

    public CardListEntity[] DerivedItems { get; private set; } = [];
    public int SelectedIndex { get; set; }
    public CardListEntity? SelectedItem => DerivedItems.SafeGetElementAt(SelectedIndex);
    public new CardListPageRecord? Record => base.Record as CardListPageRecord;

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        var records = Record?.Records ?? [];
        if (DerivedItems.Length == 0 && _cardListEntityPrefab != null) DerivedItems = [.. Enumerable.Range(0, RowCount * ColumnCount).Select(i => NewCell(_cardListEntityPrefab, i))];
        for (var i = 0; i < DerivedItems.Length; i++) DerivedItems[i].Setup(i < records.Length ? [i, records[i]] : []);
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var cell in DerivedItems) cell.Reset();
    }

    /// <summary>Draws all cells anew; those of this card turn over if their trigger has changed.</summary>
    public void UpdateItem(long cardNameId)
    {
        foreach (var cell in DerivedItems) cell.UpdateData(cell.CardNameId == cardNameId);
    }

    private CardListEntity NewCell(SceneObject template, int index)
    {
        var cell = World.Copy(template).Transform;
        var (place, size) = (cell.AnchoredPosition, cell.Size * CardScale);
        cell.SetParent(Transform, keep: false);
        cell.LocalScale = new(CardScale);
        cell.AnchoredPosition = place + new Vector3(index % ColumnCount * size.X, -(index / ColumnCount) * size.Y, 0);
        var entity = cell.Object.GetOrAdd<CardListEntity>();
        entity.OnSelectedCallback = chosen =>
        {
            SelectedIndex = chosen;
            OnSelected();
        };
        return entity;
    }
}
