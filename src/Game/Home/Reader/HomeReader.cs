using Nexa;

namespace Client.Scenes.Menus;

/// <summary>What can be asked for beside everything else. Quests come first: the first answer of all draws the line about the next one.</summary>
public enum HomeTopic { Quests, News, Banners, Presents, Album, Tournament, Invitations }

/// <summary>
/// Asks the server for what home's screens show, one thing after the other and beside everything else: no sign, no dialog, and a
/// failure leaves what was there. It asks once a visit, and again when a screen says that the answer may have changed.
/// Screens look at <see cref="Version"/> and show what is new.
/// </summary>
public sealed class HomeReader
{
    private const string Key = "HomeReader";

    private readonly HashSet<HomeTopic> _waiting = [];
    private StateStack _stack = new();

    /// <summary>Grows with each answer.</summary>
    public int Version { get; private set; }

    /// <summary>Begins after SyncHome, which ends whatever ran beside before.</summary>
    public void Begin()
    {
        _stack = new();
        _waiting.Clear();
        ApiReceiver.AddRequest(Key, _stack);
        foreach (var topic in Enum.GetValues<HomeTopic>()) Ask(topic);
    }

    public void Ask(HomeTopic topic)
    {
        if (_waiting.Add(topic)) _stack.Load(CoRead(topic));
    }

    public void End()
    {
        if (ApiReceiver.ApiRequestMap.GetValue(Key) == _stack) ApiReceiver.RemoveRequest(Key);
    }

    private IEnumerator CoRead(HomeTopic topic)
    {
        _waiting.Remove(topic);
        yield return topic switch
        {
            HomeTopic.News => CoAsk<GetInformationListResponse>(SharedStateDelegates.PushStateReadInformationList, HomeNotices.Take),
            HomeTopic.Quests => CoAsk<GetQuestListResponse>(SharedStateDelegates.PushStateReadQuestList),
            HomeTopic.Tournament => CoAsk<GetShopTournamentListResponse>(SharedStateDelegates.PushStateReadShopTournamentList),
            HomeTopic.Presents => CoPresents(),
            HomeTopic.Album => CoAlbum(),
            HomeTopic.Invitations => CoInvitations(),
            _ => CoBanners(),
        };
    }

    /// <summary>Asks for the banners. One answer serves all categories, so each is copied before the next is asked for.</summary>
    private IEnumerator CoBanners()
    {
        var board = HomeBoard.Current;
        yield return CoAsk<GetBuyGemListResponse>(SharedStateDelegates.PushStateReadBuyGemList, gems => board.Deadlines = DeadlinesOf(gems));
        foreach (var category in new[] { BannerCategory.Home, BannerCategory.Gacha, BannerCategory.ItemExchange })
            yield return CoAsk<GetBannerListResponse>(
                s => SharedStateDelegates.PushStateReadBannerList(s, category), answer => board.Banners[category] = answer.BannerList);
    }

    /// <summary>Asks for the presents. What waits too long is exchanged first.</summary>
    private IEnumerator CoPresents()
    {
        if (Server.Common.gv.Instance?.My?.PresentCount is null or < 1) yield break;
        yield return CoAsk<CallAutoExchangeResponse>(SharedStateDelegates.PushStateReadAutoExchange);
        yield return CoAsk<GetPresentListResponse>(SharedStateDelegates.PushStateReadPresentList);
    }

    /// <summary>Asks for the album until it holds a story: then it is open for good.</summary>
    private IEnumerator CoAlbum()
    {
        if (!GameData.GetIsPlayStoryAlbumReleaseEffects() && LayerHomeMenuList.NeedStoryAlbumApiRequest())
            yield return CoAsk<GetStoryAlbumListResponse>(SharedStateDelegates.PushStateReadStoryAlbumList);
    }

    /// <summary>Asks for the invitations. They change nothing but what the figure says, so no screen is drawn anew.</summary>
    private IEnumerator CoInvitations()
    {
        SharedStateDelegates.PushStateReadInvitations(_stack);
        yield return null;
    }

    private IEnumerator CoAsk<T>(Action<StateStack> request, Action<T>? take = null) where T : SuccessResponse
    {
        request(_stack);
        yield return null;
        if (_stack.Error != 0 || GameData.Answer<T>() is not { } answer) yield break;
        take?.Invoke(answer);
        Version++;
    }

    /// <summary>How long products are on sale. Of two offers that are the same product the one that ends first counts.</summary>
    private static Dictionary<int, string> DeadlinesOf(GetBuyGemListResponse gems) =>
        gems.GemShopList.Where(GemDialogHelper.ExistsExpirationDays).OrderBy(offer => offer.EndDate)
            .DistinctBy(GemDialogHelper.GetCommonId).ToDictionary(GemDialogHelper.GetCommonId, GemDialogHelper.GetPurchaseDeadlineText);
}
