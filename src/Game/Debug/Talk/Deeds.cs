using Client.DataModel;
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
        ("saveDeck", s => SaveDeck(s, isDelete: false)),
        ("deleteDeck", s => SaveDeck(s, isDelete: Me.UserDeckList!.Count > 2)),
    ];

    public static readonly (string Name, Action<StateStack> Push)[] All =
    [
        .. Trades,
        ("getQuestList", SharedStateDelegates.PushStateRequestGetQuestListApi),
        ("syncHome", s => SharedStateDelegates.PushStateRequestSyncHomeApi(s, true)),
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
