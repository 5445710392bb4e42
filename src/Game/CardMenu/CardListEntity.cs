namespace Client.Scenes.Menus;

/// <summary>Shows a card and how many of it there are.</summary>
public sealed partial class CardListEntity : Component
{
    public CardListRecord? CardListRecord { get; private set; }
    public ModelCard? ModelCard => CardListRecord?.ModelCard;
    public MenuCard? MenuCard => NotBuilt.Answer<MenuCard>();
    public new long Id => CardListRecord?.Id ?? 0;
    /// <summary>Told its place.</summary>
    public Action<int>? OnSelectedCallback { get; set; }

    /// <summary>Its place, its record, and whether copies are counted. Without anything it hides.</summary>
    public void Setup(object?[] argv) => NotBuilt.Answer();
    public void UpdateData(bool forceFlip) => NotBuilt.Answer();
    public void SetActive(bool active) => GameHelper.SetActive(this, active);
    public void SetSelected(bool selected) => NotBuilt.Answer();
}

/// <summary>A page of cards.</summary>
public sealed partial class CardListPageEntity : CircularEntityMenu
{
    public CardListEntity[] DerivedItems { get; private set; } = [];
    public int SelectedIndex { get; set; }
    public CardListEntity? SelectedItem => DerivedItems.ElementAtOrDefault(SelectedIndex);

    /// <summary>Draws all cells again; those of this card turn over.</summary>
    public void UpdateItem(long cardNameId) => NotBuilt.Answer();
}
