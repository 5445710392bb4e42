namespace Sixfold.LocalServer;

/// <summary>The player's invitations to tables, by the friend's id.</summary>
internal sealed class Invitations
{
    public Dictionary<long, Invitation> All { get; set; } = [];
}

internal sealed class Invitation
{
    public string Room { get; set; } = "";
    public DateTime At { get; set; }
}
