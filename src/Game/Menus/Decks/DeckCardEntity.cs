namespace Client.Scenes.Menus;

/// <summary>A card of a deck, with the number of its copies. Copies that are only planned are dark.</summary>
public sealed class DeckCardEntity : CircularEntityMenu
{
    private const float HopScale = 1.12f, HopSeconds = 0.15f;

    public new DeckCardRecord? Record { get; private set; }
    public ModelCard? ModelCard => Record?.ModelCard;
    public MenuCard? MenuCard => Cell.MenuCard;
    public int Grade => Record?.Grade ?? 0;
    public long CardNameId => Record?.CardNameId ?? 0;

    private CardCell Cell => Object.GetOrAdd<CardCell>();
    private bool IsLead => Record?.ModelCard is not { IsFs: false };
    private bool IsOwned => Record?.HasCard ?? true;
    private CardLook Look =>
        new(IsOwned, Count: IsLead ? null : Record!.Count, Leads: IsLead, Note: IsOwned ? "" : GameData.GetLocalizedText("CARDMENU_EDITOR_NOTE_NotOwned"));

    public override void Setup(object?[] argv)
    {
        base.Setup(argv);
        if (base.Record is DeckCardRecord record) Setup(record);
    }

    /// <summary>Without a record the cell is empty.</summary>
    public void Setup(DeckCardRecord? record)
    {
        Record = record;
        if (ModelCard == null) Cell.Hide();
        else Cell.Show(ModelCard, record!.IllustKit, Look, record.ForceFlip);
        SetAwaited(record?.IsAwaited == true);
    }

    /// <summary>Shows the card again, or an empty place.</summary>
    public void Setup(bool showsCard) => Setup(showsCard ? Record : null);

    public void UpdateData() => Cell.Refresh(Look, mayFlip: true);
    public void SetAwaited(bool awaited) => Cell.SetAwaited(awaited);
    public void SetSelected(bool selected) => Cell.SetSelected(selected);

    /// <summary>The card hops when a copy has landed on it.</summary>
    public void Hop() => Tween.Run(this, HopScale, 1, HopSeconds, Ease.OutQuad, scale => Transform.LocalScale = new(scale, scale, 1));

    public override void Reset()
    {
        base.Reset();
        MenuCard?.Reset();
    }
}
