namespace Sixfold.LocalServer;

/// <summary>The last order of a sparring partner's client, and the account that it plays with.</summary>
internal sealed class PartnerOrder
{
    public long Account { get; set; }
    public string Text { get; set; } = "";
}
