namespace Sixfold.LocalServer;

/// <summary>The tables to which the player is asked, by friend id.</summary>
internal sealed class Invitations
{
    public Dictionary<long, Invitation> All { get; set; } = [];
}

internal sealed class Invitation
{
    public string Room { get; set; } = "";
    public DateTime At { get; set; }
}
