using Nexa;

namespace Client.Scenes.Menus;

/// <summary>What can be requested in the background. Quests come first: the line about the next quest needs their answer.</summary>
public enum HomeTopic { Quests, News, Banners, Presents, Album, Tournament, Invitations }

/// <summary>
/// Requests from the server what home's screens show, one thing after the other and in the background: no sign, no dialog, and a
/// failure leaves the old data. It asks once per visit, and again when a screen says that the answer may have changed.
/// Screens watch <see cref="Version"/> and show what is new.
/// </summary>
public sealed class HomeReader
{
    private const string Key = "HomeReader";

    private readonly HashSet<HomeTopic> _waiting = [];
    private StateStack _stack = new();

    /// <summary>Increases with each answer.</summary>
    public int Version { get; private set; }

    /// <summary>Begins after SyncHome, which ends all earlier background requests.</summary>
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

    /// <summary>Requests the banners. All categories share one stored answer, so each is copied before the next is requested.</summary>
    private IEnumerator CoBanners()
    {
        var board = HomeBoard.Current;
        yield return CoAsk<GetBuyGemListResponse>(SharedStateDelegates.PushStateReadBuyGemList, gems => board.Deadlines = DeadlinesOf(gems));
        foreach (var category in new[] { BannerCategory.Home, BannerCategory.Gacha, BannerCategory.ItemExchange })
            yield return CoAsk<GetBannerListResponse>(
                s => SharedStateDelegates.PushStateReadBannerList(s, category), answer => board.Banners[category] = answer.BannerList);
    }

    /// <summary>Requests the presents. Those that have waited too long are exchanged first.</summary>
    private IEnumerator CoPresents()
    {
        if (Server.Common.gv.Instance?.My?.PresentCount is null or < 1) yield break;
        yield return CoAsk<CallAutoExchangeResponse>(SharedStateDelegates.PushStateReadAutoExchange);
        yield return CoAsk<GetPresentListResponse>(SharedStateDelegates.PushStateReadPresentList);
    }

    /// <summary>Requests the album until it contains a story: from then on it stays open.</summary>
    private IEnumerator CoAlbum()
    {
        if (!GameData.GetIsPlayStoryAlbumReleaseEffects() && LayerHomeMenuList.NeedStoryAlbumApiRequest())
            yield return CoAsk<GetStoryAlbumListResponse>(SharedStateDelegates.PushStateReadStoryAlbumList);
    }

    /// <summary>Requests the invitations. They change only what the figure says, so no screen needs to be updated.</summary>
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

    /// <summary>How long products are on sale. If two offers are for the same product, the one that ends first counts.</summary>
    private static Dictionary<int, string> DeadlinesOf(GetBuyGemListResponse gems) =>
        gems.GemShopList.Where(GemDialogHelper.ExistsExpirationDays).OrderBy(offer => offer.EndDate)
            .DistinctBy(GemDialogHelper.GetCommonId).ToDictionary(GemDialogHelper.GetCommonId, GemDialogHelper.GetPurchaseDeadlineText);
}
