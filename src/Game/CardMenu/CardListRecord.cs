using Client.Scripts;

namespace Client.Scenes.Menus;

/// <summary>A cell with a card.</summary>
public sealed class CardListRecord(ModelCard? modelCard, IllustKit? illustKit)
{
    public ModelCard? ModelCard { get; } = modelCard;
    public IllustKit? IllustKit { get; private set; } = illustKit;
    public bool IsGrayscale { get; set; }
    /// <summary>Grey even if the player owns the card.</summary>
    public bool ForceGrayscale { get; set; }
    /// <summary>Why the card can't be used now, in a word or two.</summary>
    public string Note { get; set; } = "";

    public long Id => ModelCard?.Id ?? 0;
    public long ClanId => ModelCard?.ClanId ?? 0;
    public int Grade => ModelCard?.Grade ?? 0;
    public bool Possess => ModelCard?.Possess ?? false;

    public void SetIsGrayscale(bool value) => IsGrayscale = value;
    public void SetForceGrayscale(bool value) => ForceGrayscale = value;

    public void Reset()
    {
        ModelCard?.Reset();
        IllustKit = null;
    }
}

/// <summary>A page of cells, row by row.</summary>
public sealed class CardListPageRecord(CardListRecord[] records, long clanId, int grade) : CircularRecordMenu
{
    public CardListRecord[] Records { get; set; } = records;
    public long ClanId { get; set; } = clanId;
    public int Grade { get; set; } = grade;

    public override void Reset()
    {
        foreach (var record in Records) record.Reset();
    }
}
