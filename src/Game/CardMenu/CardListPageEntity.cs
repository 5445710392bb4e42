namespace Client.Scenes.Menus;

/// <summary>A page of cards. Its cells are copies of the one at the first place.</summary>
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
        if (DerivedItems.Length == 0) Fill();
        for (var i = 0; i < DerivedItems.Length; i++) DerivedItems[i].Setup(i < records.Length ? [i, records[i]] : []);
    }

    public override void Reset()
    {
        base.Reset();
        foreach (var cell in DerivedItems) cell.Reset();
    }

    /// <summary>Redraws all cells; those of this card turn over if their trigger has changed.</summary>
    public void UpdateItem(long cardNameId)
    {
        foreach (var cell in DerivedItems) cell.UpdateData(cell.CardNameId == cardNameId);
    }

    private void Fill()
    {
        DerivedItems = CellGrid.Copy<CardListEntity>(_cardListEntityPrefab, Transform, RowCount, ColumnCount, CardScale);
        foreach (var cell in DerivedItems) cell.OnSelectedCallback = OnSelected_;
    }

    private void OnSelected_(int index)
    {
        SelectedIndex = index;
        OnSelected();
    }
}
