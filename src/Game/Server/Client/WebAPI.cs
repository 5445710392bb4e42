using Nexa;
using Server.Common;

namespace Server.Request;

/// <summary>
/// The only place where the client calls its server: one method per call. What an answer says about the player
/// is in <see cref="gv"/> before anything else sees the answer. The compiler generates what is the same for all calls
/// (src/Analyzers/ServerCalls.cs); this class holds only what is special about some of them.
/// </summary>
public static partial class WebAPI
{
    /// <summary>Identifies one call of a screen through all its attempts, so that the server never executes it twice. Set around each attempt.</summary>
    public static string? CallId { get; set; }

    // Two calls have a second name.
    public static ApiCall<GetMyRoomShopListResponse> getMyRoomShopShopList() => getMyRoomShopList();
    public static RoleDiceSeasonEventResponse parseGvCompleteRoleDiceSeasonEventResponse(RoleDiceSeasonEventResponse response) =>
        parseGvRoleDiceSeasonEventResponse(response);

    /// <summary>Sends a file; three attempts.</summary>
    public static ApiCall<WebReply> uploadFile(string url, byte[] putData, Dictionary<string, string> headers) =>
        new(() => Web.Put(url, putData, headers, GameConfig.Default_Timeout), reply => reply, attempts: 3);

    private static ApiCall<T> Post<T>(HttpRequest<T> request, Func<T, T>? step = null) where T : SuccessResponse, new()
    {
        var (url, form, headers) = (request.Url, request.Form, request.Headers);
        Dictionary<string, string> WithCallId() => CallId == null ? headers : new Dictionary<string, string>(headers) { [Envelope.CallIdHeader] = CallId };
        return new(
            () => Web.Post(url, form, WithCallId(), GameConfig.Default_Timeout),
            reply =>
            {
                var response = SuccessResponse.Read<T>(new(reply.Headers, reply.Text, Cipher.StaticContext));
                return step == null ? response : step(response);
            });
    }

    /// <summary>Everything is read before anything is stored: a step that failed half-way would book its trades again at the next attempt.</summary>
    private static T Keep<T>(T response, Action<gv> step) where T : SuccessResponse
    {
        if (response.ResultCode != ErrorCode.None) return response;
        response.CheckKept();
        step(gv.Instance!);
        return response;
    }

    private static void Trade(this gv player, ItemTradeRow[] trades)
    {
        foreach (var row in trades) player.updateItemTradeList(player.setItemTrade(row.Type, row.ObjectId, row.Count));
    }

    private static void KeepClans(this gv player, ClanInfoRow[] clans)
    {
        foreach (var row in clans) player.updateUserClanInfo(row.ClanId, row.ClanLv, row.ClanExp, row.RankFightWins);
    }

    private static void KeepQuests(this gv player, int achieved, int achievedOther, QuestRow[] quests)
    {
        player.KeepAchieved(achieved, achievedOther);
        player.initUserQuestList();
        foreach (var row in quests) player.addUserQuest(row.QuestType, row.QuestId, row.Count, row.IsClear, row.IsReceived);
    }

    private static void KeepAchieved(this gv player, int quests, int others)
    {
        player.updateAchievedCountQuest(quests);
        player.updateAchievedCountMission(others);
    }

    private static void KeepLinks(this gv player, LinkRow[] links)
    {
        foreach (var row in links) player.updateLinkSNSInfo(row.InheritSNSType, row.IsAlreadyLinked);
    }
}
