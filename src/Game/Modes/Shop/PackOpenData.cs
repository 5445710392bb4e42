namespace Client.Scenes.Menus;

/// <summary>The packs that are being opened, and what came out of them.</summary>
public sealed partial class PackOpenData
{
    public List<ModelDischargeCard> ModelDischargeCards { get; private set; } = [];
    /// <summary>As often as the server draws.</summary>
    public int ServerOpenCount { get; private set; }
    /// <summary>As many as are seen to open.</summary>
    public int DisplayOpenCount { get; private set; }

    public void SetOpenCount(int count) => ServerOpenCount = DisplayOpenCount = count;
    public void SetDischargeCards(List<ModelDischargeCard> cards) => ModelDischargeCards = cards;
}
