namespace Sixfold.LocalServer.Api;

/// <summary>Links to other services, and the move to another device. A code is always a ticket, for a person or for a player.</summary>
internal static class Linking
{
    private static readonly int[] Services = [1, 2, 3];

    public static GetLinkSNSInfoResponse GetLinkSNSInfo(Call c) => new() { LinkSNSInfoes = Rows<GetLinkSNSInfoResponse.LinkSNSInfoesParam>(c) };

    /// <summary>Links a person to the player. With the player's own ticket nothing changes yet: the account desk makes the link itself.</summary>
    public static LinkSNSResponse LinkSNS(Call c, int InheritSNSType, string InheritCode)
    {
        var ticket = Tickets.Find(c, InheritCode);
        if (ticket == null || (ticket.Player == 0 ? ticket.Service != InheritSNSType : ticket.Player != c.Account))
            throw c.Refuse(ErrorCode.Authentication_Failed);
        if (ticket.Player == 0) AccountDesk.Join(c, ticket, c.Account);
        return new() { LinkSNSInfoes = Rows<LinkSNSResponse.LinkSNSInfoesParam>(c) };
    }

    public static ReleaseLinkSNSResponse ReleaseLinkSNS(Call c, int InheritSNSType, string InheritCode)
    {
        if (AccountDesk.PlayerOf(c, Tickets.Find(c, InheritCode)) != c.Account || !c.Doc<Links>().Persons.TryGetValue(InheritSNSType, out var person))
            throw c.Refuse(ErrorCode.Not_Exist_Valid_Inherit_Info);
        AccountDesk.Part(c, InheritSNSType, person);
        return new() { LinkSNSInfoes = Rows<ReleaseLinkSNSResponse.LinkSNSInfoesParam>(c) };
    }

    public static GetInheritInfoBySNSResponse GetInheritInfoBySNS(Call c, int InheritSNSType, string InheritCode, string Uuid, int Platform)
    {
        var player = c.Of(Owner(c, InheritCode));
        return new() { UserId = player.Account, Name = player.Player.Name, Fg = player.Player.Grade, Rank = player.Doc<Ranking>().Rank };
    }

    /// <summary>Moves a player to another device. The player who was there before can only come back through a link of their own.</summary>
    public static InheritBySNSResponse InheritBySNS(Call c, int InheritSNSType, string InheritCode, string Uuid, int Platform)
    {
        if (Uuid.Length != 32 || !Uuid.All(char.IsAsciiHexDigit)) throw c.Refuse(ErrorCode.Authentication_Failed);
        var player = c.Of(Owner(c, InheritCode));
        // The old device can't finish an open fight any more, and the next fight might count for nothing if this one were lost only then.
        Fighting.CheckFightDisconnect(player, IsInvalidMatch: false);
        player.MoveTo(Uuid);
        Tickets.Tear(c, InheritCode);
        return new();
    }

    private static long Owner(Call c, string code)
    {
        var ticket = Tickets.Find(c, code) ?? throw c.Refuse(ErrorCode.Not_Exist_Valid_Inherit_Info);
        return AccountDesk.PlayerOf(c, ticket) is var player and not 0
            ? player
            : throw c.Refuse(c.Name == "GetInheritInfoBySNS" ? ErrorCode.User_Not_Found : ErrorCode.Not_Exist_Valid_Inherit_Info);
    }

    /// <summary>Always the links of all three services: for a missing one, clients would keep what they knew.</summary>
    private static T[] Rows<T>(Call c) where T : LinkRow, new() =>
        [.. Services.Select(service => new T { InheritSNSType = service, IsAlreadyLinked = c.Doc<Links>().Persons.ContainsKey(service) })];
}
