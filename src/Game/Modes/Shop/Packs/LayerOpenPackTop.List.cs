using Client.DataModel.Tables;
using Nexa;
using Plinth.AssetBundles;
using Server.Common;

namespace Client.Scenes.Menus;

/// <summary>What is on sale. The list is read when the player comes in, and again after each opening.</summary>
public sealed partial class LayerOpenPackTop
{
    /// <summary>The coins that any pack brings.</summary>
    private const long MarketCoin = 500000101;

    private IEnumerator StateGetGachaList_(StateStack s)
    {
        var pages = _circularViewer!.MaxPage;
        yield return MenuStateDelegates.CoRequest(s, SharedStateDelegates.PushStateRequestGetGachaListApi);
        if (s.Error != 0)
        {
            MenuStateDelegates.PushStateMenuScenesTransition(s, MenuScenes.Home);
            yield return null;
        }

        Take(GameData.GetApiResponse<GetGachaListResponse>(GameData.ApiKeyOfGetGachaList), pages);
        yield return CoStateLoadBannerTexture();
        _packShelf?.Setup(Model!);
        _circularViewer.SetRecords(
            Model!.PackRecords.Select(pack => new PackSelectRecord(Model.TextureMap[pack.ScrollBannerAssetName], _circularViewer.Content)));
        _circularViewer.SetPageToContentPosition(Model.CurrentPackPage);
        SetSHCoinCounter();
        SetChangePageUI();
        _movieDownloader?.Setup(Model.MovieInfos.Values);
        PlayMovies();
    }

    /// <summary>Keeps the same pack in view, even if its place has changed. If the number of packs has changed, the first one is shown.</summary>
    private void Take(GetGachaListResponse? response, int before)
    {
        var model = Model!;
        var chosen = model.CurrentPackRecord.Id;
        model.PackRecords.Clear();
        model.MovieInfos.Clear();
        // While only one Fold can be played, its pack comes first: most cards of the others couldn't be used yet.
        var only = ClanHelper.OpenClans is [var clan] ? clan : -1;
        foreach (var pack in (response?.GachaList ?? []).OrderBy(pack => OpenPackRecord.FoldOf(pack.GachaId) != only).ThenBy(pack => pack.GachaId))
        {
            var costs = response!.GachaCostList.Where(cost => cost.GachaCostGroupId == pack.GachaCostGroupId).OrderBy(cost => cost.GachaCostId);
            var record = new OpenPackRecord(pack, response.GachaBonusItemList?.Where(item => item.GachaId == pack.GachaId), costs);
            if (!record.IsOpen) continue;
            model.AddPackRecord(record);
            model.AddMovieInfos(record);
        }

        var asked = _paidWith == 0 ? 0 : model.PackRecords.FindIndex(pack => pack.IsPaidWith(_paidWith)) + 1;
        _paidWith = 0;
        model.CurrentPackPage = asked > 0 ? asked
            : model.PackRecords.Count == before ? Math.Max(model.PackRecords.FindIndex(pack => pack.Id == chosen), 0) + 1
            : 1;
    }

    /// <summary>Loads the packs' outsides; the other pictures follow when one is opened. If they don't load, the pack has no picture.</summary>
    private IEnumerator CoStateLoadBannerTexture()
    {
        var wanted = (
            from pack in Model!.PackRecords
            where pack.BannerAssetBundleName != "" && !Model.TextureMap.ContainsKey(pack.ScrollBannerAssetName)
            from part in OpenPackRecord.Outside
            select (Pack: pack, Part: part)).ToArray();
        foreach (var (pack, part) in wanted) AssetBundleManager.LoadAhead(pack.BannerAssetBundleName, part);
        foreach (var (pack, part) in wanted) yield return AssetBundleManager.CoTake<Texture>(
            pack.BannerAssetBundleName, part, picture => Model.Keep(pack, picture));
    }

    /// <summary>Shows how far it is to a card of the player's choice: so bad luck comes to an end.</summary>
    private void SetSHCoinCounter()
    {
        var (held, price) = (GameData.GetItemPossessionCount(MarketCoin), PriceOfAnyCard());
        _sHCoinLabel?.Text = price == 0 ? GameData.GetLocalizedTextWithFormat("TEXT_MESH_SLASH", held, GameData.ItemTable?[MarketCoin]?.MaxPossession ?? 0)
            : GameData.GetLocalizedTextWithFormat(held < price ? "OPENPACK_COINS" : "OPENPACK_COINS_ENOUGH", held, price);
        _sHCoinGauge?.SetValue(price == 0 ? 0 : Math.Clamp((float)held / price, 0, 1));
    }

    /// <summary>The lowest price of a card at the exchange; 0 if none is sold for these coins, or the player has all copies allowed of each.</summary>
    private static int PriceOfAnyCard() => (
        from offer in GameData.PrizeExchangeTable?.Records ?? []
        where offer.RequiredItemId == MarketCoin
            && GameData.PrizeGroupTable?.Records.Exists(prize => prize.PrizeGroupId == offer.PrizeGroupId && IsCardWithRoom(prize)) == true
        select offer.RequiredCount).DefaultIfEmpty().Min();

    private static bool IsCardWithRoom(PrizeGroupRecord prize) =>
        (gv.ItemType)prize.PrizeItemType == gv.ItemType.Card
        && GameData.GetItemPossessionCount(prize.PrizeItemId, prize.PrizeItemType) < MenuDefines.MaxHasCard;
}
