namespace Sixfold.LocalServer;

/// <summary>The last order of a sparring partner's client, and the account that it plays with.</summary>
internal sealed class PartnerOrder
{
    public long Account { get; set; }
    /// <summary>The invented player's friend id, if a friend has invited them to a table; 0: they came by themselves.</summary>
    public long Friend { get; set; }
    public string Text { get; set; } = "";
}
