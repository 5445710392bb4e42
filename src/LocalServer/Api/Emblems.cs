namespace Sixfold.LocalServer.Api;

/// <summary>Emblems for collected cards. They wait until the profile fetches them.</summary>
internal static class Emblems
{
    [PlayerFact] private static int EmblemCount(Call c) => c.Doc<NewEmblems>().Waiting.Count;

    public static ReceiveEmblemResponse ReceiveEmblem(Call c)
    {
        var waiting = c.Doc<NewEmblems>().Waiting;
        foreach (var emblem in waiting) c.Give(emblem);
        waiting.Clear();
        return new();
    }

    /// <summary>Notes the emblems earned by the player's copies of a card; 0: of all cards, as an update may have added emblems for old ones.</summary>
    public static void Look(Call c, long card = 0)
    {
        foreach (var row in c.Master.Get<OpenEmblemTable>().Records.Where(row => card == 0 || row.CardId == card))
            if (c.Owned(row.CardId) >= row.Count && c.Owned(row.EmblemId) == 0) c.Doc<NewEmblems>().Waiting.Add(row.EmblemId);
    }
}
