using Client.DataModel;
using Client.Scenes.Fight;
using Client.Scenes.FightResult;
using Server.Common;

namespace Sixfold.Game.Debug;

/// <summary>
/// What a random player does: a line for each call that the server really plays, with arguments as its screen would choose them.
/// </summary>
public static class Deeds
{
    /// <summary>What shows when it's done twice or lost.</summary>
    public static readonly (string Name, Action<StateStack> Push)[] Trades =
    [
        ("receiveQuestReward", s => SharedStateDelegates.PushStateRequestReceiveQuestRewardApi(s, [Wishes.Of(Me.UserQuestList?.Select(quest => quest.QuestId)), Wishes.Of(Me.UserQuestList?.Select(quest => quest.QuestId))])),
        ("upgradeFG", s =>
        {
            // Who rises learns at home who else has come.
            SharedStateDelegates.PushStateRequestSyncHomeApi(s, true);
            SharedStateDelegates.PushStateRequestUpgradeFGApi(s);
        }),
        ("useItem", s => SharedStateDelegates.PushStateRequestUseItemApi(s, Wishes.Of(Me.UserItemList?.Select(item => item.ItemId)))),
        ("recoverStamina", SharedStateDelegates.PushStateRequestRecoverStaminaApi),
        ("startStory", s => SharedStateDelegates.PushStateRequestStartStoryApi(s, Wishes.Of(Me.UserStoriesList?.Select(story => story.StoryId)))),
        ("updateTutorialStep", s => SharedStateDelegates.PushStateRequestUpdateTutorialStepApi(s, Me.My!.TutorialStep | 1L << Wishes.Number(20))),
        ("fight", s => Fight(s, FightType.Character, Me.UserCharacterFightList.Keys)),
        ("storyFight", s => Fight(s, FightType.Story, Me.UserStoriesList?.Select(story => story.StoryId))),
        ("rankedFight", s => Fight(s, FightType.Rank, [1100, 1101])),
        ("training", s => Fight(s, FightType.Training, [1])),
        ("challenge", s => Fight(s, FightType.Challenge, [1])),
        ("recoverFights", s => SharedStateDelegates.PushStateRequestRecoverCharacterFightLimitApi(s, Wishes.Of(Me.UserCharacterFightList.Keys))),
        ("drawPack", s => SharedStateDelegates.PushStateRequestDrawGachaApi(s, 101, Wishes.Number(3), Wishes.Of([1001, 1002]))),
        ("useTicket", s => SharedStateDelegates.PushStateRequestDrawGachaApi(s, 102, Wishes.Number(2), 1004)),
        ("craftCard", s => Craft(s, Wishes.Of(Cards))),
        ("dissolveCard", s => SharedStateDelegates.PushStateRequestMaterializeCardApi(s, Wishes.Of(Me.UserCardList?.Select(card => card.CardId)))),
        ("saveDeck", s => SaveDeck(s, isDelete: false)),
        ("deleteDeck", s => SaveDeck(s, isDelete: Me.UserDeckList!.Count > 2)),
    ];

