using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A card that the player may own, and how many copies of it are left.</summary>
public sealed class CardListEntity : Component
{
    public CardListRecord? CardListRecord { get; private set; }
    public int Index { get; private set; }
    public bool ShowCount { get; private set; } = true;
    /// <summary>Called with the card's place when it is tapped.</summary>
    public Action<int>? OnSelectedCallback { get; set; }

    public ModelCard? ModelCard => CardListRecord?.ModelCard;
    public IllustKit? IllustKit => CardListRecord?.IllustKit;
    public MenuCard? MenuCard => Cell.MenuCard;
    public new long Id => CardListRecord?.Id ?? 0;
    public long CardNameId => ModelCard?.CardNameId ?? 0;
    public long AbilityGroupId => ModelCard?.AbilityGroupId ?? 0;
    public int Grade => ModelCard?.Grade ?? 0;
    public bool Possess => ModelCard?.Possess ?? false;
    public bool IsEmpty => Count < 1;
    /// <summary>This card can't be used now, whatever the reason.</summary>
    public bool IsGrayscale => CardListRecord is { } record && (record.ForceGrayscale || (Possess && (IsEmpty || record.IsGrayscale)));

    public int Count
    {
        get => ModelCard?.Count ?? 0;
        set
        {
            ModelCard?.SetCount(value);
            UpdateData(false);
        }
    }

    private CardCell Cell => Object.GetOrAdd<CardCell>();
    private CardLook Look => new(Possess, IsGrayscale, Possess && ShowCount ? Count : null, Note: CardListRecord?.Note ?? "");

    /// <summary>Takes a place, a record, and whether to show the number of copies. With no arguments the card hides.</summary>
    public void Setup(object?[] argv)
    {
        CardListRecord = argv.SafeGetElementAt(1) as CardListRecord;
        SetActive(argv.Length > 0);
        if (argv.SafeGetElementAt(0) is int index) Index = index;
        if (argv.SafeGetElementAt(2) is bool showCount) ShowCount = showCount;
        if (ModelCard != null) Cell.Show(ModelCard, IllustKit, Look);
        else Cell.Hide();
    }

    /// <param name="forceFlip">The card turns over if its trigger has changed.</param>
    public void UpdateData(bool forceFlip) => Cell.Refresh(Look, forceFlip);

    public void SetActive(bool active) => GameHelper.SetActive(this, active);
    public void SetSelected(bool selected) => Cell.SetSelected(selected);
    [SceneCall] public void OnSelected() => OnSelectedCallback?.Invoke(Index);
    public void Reset() => MenuCard?.Reset();
}