    public static readonly (string Name, Action<StateStack> Push)[] All =
    [
        .. Trades,
        ("getQuestList", SharedStateDelegates.PushStateRequestGetQuestListApi),
        ("syncHome", s => SharedStateDelegates.PushStateRequestSyncHomeApi(s, true)),
        ("getGachaList", SharedStateDelegates.PushStateRequestGetGachaListApi),
        ("getGachaProbability", s => SharedStateDelegates.PushStateRequestGetGachaProbabilityApi(s, Wishes.Of([101, 102]))),
        ("getExtraFightList", SharedStateDelegates.PushStateRequestGetExtraFightListApi),
        ("changeName", s => SharedStateDelegates.PushStateRequestChangeNameApi(s, Wishes.Text("Juniper", "Moss", "An idiot"))),
        ("changeComment", s => SharedStateDelegates.PushStateRequestChangeCommentApi(s, Wishes.Text("Hello!", "One more?", ""))),
        ("changeTitle", s => SharedStateDelegates.PushStateRequestChangeConfigApi(s, [1], [Wishes.Of(Me.UserTitleList?.Select(title => title.TitleId))])),
        ("changeEmblem", s => SharedStateDelegates.PushStateRequestChangeConfigApi(s, [2], [Wishes.Of(Me.UserEmblemList?.Select(emblem => emblem.EmblemId))])),
        ("changeHomeSkin", s => SharedStateDelegates.PushStateRequestChangeHomeSkinApi(s, Wishes.Of(Me.UserHomeSkinList?.Select(skin => skin.HomeSkinId)))),
        ("checkNgWord", s => SharedStateDelegates.PushStateRequestCheckNgWordApi(s, Wishes.Text("Fern", "You idiot"))),
        ("getBannerList", s => SharedStateDelegates.PushStateRequestGetBannerListApi(s, (BannerCategory)Wishes.Number(15))),
        ("getInformationList", SharedStateDelegates.PushStateRequestGetInformationListApi),
        ("checkNewStory", SharedStateDelegates.PushStateRequestCheckNewStoryApi),
        ("createDeckCode", s => SharedStateDelegates.PushStateRequestCreateDeckCodeApi(s, Wishes.Of(Me.UserDeckList?.Select(deck => deck.DeckId)))),
        ("inputDeckCode", s => SharedStateDelegates.PushStateRequestInputDeckCodeApi(s, (GameData.GetApiResponse("CreateDeckCode") as Nexa.CreateDeckCodeResponse)?.DeckCode ?? "12345678")),
    ];

    private static gv Me => gv.Instance!;
    private static IEnumerable<long> Cards => GameData.UnitTable!.Records.Select(card => card.Id);

    /// <summary>A fight from its start to its result, which the screens report in the same way. What is pushed last runs first.</summary>
    private static void Fight(StateStack s, FightType type, IEnumerable<long>? ids)
    {
        var (id, result) = (Wishes.Of(ids), new ResultFightRequestApiData());
        if (type == FightType.Rank) result.SetRetire("", type);
        else result.SetToExtraFight(Chance.Decide.Int(0, 4) > 0);
        if (type == FightType.Rank && Chance.Decide.Int(0, 4) > 0) result.SwitchToWin();
        result.clearMissionIds = [.. Enumerable.Range(1, 12).Select(mission => (long)mission).Where(_ => Chance.Decide.Int(0, 3) == 0)];
        // The home screen asks for these lists after such fights.
        if (type is FightType.Training or FightType.Challenge) SharedStateDelegates.PushStateRequestGetExtraFightListApi(s);
        SharedStateDelegates.PushStateRequestResultFightApi(s, result);
        SharedStateDelegates.PushStateRequestStartFightApi(s, type, id, Wishes.Of(Me.UserDeckList?.Select(deck => deck.DeckId)), false, 1, 0, 0, 0);
    }

    private static void Craft(StateStack s, long card)
    {
        var unit = GameData.UnitTable![card];
        var recipe = GameData.CraftTable!.Records.Find(row => row.ClanId == unit?.ClanId && row.Rarity == unit.Rarity && row.SpCard == unit.IsSp);
        SharedStateDelegates.PushStateRequestCraftCardApi(s, card, recipe?.Id ?? 1);
    }

    /// <summary>A deck changed, copied as a new one, or given away.</summary>
    private static void SaveDeck(StateStack s, bool isDelete)
    {
        if (Me.UserDeckList is not [_, ..] decks) return;
        var deck = Chance.Decide.Pick(decks);
        var less = Chance.Decide.Int(0, 3);
        var isNew = !isDelete && decks.Count < 5 && Chance.Decide.Int(0, 2) == 0;
        SharedStateDelegates.PushStateRequestUpdateDeckApi(
            s, isNew ? 0 : deck.DeckId, Wishes.Text("Lamps", "Second try", deck.DeckName), deck.FightBGId, deck.SleeveId, deck.FightSkinId, deck.ClanId, deck.FsCardId,
            [.. deck.CardId.Skip(less)], [.. deck.Trigger.Skip(less)], isDelete, 0, 0);
    }
}
